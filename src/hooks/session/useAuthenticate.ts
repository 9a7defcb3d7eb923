import { useCallback } from 'react';
import { useObjectMemo } from '@/library';
import { receiveSession } from '@/store/thunks/session';
import { API, SKIP_CHALLENGE_ID } from '@/store/thunks/tokenRequests';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useRequestTokens } from './useRequestTokens';

interface PasswordSignIn {
  username?: string;
  password?: string;
  /** The code that was sent to the member's device. */
  otp?: string;
  deviceId?: string;
  /** Prevents the server from sending a code before the member has chosen a device. */
  preventPreemptiveChallenge?: boolean;
}

/**
 * Signs a member in with a password. If a second factor is required, `send` resolves with an error that contains the
 * available `devices`.
 */
export function useAuthenticate() {
  const dispatch = useStoreDispatch();
  const { send: sendGrant, loading } = useRequestTokens();

  const send = useCallback(
    ({ username, password, otp, deviceId, preventPreemptiveChallenge }: PasswordSignIn) => {
      const action = API.authenticate({
        username: username?.trim(),
        password,
        one_time_password: otp,
        device_id: preventPreemptiveChallenge ? SKIP_CHALLENGE_ID : deviceId,
      });
      return sendGrant(action, (reply) => {
        dispatch(receiveSession(reply));
      });
    },
    [dispatch, sendGrant],
  );
  return useObjectMemo({ send, loading });
}

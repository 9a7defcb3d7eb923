import { useCallback } from 'react';
import { useObjectMemo } from '@/library';
import { receiveSession } from '@/store/thunks/session';
import { API, SKIP_CHALLENGE_ID } from '@/store/thunks/tokenRequests';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useTokenGrant } from './useTokenGrant';

interface PasswordSignIn {
  username?: string;
  password?: string;
  /** The code that was sent to the device. */
  otp?: string;
  deviceId?: string;
  /** Learn the member's devices before a code is sent to one of them. */
  preventPreemptiveChallenge?: boolean;
}

/** Signs a member in with their password. A second factor is asked for by an error with its `devices`. */
export function useAuthenticate() {
  const dispatch = useStoreDispatch();
  const { send: sendGrant, loading } = useTokenGrant();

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

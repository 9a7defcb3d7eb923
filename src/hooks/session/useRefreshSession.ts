import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useObjectMemo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectLastActivityAt, selectSession, actions as sessionActions } from '@/store/slices/session';
import { actions as profilesActions } from '@/store/slices/userProfiles';
import { deactivateProfile, receiveSession, saveLateRefreshToken } from '@/store/thunks/session';
import { API } from '@/store/thunks/tokenRequests';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { type GrantOutcome, useRequestTokens } from './useRequestTokens';

/** Running requests by refresh token. A refresh token can only be used once, so all screens share its request. */
const runningRefreshes = new Map<string | null, Promise<GrantOutcome>>();

/**
 * Signs a returning member in with the refresh token instead of a password. An automatic refresh doesn't count as
 * activity.
 */
export function useRefreshSession({ isAutomatic = false } = {}) {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { send: sendGrant, loading } = useRequestTokens();

  const send = useCallback(async () => {
    const asked = selectSession(store.getState());
    const earlier = runningRefreshes.get(asked.tokens.refresh.value);
    if (earlier) {
      const outcome = await earlier;
      const { user, tokens } = selectSession(store.getState());
      const hasSuccessor = user?.id === asked.user?.id && tokens.refresh.value !== asked.tokens.refresh.value;
      // A new request is only sent if the earlier one was cancelled, or if it failed and the member has a newer refresh
      // token.
      if (outcome.data || (outcome.error && !hasSuccessor)) {
        return outcome;
      }
    }
    const { user, tokens } = selectSession(store.getState());
    const refreshToken = tokens.refresh.value;
    const grant = sendGrant(
      API.refresh({ refresh_token: refreshToken }),
      (reply) => {
        const lastActivityAt = selectLastActivityAt(store.getState());
        dispatch(receiveSession(reply));
        if (isAutomatic && lastActivityAt) {
          dispatch(sessionActions.restartSession(lastActivityAt.phoneTime));
        }
      },
      (reply) => {
        dispatch(saveLateRefreshToken(refreshToken ?? '', reply));
      },
    );
    runningRefreshes.set(refreshToken, grant);
    const outcome = await grant.finally(() => runningRefreshes.delete(refreshToken));
    if (outcome.error?.id === 'invalid_grant') {
      const { access, refresh } = selectSession(store.getState()).tokens;
      if (access.value) {
        // The profile of a signed-in member is kept, but without the rejected token: the sign-in screen would send it as
        // the second factor, and delete the profile after another rejection.
        dispatch(profilesActions.replaceToken({ spent: refreshToken ?? '', refresh: { type: 'Bearer', value: '' } }));
      } else if (user && refresh.value === refreshToken) {
        // If another screen has refreshed the token in the meantime, the profile is kept.
        dispatch(deactivateProfile(user.id));
      }
    }
    return outcome;
  }, [dispatch, isAutomatic, sendGrant, store]);
  return useObjectMemo({ send, loading });
}

import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { getErrorResponse } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSession, selectToken, actions as sessionActions } from '@/store/slices/session';
import { actions as profilesActions } from '@/store/slices/userProfiles';
import { fetchSigned, subscribeToUnauthorized } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useRefreshSession } from './useRefreshSession';

/** Request Timeout, Too Early and Too Many Requests, after which the refresh token may still be valid. */
const RETRYABLE_STATUSES = [408, 425, 429];

/**
 * Ends the session if the bank has ended it. A 401 response may come from a single service, so `me/` is requested next.
 * The session only ends if this request fails with 401 and the token can't be refreshed.
 */
export function useSessionCheck(): void {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { send: refresh } = useRefreshSession({ isAutomatic: true });

  useEffect(() => {
    const readToken = () => selectToken(store.getState());
    // The token is compared, because the member may have signed out or switched profiles during the request.
    const isTokenRejected = async () => {
      const token = readToken();
      const [reply] = await Promise.allSettled([dispatch(fetchSigned('me/'))]);
      const isUnauthorized = reply.status === 'rejected' && getErrorResponse(reply.reason)?.status === 401;
      return isUnauthorized && token === readToken();
    };
    const isRefreshRejected = async () => {
      const token = readToken();
      const spent = selectSession(store.getState()).tokens.refresh.value;
      if (!spent) {
        return true;
      }
      const { data, status = 500 } = await refresh();
      if (data) {
        // A rejected new token isn't refreshed again, because this could cause an endless loop.
        return isTokenRejected();
      }
      if (status < 400 || status >= 500 || RETRYABLE_STATUSES.includes(status)) {
        return false;
      }
      // Removes the rejected refresh token from the saved profile. The sign-in screen would send it as the second
      // factor, and delete the profile after another rejection.
      dispatch(profilesActions.replaceToken({ spent, refresh: { type: 'Bearer', value: '' } }));
      return token === readToken();
    };
    let isChecking = false;
    return subscribeToUnauthorized(async () => {
      if (isChecking) {
        return;
      }
      isChecking = true;
      if ((await isTokenRejected()) && (await isRefreshRejected())) {
        dispatch(sessionActions.setStatus('inactive'));
      }
      isChecking = false;
    });
  }, [store, dispatch, refresh]);
}

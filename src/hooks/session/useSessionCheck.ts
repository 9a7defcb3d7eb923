import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { getErrorResponse } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSession, selectToken, actions as sessionActions } from '@/store/slices/session';
import { fetchSigned, subscribeToUnauthorized } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useRefreshSession } from './useRefreshSession';

/**
 * Ends a session that the bank has ended. A 401 response may come from one service alone, so the member's own record is
 * requested next. Only if that is answered with 401 too, and the refresh token is no longer valid either, the session ends,
 * as after inactivity.
 */
export function useSessionCheck(): void {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { send: refresh } = useRefreshSession({ isAutomatic: true });

  useEffect(() => {
    const readToken = () => selectToken(store.getState());
    // The member may sign out, or another member in, while the responses are awaited.
    const isTokenRejected = async () => {
      const token = readToken();
      const [reply] = await Promise.allSettled([dispatch(fetchSigned('me/'))]);
      const isUnauthorized = reply.status === 'rejected' && getErrorResponse(reply.reason)?.status === 401;
      return isUnauthorized && token === readToken();
    };
    const isRefreshRejected = async () => {
      const token = readToken();
      if (!selectSession(store.getState()).tokens.refresh.value) {
        return true;
      }
      const { data, error } = await refresh();
      // A new token that is rejected as well would otherwise be refreshed again and again.
      return data ? isTokenRejected() : error?.id === 'invalid_grant' && token === readToken();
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

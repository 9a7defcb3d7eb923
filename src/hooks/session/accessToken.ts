import { useLayoutEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { selectAccessToken, selectSessionStatus, selectToken, actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useIsSignedIn } from './AuthProvider';

/** Only for the partner page whose URL contains the access token. */
export function useAccessToken(): string | null {
  return useSelector(selectAccessToken).value;
}

/** Removes the access token when the session ends. The user stays in the store for the sign-in screen. */
export function useAccessTokenMonitor(): void {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const isSignedIn = useIsSignedIn();
  /** True on mount if the store contains a token, even if the session expired while the application was unmounted. */
  const wasSignedIn = useRef(selectToken(store.getState()) !== '');

  // A layout effect runs before the effects of all screens, so that none of them sends a request with the old token.
  useLayoutEffect(() => {
    if (wasSignedIn.current && !isSignedIn) {
      if (selectSessionStatus(store.getState()) === 'active') {
        // The maximum session duration has been reached. The session ends as after the inactivity timeout, with the
        // same toast.
        dispatch(sessionActions.setStatus('inactive'));
      }
      dispatch(sessionActions.clearAccessToken());
    }
    wasSignedIn.current = isSignedIn;
  }, [store, dispatch, isSignedIn]);
}

import { useLayoutEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { selectAccessToken, selectSessionStatus, selectToken, actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useIsSignedIn } from './AuthProvider';

/** For the one partner page that passes the token on. */
export function useAccessToken(): string | null {
  return useSelector(selectAccessToken).value;
}

/** Drops the access token when its member stops being signed in. Who they were stays for the sign-in screen. */
export function useAccessTokenMonitor(): void {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const isSignedIn = useIsSignedIn();
  /** The application may be drawn anew after their time was over. */
  const wasSignedIn = useRef(selectToken(store.getState()) !== '');

  // Before the effects of any screen, so that none of them sends a request in the name of who is no longer signed in.
  useLayoutEffect(() => {
    if (wasSignedIn.current && !isSignedIn) {
      if (selectSessionStatus(store.getState()) === 'active') {
        // The longest time of being signed in is over, which ends the session as idleness does, notice and all.
        dispatch(sessionActions.setStatus('inactive'));
      }
      dispatch(sessionActions.clearAccessToken());
    }
    wasSignedIn.current = isSignedIn;
  }, [store, dispatch, isSignedIn]);
}

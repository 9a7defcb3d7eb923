import { useLayoutEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectAccessToken, actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useIsSignedIn } from './AuthProvider';

/** For the one partner page that passes the token on. */
export function useAccessToken(): string | null {
  return useSelector(selectAccessToken).value;
}

/** Drops the access token when its member stops being signed in. Who they were stays for the sign-in screen. */
export function useAccessTokenMonitor(): void {
  const dispatch = useStoreDispatch();
  const isSignedIn = useIsSignedIn();
  const wasSignedIn = useRef(isSignedIn);

  // Before the effects of any screen, so that none of them sends a request in the name of who is no longer signed in.
  useLayoutEffect(() => {
    if (wasSignedIn.current && !isSignedIn) {
      dispatch(sessionActions.clearAccessToken());
    }
    wasSignedIn.current = isSignedIn;
  }, [dispatch, isSignedIn]);
}

import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useFetchInstitution } from '@/library';
import { openLink } from '@/platform/links';
import type { RootState } from '@/store/reducers';
import { actions as navigationActions, selectRedirectTo } from '@/store/slices/navigation';
import { selectUser } from '@/store/slices/session';
import { useResumeHandler } from '../useResumeHandler';
import { useIsSignedIn } from './AuthProvider';

/** Loads what the institution tells everybody or its members, whichever fits, and opens the link that waited for a sign-in. */
export function useInstitutionData(): void {
  const store = useStore<RootState>();
  const isSignedIn = useIsSignedIn();
  const hasUser = useSelector(selectUser) !== null;
  const previous = useRef({ isSignedIn: false, hasUser: false });
  // Two requests, because the private record must not wait for a public one that is still on its way.
  const { send: fetchPublic } = useFetchInstitution();
  const { send: fetchPrivate } = useFetchInstitution();

  useEffect(() => {
    const before = previous.current;
    previous.current = { isSignedIn, hasUser };
    const openWaitingLink = () => {
      const { intendedUrl } = selectRedirectTo(store.getState());
      if (intendedUrl) {
        // Once: whoever signs in again after an hour has long seen it.
        store.dispatch(navigationActions.redirectTo({}));
        // A link that nothing can open leaves the member where a sign-in leads anyway.
        openLink(intendedUrl).catch(() => {});
      }
    };
    if ((before.isSignedIn && !isSignedIn) || (before.hasUser && !hasUser)) {
      fetchPublic('public');
    } else if (isSignedIn && !before.isSignedIn) {
      fetchPrivate('private').then(openWaitingLink);
    }
  }, [isSignedIn, hasUser, fetchPublic, fetchPrivate, store]);

  const refresh = () => {
    isSignedIn ? fetchPrivate('private') : fetchPublic('public');
  };
  useResumeHandler({ didForeground: refresh, didReconnect: refresh });
}

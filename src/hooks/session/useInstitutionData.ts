import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useFetchInstitution } from '@/library';
import { openLink } from '@/platform/links';
import type { RootState } from '@/store/reducers';
import { actions as navigationActions, selectRedirectTo } from '@/store/slices/navigation';
import { selectUser } from '@/store/slices/session';
import { useResumeHandler } from '../useResumeHandler';
import { useIsSignedIn } from './AuthProvider';

/**
 * Fetches the institution's record: the private one while the member is signed in, otherwise the public one. Opens the
 * pending deep link after a sign-in.
 */
export function useInstitutionData(): void {
  const store = useStore<RootState>();
  const isSignedIn = useIsSignedIn();
  const hasUser = useSelector(selectUser) !== null;
  const previous = useRef({ isSignedIn: false, hasUser: false });
  // Separate hooks, because a hook ignores `send` during a request. The public record must not block the private one.
  const { send: fetchPublic } = useFetchInstitution();
  const { send: fetchPrivate } = useFetchInstitution();

  useEffect(() => {
    const before = previous.current;
    previous.current = { isSignedIn, hasUser };
    const openWaitingLink = () => {
      const { intendedUrl } = selectRedirectTo(store.getState());
      if (intendedUrl) {
        // The link is cleared, so that it doesn't open again after the next sign-in.
        store.dispatch(navigationActions.redirectTo({}));
        // If the link can't be opened, the member stays on the first screen after the sign-in.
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

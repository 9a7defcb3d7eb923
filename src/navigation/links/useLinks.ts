/*
 * Connects the links that the system delivers with the Redux store and the navigator. A link that
 * arrives while the application runs is resolved against the state of that moment, which can
 * switch the profile, store a link for later and open a screen, in this order. The launch link
 * takes a shorter path and is just stored.
 */
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { getStatus as getAuthStatus } from '@/hooks/session/authStatus';
import { getStatus as getActivityStatus } from '@/hooks/session/inactivity';
import { useReferenceTo } from '@/library';
import { readLaunchLink, subscribeToLinks } from '@/platform/links';
import type { RootState } from '@/store/reducers';
import { actions as navigationActions } from '@/store/slices/navigation';
import { selectSession } from '@/store/slices/session';
import { selectProfiles } from '@/store/slices/userProfiles';
import { switchProfile } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { selectTabsForUser } from '../tabs/filterTabs';
import { type LinkReader, type OpenedScreen, resolveLink, toWaitingLink } from './resolveLink';

/**
 * Collects from the state what `resolveLink` needs. A member counts as signed in only if the
 * session is active, the last activity is recent enough and the access token is still accepted.
 */
function selectLinkReader(state: RootState): LinkReader {
  const { user, tokens, authenticatedAt, lastAuthenticatedActivityAt, status } = selectSession(state);
  const isActive = status === 'active' && getActivityStatus(lastAuthenticatedActivityAt) === 'active';
  // Profiles without a user are left out. If two profiles had the same username, the later one
  // would win.
  const profiles = Object.values(selectProfiles(state).profileMap);
  return {
    isSignedIn: isActive && getAuthStatus(tokens.access.value ?? '', authenticatedAt) === 'authenticated',
    user,
    savedProfiles: Object.fromEntries(
      profiles.flatMap((saved) => (saved.user ? [[saved.user.username, saved.user.id]] : [])),
    ),
    tabs: selectTabsForUser(state).map((tab) => tab.stack_screen_name),
  };
}

/** Follows the links into the application. The one that started it waits until somebody has signed in. */
export function useLinks(open: (screen: OpenedScreen) => void): void {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  // The callback is read when a link arrives, so `open` itself isn't a dependency of the effect.
  const latestOpen = useReferenceTo(open);

  useEffect(() => {
    // Ignores undefined, so that a link that opens immediately doesn't overwrite one that is
    // already waiting.
    const keepForLater = (intendedUrl: string | undefined) => {
      if (intendedUrl) {
        dispatch(navigationActions.redirectTo({ intendedUrl }));
      }
    };
    readLaunchLink().then((link) => keepForLater(link ? toWaitingLink(link) : undefined));
    // The returned function ends the subscription when the effect is cleaned up.
    return subscribeToLinks((link) => {
      const { switchTo, waitingLink, screen } = resolveLink(link, selectLinkReader(store.getState()));
      if (switchTo !== undefined) {
        dispatch(switchProfile(switchTo));
      }
      // After the switch, which forgets the links that waited for somebody else.
      keepForLater(waitingLink);
      // A link that waits for the sign-in can also have a screen, the sign-in screen, which opens
      // now.
      if (screen) {
        latestOpen.current(screen);
      }
    });
  }, [store, dispatch, latestOpen]);
}

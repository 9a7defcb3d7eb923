import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { getStatus as getAuthStatus } from '@/hooks/session/authStatus';
import { useReferenceTo } from '@/library';
import { getInitialLink, subscribeToLinks } from '@/platform/links';
import type { RootState } from '@/store/reducers';
import { actions as navigationActions } from '@/store/slices/navigation';
import { selectIsSessionActive, selectSession } from '@/store/slices/session';
import { selectProfiles } from '@/store/slices/userProfiles';
import { switchProfile } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { selectTabsForUser } from '../tabs/filterTabs';
import { type LinkContext, type OpenedScreen, resolveLink } from './resolveLink';

function selectLinkContext(state: RootState): LinkContext {
  const { user, tokens, authenticatedAt } = selectSession(state);
  const profiles = Object.values(selectProfiles(state).profileMap);
  return {
    isSignedIn:
      selectIsSessionActive(state) && getAuthStatus(tokens.access.value ?? '', authenticatedAt) === 'authenticated',
    user,
    savedProfiles: Object.fromEntries(
      profiles.flatMap(({ user: saved }) => (saved?.username ? [[saved.username, saved.id]] : [])),
    ),
    tabs: selectTabsForUser(state).map((tab) => tab.stack_screen_name),
  };
}

/** Redux stores whose initial link has been opened. The system returns the same link again after a remount. */
const startedStores = new WeakSet<object>();

/**
 * Opens deep links, including the one that launched the application. `isForOther` is true if the link is for another
 * member, whose profile is then selected.
 */
export function useOpenDeepLinks(open: (screen: OpenedScreen, isForOther: boolean) => void): void {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const latestOpen = useReferenceTo(open);

  useEffect(() => {
    const follow = (link: string) => {
      const { switchTo, waitingLink, screen } = resolveLink(link, selectLinkContext(store.getState()));
      if (switchTo !== undefined) {
        dispatch(switchProfile(switchTo));
      }
      // Must follow `switchProfile`, which deletes the waiting link of the previous member.
      if (waitingLink) {
        dispatch(navigationActions.redirectTo({ intendedUrl: waitingLink }));
      }
      if (screen) {
        latestOpen.current(screen, switchTo !== undefined);
      }
    };
    if (!startedStores.has(store)) {
      startedStores.add(store);
      getInitialLink().then((link) => link && follow(link));
    }
    return subscribeToLinks(follow);
  }, [store, dispatch, latestOpen]);
}

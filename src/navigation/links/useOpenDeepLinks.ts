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

/** The application may be drawn anew, and the system then names the link that started it once more. */
const startedStores = new WeakSet<object>();

/**
 * Follows the links into the application, beginning with the one that started it. What is to be opened comes with whether
 * somebody else takes the member's place for it.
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
      // After the switch, which forgets the links that waited for somebody else.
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

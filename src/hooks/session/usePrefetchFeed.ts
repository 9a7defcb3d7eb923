import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { accountsAPI, institutionAPI, usePrefetch } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSession } from '@/store/slices/session';

/**
 * Prefetches the data of the feed right after a sign-in, before the feed is rendered. The accounts are requested first,
 * because the feed starts with their balances.
 */
export function usePrefetchFeed(): void {
  const store = useStore<RootState>();
  const sendAhead = usePrefetch();
  useEffect(() => {
    let known = selectSession(store.getState()).startedAt;
    return store.subscribe(() => {
      const { startedAt, tokens } = selectSession(store.getState());
      const hasSignedIn = tokens.access.value !== null && startedAt !== null && startedAt !== known;
      known = startedAt;
      if (hasSignedIn) {
        sendAhead(accountsAPI.fetchAll(), accountsAPI.sorting(), institutionAPI.fetch('private'));
      }
    });
  }, [store, sendAhead]);
}

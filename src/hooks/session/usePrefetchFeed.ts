import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { accountsAPI, institutionAPI, usePrefetch } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSession } from '@/store/slices/session';

/**
 * Asks for what the feed shows first as soon as the bank has signed a member in, before the phone has drawn anything of
 * it. The balances come first: if the feed finds them there, it appears with them.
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

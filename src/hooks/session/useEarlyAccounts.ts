import { useEffect } from 'react';
import { accountsAPI, useSendAhead } from '@/library';
import { useIsSignedIn } from './AuthProvider';

/** Asks for the balances before the phone has drawn the feed, which takes the reply. */
export function useEarlyAccounts(): void {
  const isSignedIn = useIsSignedIn();
  const sendAhead = useSendAhead();
  useEffect(() => {
    if (isSignedIn) {
      sendAhead(accountsAPI.fetchAll(), accountsAPI.sorting());
    }
  }, [isSignedIn, sendAhead]);
}

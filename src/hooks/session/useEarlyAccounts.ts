import { useEffect } from 'react';
import { useFetchAccounts } from '@/library';
import { useIsSignedIn } from './AuthProvider';

/** Asks for the balances while the phone is still drawing the feed, which then shares the reply. */
export function useEarlyAccounts(): void {
  const isSignedIn = useIsSignedIn();
  const { send } = useFetchAccounts();
  useEffect(() => {
    if (isSignedIn) {
      send();
    }
  }, [isSignedIn, send]);
}

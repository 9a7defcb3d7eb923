import { useEffect, useMemo } from 'react';
import { useFetchAccount } from '@/hooks/accounts/accountRequests';
import { useFetchPendingTransactions, useFetchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { fetchHoldsForAccountIfNeeded } from '@/store/thunks/fetches';
import accountBus, { AccountEvents } from './AccountEvents';
import { AccountLoading } from './AccountLoading';

/** Fetches what the account screen shows whenever its bus says so. */
export function BackgroundActions({ accountId }: { accountId: string }) {
  const setLoading = AccountLoading.useSetLoading();
  // The requests keep their identity with this list.
  const accountIds = useMemo(() => [accountId], [accountId]);
  const { send: fetchAccount } = useFetchAccount();
  const { send: fetchSettled, loading } = useFetchSettledTransactions({ accountIds });
  const { send: fetchPending } = useFetchPendingTransactions({ accountIds });
  const fetchHolds = useThunkCallback(fetchHoldsForAccountIfNeeded);

  useEffect(() => setLoading({ fetchSettledTransactions: loading }), [setLoading, loading]);

  useEffect(
    () =>
      accountBus.subscribe(AccountEvents.REFRESH_HIGH_PRIORITY, () => {
        fetchAccount(accountId);
        fetchSettled();
        fetchPending();
      }),
    [accountId, fetchAccount, fetchSettled, fetchPending],
  );

  useEffect(
    () =>
      accountBus.subscribe(AccountEvents.REFRESH_LOW_PRIORITY, () => {
        fetchHolds(accountId);
      }),
    [accountId, fetchHolds],
  );
  return null;
}

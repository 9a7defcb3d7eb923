/*
 * Bundles the requests for data that a payment can change, so that a flow starts them with one
 * call. Nothing is awaited, and callers don't learn whether a request failed.
 */
import { useCallback } from 'react';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import { useFetchPendingTransactions, useFetchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { limits, useFetchAccounts, useObjectMemo } from '@/library';

/** Returns a function that fetches the accounts, transactions and limits after a payment, when the app is idle. */
export function useRefreshAfterTransfer() {
  const { send: fetchAccounts } = useFetchAccounts(true);
  const { send: fetchPendingTransactions } = useFetchPendingTransactions();
  const { send: fetchSettledTransactions } = useFetchSettledTransactions();
  const { sendAll: fetchLimits } = limits.useFetchMultipleLimitsRequest();
  // Stays the same function as long as the four request functions do, so it can be a dependency of
  // other hooks.
  const refresh = useCallback(() => {
    runWhenIdle(() => {
      fetchAccounts();
      fetchPendingTransactions();
      fetchSettledTransactions();
      fetchLimits();
    });
  }, [fetchAccounts, fetchPendingTransactions, fetchSettledTransactions, fetchLimits]);
  return useObjectMemo({ refresh });
}

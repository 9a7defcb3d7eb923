import { useCallback } from 'react';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import { useFetchPendingTransactions, useFetchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { limits, useFetchAccounts, useObjectMemo } from '@/library';

/** Fetches everything that a movement of money may have changed, without anybody waiting for it. */
export function useRefreshAfterTransfer() {
  const { send: fetchAccounts } = useFetchAccounts(true);
  const { send: fetchPendingTransactions } = useFetchPendingTransactions();
  const { send: fetchSettledTransactions } = useFetchSettledTransactions();
  const { sendAll: fetchLimits } = limits.useFetchMultipleLimitsRequest();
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

import { useEffect, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useFetchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectTransactionsForAccount } from '@/store/selectors/transactions';
import { AccountLoading } from './AccountLoading';

export function useTransactionHistoryTitle(): string {
  const { t } = useL10n();
  return t('account-detail-section-header-transaction-history', 'Transaction history');
}

/** Returns an account's transactions as list sections, and a function that fetches older transactions. */
export function useAccountTransactions(accountId: string) {
  const title = useTransactionHistoryTitle();
  const setLoading = AccountLoading.useSetLoading();
  const data = useSelector((state: RootState) => selectTransactionsForAccount(state, accountId));
  const accountIds = useMemo(() => [accountId], [accountId]);
  const request = useFetchSettledTransactions({ accountIds });
  const { send, loading } = request;

  useEffect(() => setLoading({ fetchMoreTransactions: loading }), [setLoading, loading]);

  return {
    sections: [{ title, data }],
    // The server doesn't report the end of the history, so the next page is always requested.
    fetchMoreTransactions: () => send({ after: data.at(-1)?.id }),
    loading,
    hasFailed: useLastOutcome([request]) === 'failed',
  };
}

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

/** The history of an account as a list draws it, and what brings older transactions when its end is near. */
export function useAccountTransactions(accountId: string) {
  const title = useTransactionHistoryTitle();
  const setLoading = AccountLoading.useSetLoading();
  const data = useSelector((state: RootState) => selectTransactionsForAccount(state, accountId));
  // The request keeps its identity with this list.
  const accountIds = useMemo(() => [accountId], [accountId]);
  const request = useFetchSettledTransactions({ accountIds });
  const { send, loading } = request;

  useEffect(() => setLoading({ fetchMoreTransactions: loading }), [setLoading, loading]);

  return {
    sections: [{ title, data }],
    // Nothing tells that a history has ended, so its end may always be asked for what follows.
    fetchMoreTransactions: () => send({ after: data.at(-1)?.id }),
    loading,
    hasFailed: useLastOutcome([request]) === 'failed',
  };
}

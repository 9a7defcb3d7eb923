/*
 * Builds the rows and the refresh state of the activity card. Transactions from the store pass
 * through createActivityRow, which calls no hooks and can therefore be tested alone, and the hook
 * then adds the press handler. The accounts context matters only while the store has no accounts.
 */
import { useSelector } from 'react-redux';
import { getTransactionName } from '@/hooks/transactions/getTransactionName';
import { useFetchRecentTransactions } from '@/hooks/transactions/transactionRequests';
import { useOpenTransaction } from '@/hooks/transactions/useOpenTransaction';
import { type Translate, useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccountCount } from '@/store/selectors/accounts';
import { type RecentActivity, selectRecentActivity } from '@/store/selectors/transactions';
import { useAccountsContext } from '../accounts/AccountsContext';
import type { RowContent } from '../cards/Row';
import { useRefreshCardWithFeed } from '../refresh/useRefreshCardWithFeed';

export function createActivityRow({ transaction, account }: RecentActivity, t: Translate): RowContent {
  const description = getTransactionName(transaction, t);
  // An unsettled transaction has no settled_at, so its creation date stands in. The filter below
  // drops an empty part with its comma: 'Mar 1' and 'Household' give 'Mar 1, Household', but 'Mar
  // 1' stays alone if the account has no name.
  const day = formatUtils.shortMonthDay(transaction.settled_at || transaction.created_at);
  return {
    key: transaction.id + description,
    header: description,
    subHeader: [day, account.nickname || account.name].filter(Boolean).join(', '),
    amount: formatUtils.currency(transaction.amount, { hasSign: true }),
    isPending: !transaction.settled_at,
    eventName: 'tap_recent_activity_transaction',
  };
}

export function useActivityContainer() {
  const { t } = useL10n();
  const openTransaction = useOpenTransaction();
  const activity = useSelector((state: RootState) => selectRecentActivity(state));
  const request = useFetchRecentTransactions();
  const refresh = useRefreshCardWithFeed(request.send, [request]);
  const accounts = useAccountsContext();
  const hasAccounts = useSelector((state: RootState) => selectAccountCount(state) > 0);
  const rows = activity.map((item) => ({
    ...createActivityRow(item, t),
    onPress: () => openTransaction(item.transaction),
  }));
  // With accounts in the store, a failed or running accounts request doesn't affect this card.
  if (hasAccounts) {
    return { ...refresh, rows };
  }
  // Transactions need their accounts, so the card includes the loading and error states of the accounts.
  return {
    rows,
    loading: refresh.loading || accounts.loading,
    hasError: refresh.hasError || accounts.hasError,
    // Retries both, because the error on the card may come from either request.
    loudRefresh: () => {
      accounts.loudRefresh();
      refresh.loudRefresh();
    },
  };
}

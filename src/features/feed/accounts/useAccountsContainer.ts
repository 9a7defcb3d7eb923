/*
 * Turns the home accounts in the store into feed rows and combines them with the refresh state of
 * the two requests behind them. AccountsProvider shares the result, so the header and the card see
 * the same loading state.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useNavigateToAccount } from '@/hooks/transactions/useNavigateToAccount';
import { useL10n } from '@/l10n';
import { selectInternalAccounts, useAccountSorting, useFetchAccounts, useObjectMemo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectHomeAccounts } from '@/store/selectors/accounts';
import { kebabify } from '@/ui/text/kebabify';
import type { RowContent } from '../cards/Row';
import { useRefreshCardWithFeed } from '../refresh/useRefreshCardWithFeed';

/** Maximum number of accounts on the feed. */
export const MAX_LIST_LENGTH = 5;

/**
 * Keeps the selector's order and cuts after MAX_LIST_LENGTH, so seven accounts give five rows. The
 * memo returns the same array until the accounts or openAccount change. An empty or missing
 * primary balance is shown as '--'.
 */
function useAccountRows(accounts: ReturnType<typeof selectHomeAccounts>['accounts']): RowContent[] {
  const openAccount = useNavigateToAccount();
  return useMemo(
    () =>
      accounts.slice(0, MAX_LIST_LENGTH).map((account) => ({
        key: account.id,
        header: account.getName(),
        subHeader: account.getMaskedNumber(),
        amount: account.balances.primary || '--',
        boldAmount: true,
        eventName: 'tap_account',
        onPress: () => openAccount(account.id),
      })),
    [accounts, openAccount],
  );
}

export function useAccountsContainer() {
  const { t } = useL10n();
  const { accounts, header } = useSelector((state: RootState) => selectHomeAccounts(state));
  // Counts the internal accounts, not the rows, so the cut at five doesn't affect it.
  const hasMultipleAccounts = useSelector((state: RootState) => selectInternalAccounts(state).length > 1);
  // Re-renders at once after a response that changes no balance. Otherwise the loading state would end a frame later.
  useSelector((state: RootState) => state.accounts.lastUpdated);
  const accountsRequest = useFetchAccounts();
  const sortingRequest = useAccountSorting();
  // Sends both requests without waiting for either. Both also belong in the list, as the single
  // request of the activity card does.
  const refresh = useRefreshCardWithFeed(() => {
    accountsRequest.send();
    sortingRequest.send();
  }, [accountsRequest, sortingRequest]);

  return useObjectMemo({
    ...refresh,
    rows: useAccountRows(accounts),
    header: t(`feed-accounts-title-card-${kebabify(header)}`, header),
    hasMultipleAccounts,
  });
}

/*
 * Renders the accounts card from the state in the accounts context. The labels get 1 if there is a
 * row to show and 0 otherwise, which selects the wording of the error.
 */
import { RowsCard } from '../cards/RowsCard';
import { useAccountsContext } from './AccountsContext';
import { useAccountsLabels } from './useAccountsLabels';

export function Accounts() {
  const { rows, loading, hasError, loudRefresh } = useAccountsContext();
  return (
    <RowsCard
      rows={rows}
      loading={loading}
      hasError={hasError}
      loudRefresh={loudRefresh}
      labels={useAccountsLabels(rows.length > 0 ? 1 : 0)}
      expectedRows={2}
      loaderTestID="feed-accounts-row-loader"
      testID="feed-accounts-card"
    />
  );
}

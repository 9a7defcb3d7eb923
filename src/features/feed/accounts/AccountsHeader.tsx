import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectHiddenAccountIds } from '@/store/selectors/accounts';
import { CardHeader } from '../cards/CardHeader';
import { useAccountsContext } from './AccountsContext';

export function AccountsHeader() {
  const { t } = useL10n();
  const { header, loading, hasMultipleAccounts } = useAccountsContext();
  // A member whose only account is hidden can show it again on the account list.
  const hasHiddenAccounts = useSelector((state: RootState) => selectHiddenAccountIds(state).length > 0);
  return (
    <CardHeader
      title={header}
      route="AccountList"
      disabled={loading || !(hasMultipleAccounts || hasHiddenAccounts)}
      accessibilityLabel={t('feed-accounts-header-label', 'View all accounts')}
      accessibilityHint={t('feed-accounts-header-hint', 'View all your accounts')}
    />
  );
}

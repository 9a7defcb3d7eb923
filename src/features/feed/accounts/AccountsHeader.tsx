import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectHiddenAccountIds } from '@/store/selectors/accounts';
import { CardHeader } from '../cards/CardHeader';
import { useAccountsContext } from './AccountsContext';

export function AccountsHeader() {
  const { t } = useL10n();
  const { header, loading, hasMultipleAccounts } = useAccountsContext();
  // With hidden accounts, the header always links to the account list, where the member can show them again.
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

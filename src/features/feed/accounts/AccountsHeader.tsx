import { useL10n } from '@/l10n';
import { CardHeader } from '../cards/CardHeader';
import { useAccountsContext } from './AccountsContext';

export function AccountsHeader() {
  const { t } = useL10n();
  const { header, loading, hasMultipleAccounts } = useAccountsContext();
  return (
    <CardHeader
      title={header}
      route="AccountList"
      disabled={loading || !hasMultipleAccounts}
      accessibilityLabel={t('feed-accounts-header-label', 'View all accounts')}
      accessibilityHint={t('feed-accounts-header-hint', 'View all your accounts')}
    />
  );
}

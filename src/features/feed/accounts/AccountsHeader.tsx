import { useL10n } from '@/l10n';
import { CardHeader } from '../cards/CardHeader';
import { useAccountsContext } from './AccountsContext';

export function AccountsHeader() {
  const { l10n } = useL10n();
  const { header, loading, hasMultipleAccounts } = useAccountsContext();
  return (
    <CardHeader
      title={header}
      route="AccountList"
      disabled={loading || !hasMultipleAccounts}
      accessibilityLabel={l10n.getString('feed-accounts-header-label', null, 'View all accounts')}
      accessibilityHint={l10n.getString('feed-accounts-header-hint', null, 'View all your accounts')}
    />
  );
}

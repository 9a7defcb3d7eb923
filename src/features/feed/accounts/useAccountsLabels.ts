import { useL10n } from '@/l10n';

/** The texts of the card. What failed is told otherwise when there are accounts to see. */
export function useAccountsLabels(someAccounts: 0 | 1) {
  const { l10n } = useL10n();
  const what = someAccounts ? 'some of your accounts' : 'your accounts';
  return {
    emptyTitle: l10n.getString('feed-accounts-title-empty', null, 'You have no accounts'),
    emptyDescription: l10n.getString(
      'feed-accounts-description-empty',
      null,
      'Once you open an account, it will show up here.',
    ),
    errorMessage: l10n.getString(
      'feed-accounts-error-message',
      { someAccounts },
      `We cannot load ${what}. Please tap to try again.`,
    ),
  };
}

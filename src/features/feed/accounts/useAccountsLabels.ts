import { useL10n } from '@/l10n';

/** The texts of the card. What failed is told otherwise when there are accounts to see. */
export function useAccountsLabels(someAccounts: 0 | 1) {
  const { t } = useL10n();
  const what = someAccounts ? 'some of your accounts' : 'your accounts';
  return {
    emptyTitle: t('feed-accounts-title-empty', 'You have no accounts'),
    emptyDescription: t('feed-accounts-description-empty', 'Once you open an account, it will show up here.'),
    errorMessage: t('feed-accounts-error-message', `We cannot load ${what}. Please tap to try again.`, {
      someAccounts,
    }),
  };
}

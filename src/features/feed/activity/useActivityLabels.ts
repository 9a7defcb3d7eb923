import { useL10n } from '@/l10n';

/** Returns the texts of the activity card. The error message differs if some transactions are already shown. */
export function useActivityLabels(someTransactions: 0 | 1) {
  const { t } = useL10n();
  const what = someTransactions ? 'some of your recent activity' : 'your recent activity';
  return {
    emptyTitle: t('feed-transactions-title-empty', 'You have no transactions', { someTransactions }),
    emptyDescription: t(
      'feed-transactions-description-empty',
      'Once you have recent transaction activity, it will show up here.',
      { someTransactions },
    ),
    errorMessage: t('feed-transactions-error-message', `We cannot load ${what}. Please tap to try again.`, {
      someTransactions,
    }),
  };
}

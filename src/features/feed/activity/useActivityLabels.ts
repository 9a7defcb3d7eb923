import { useL10n } from '@/l10n';

/** The texts of the card. What failed is told otherwise when there are transactions to see. */
export function useActivityLabels(someTransactions: 0 | 1) {
  const { l10n } = useL10n();
  const what = someTransactions ? 'some of your recent activity' : 'your recent activity';
  return {
    emptyTitle: l10n.getString('feed-transactions-title-empty', { someTransactions }, 'You have no transactions'),
    emptyDescription: l10n.getString(
      'feed-transactions-description-empty',
      { someTransactions },
      'Once you have recent transaction activity, it will show up here.',
    ),
    errorMessage: l10n.getString(
      'feed-transactions-error-message',
      { someTransactions },
      `We cannot load ${what}. Please tap to try again.`,
    ),
  };
}

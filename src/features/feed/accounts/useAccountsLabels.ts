/*
 * Chooses the texts from two facts: whether the card has rows, which the caller passes, and
 * whether the store has internal accounts.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { selectInternalAccounts } from '@/library';
import type { RootState } from '@/store/reducers';

/** Returns the texts of the accounts card. The error message differs if some accounts are already shown. */
export function useAccountsLabels(someAccounts: 0 | 1) {
  const { t } = useL10n();
  // If the card has no rows, an existing internal account must be one that the feed leaves out.
  // That separates hidden accounts from a member who has none.
  const areHidden = useSelector((state: RootState) => selectInternalAccounts(state).length > 0);
  const what = someAccounts ? 'some of your accounts' : 'your accounts';
  return {
    emptyTitle: areHidden
      ? t('feed-accounts-title-hidden', 'All your accounts are hidden')
      : t('feed-accounts-title-empty', 'You have no accounts'),
    emptyDescription: areHidden
      ? t('feed-accounts-description-hidden', 'You find them at the end of the list of your accounts.')
      : t('feed-accounts-description-empty', 'Once you open an account, it will show up here.'),
    errorMessage: t('feed-accounts-error-message', `We cannot load ${what}. Please tap to try again.`, {
      someAccounts,
    }),
  };
}

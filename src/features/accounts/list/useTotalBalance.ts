import { useSelector } from 'react-redux';
import { Account, selectBAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { type AccountSection, isHiddenGroup } from './accountSections';

/** What the accounts of a group come to, in dollars. */
export function useTotalBalance(section: AccountSection) {
  const find = (state: RootState) =>
    section.data.map(({ id }) => selectBAccount(state, id)).filter((account) => account.isInternal());
  const balance = useSelector((state: RootState) => Account.sumBalancesForAccounts(find(state)));
  const isMixed = useSelector((state: RootState) => new Set(find(state).map((account) => account.isCredit())).size > 1);
  return {
    balance,
    display: !isHiddenGroup(section),
    /** Debts aren't taken off what the member has, and somebody might expect that. */
    showDisclaimer: isMixed && section.groupType === 'Favorites',
  };
}

import { useSelector } from 'react-redux';
import { Account, selectBAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { type AccountSection, isHiddenGroup } from './accountSections';

/** Returns the total balance of an account group in dollars. */
export function useTotalBalance(section: AccountSection) {
  const find = (state: RootState) =>
    section.data.map(({ id }) => selectBAccount(state, id)).filter((account) => account.isInternal());
  const balance = useSelector((state: RootState) => Account.sumBalancesForAccounts(find(state)));
  const isMixed = useSelector((state: RootState) => new Set(find(state).map((account) => account.isCredit())).size > 1);
  return {
    balance,
    display: !isHiddenGroup(section),
    /** True if the favourites contain deposits and debts. The disclaimer explains that the total excludes the debts. */
    showDisclaimer: isMixed && section.groupType === 'Favorites',
  };
}

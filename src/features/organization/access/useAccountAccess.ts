import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { selectOrgUser } from '../people/orgUsers';
import { selectAccountOptionsByUsersRole } from './accountOptions';
import { ALL_ACCOUNTS_PERM, holdsGrant } from './permissions';
import { useTicks } from './useTicks';

/** The accounts that somebody may use, at first those of their role. Somebody new has none. */
export function useAccountAccess(userId?: string) {
  const role = useSelector((state: RootState) => selectOrgUser(state, userId)?.role);
  const options = useSelector((state: RootState) => selectAccountOptionsByUsersRole(state, userId));
  const [allSelected, setAllSelected] = useState(() => holdsGrant(role, ALL_ACCOUNTS_PERM));
  const { rows, tick, toggle } = useTicks(options, allSelected);
  return {
    accountOptions: rows,
    allSelected,
    /** The accounts of today stay ticked when those of the future are taken back. */
    toggleAllAccounts() {
      tick(() => true);
      setAllSelected(!allSelected);
    },
    toggleAccount(id: string) {
      toggle(id);
      setAllSelected(false);
    },
  };
}

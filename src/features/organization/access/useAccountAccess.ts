import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ALL, MODEL_STR_NAMES } from '@/library';
import type { RootState } from '@/store/reducers';
import { getAccessLevel, type JoinedUser, selectOrgUser } from '../people/orgUsers';
import { selectAccountOptionsByUsersRole } from './accountOptions';
import { useTicks } from './useTicks';

/** Whoever works on some accounts and only sees the others doesn't have them all: a tick would let them work on each. */
function hasAllAccounts(user: JoinedUser): boolean {
  const isViewer = getAccessLevel(user) === 'Viewer';
  return Boolean(
    user.role?.permissions?.some(
      ({ model_str, operation, uuid }) =>
        model_str === MODEL_STR_NAMES.ACCOUNT && uuid === ALL && (isViewer || operation !== 'read'),
    ),
  );
}

/** The accounts that somebody may use, at first those of their role. Somebody new has none. */
export function useAccountAccess(userId?: string) {
  const user = useSelector((state: RootState) => selectOrgUser(state, userId));
  const options = useSelector((state: RootState) => selectAccountOptionsByUsersRole(state, userId));
  const [allSelected, setAllSelected] = useState(() => user !== null && hasAllAccounts(user));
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

import { useState } from 'react';
import { useSelector } from 'react-redux';
import { MODEL_STR_NAMES } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectOrgUser } from '../people/orgUsers';
import { selectExternalAccountOptionsByUsersRole } from './accountOptions';
import { ACH_TRANSFER_PERM, ADD_EXTERNAL_ACCOUNT_PERM, holdsGrant } from './permissions';
import { useTicks } from './useTicks';

/** Whether somebody may send money to other banks and, if so, to which accounts there. */
export function useExternalAccounts(userId?: string) {
  const role = useSelector((state: RootState) => selectOrgUser(state, userId)?.role);
  const options = useSelector((state: RootState) => selectExternalAccountOptionsByUsersRole(state, userId));
  const { rows, tick, toggle } = useTicks(options);
  const [canTransferOut, setCanTransferOut] = useState(() => holdsGrant(role, ACH_TRANSFER_PERM));
  // Somebody may use accounts at other banks without sending money there.
  const [isListed, setIsListed] = useState(
    () => canTransferOut || role?.permissions?.some(({ model_str }) => model_str === MODEL_STR_NAMES.EXTERNAL_ACCOUNT),
  );
  const [canAdd, setCanAdd] = useState(() => holdsGrant(role, ADD_EXTERNAL_ACCOUNT_PERM));
  return {
    externalAccountOptions: rows,
    isListed,
    toggleAccount: toggle,
    canTransferOut,
    /** Whoever loses the right and is given it again starts without any account. */
    toggleTransfers() {
      tick(({ selected }) => selected && !canTransferOut);
      setCanAdd(false);
      setIsListed(!canTransferOut);
      setCanTransferOut(!canTransferOut);
    },
    canAdd,
    toggleCanAdd: () => setCanAdd(!canAdd),
  };
}

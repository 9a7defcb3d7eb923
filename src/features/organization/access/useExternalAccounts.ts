import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { ALL, MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import { selectExternalAccountOptions } from './accountOptions';
import { ACH_TRANSFER_PERM, ADD_EXTERNAL_ACCOUNT_PERM } from './permissions';
import type { Grants } from './useGrantCheckboxes';

const createExternalAccountGrant = (uuid: string): PermissionGrant => ({
  model_str: MODEL_STR_NAMES.EXTERNAL_ACCOUNT,
  operation: 'write',
  uuid,
});

/** Whether somebody may send money to other banks and, if so, to which accounts there. */
export function useExternalAccounts(grants: Grants, held: PermissionGrant[]) {
  const { t } = useL10n();
  const known = useSelector(selectExternalAccountOptions);
  const heldIds = held.flatMap(({ model_str, uuid }) => (model_str === MODEL_STR_NAMES.EXTERNAL_ACCOUNT ? uuid : []));
  // Another administrator has linked these. Of their accounts nobody else is told more than the id.
  const others = new Set(heldIds.filter((id) => id !== ALL && known.every((option) => option.id !== id)));
  const label = t('access-manager-label-other-external-account', 'Another external account');
  const options = [...known, ...[...others].map((id) => ({ id, label }))];
  const boxes = options.map(({ id }) => createExternalAccountGrant(id));
  // Somebody may use accounts at other banks without sending money there.
  const [isListed, setIsListed] = useState(heldIds.length > 0);
  const addExternalPerm = grants.find(ACH_TRANSFER_PERM) !== undefined;
  const displayExternalList = addExternalPerm || isListed;
  return {
    boxes,
    externalAccountOptions: options.map(({ id, label }) => grants.describe(createExternalAccountGrant(id), label)),
    displayExternalList,
    /** Only who may use every external account there is may add others. */
    isAddingOffered: displayExternalList && boxes.every(grants.find),
    toggleAccount(id: string) {
      grants.toggle(createExternalAccountGrant(id));
      grants.tick(false, ADD_EXTERNAL_ACCOUNT_PERM);
    },
    /**
     * Whoever loses external transfers and is given them again starts without any account. A list that was there before they
     * were ticked stays, and only loses what was ticked in it.
     */
    onChangeCheck() {
      const staysListed = isListed && grants.isNew(ACH_TRANSFER_PERM);
      grants.toggle(ACH_TRANSFER_PERM);
      if (addExternalPerm) {
        const given = [ADD_EXTERNAL_ACCOUNT_PERM, ...boxes];
        grants.tick(false, ...(staysListed ? given.filter(grants.isNew) : given));
        setIsListed(staysListed);
      }
    },
  };
}

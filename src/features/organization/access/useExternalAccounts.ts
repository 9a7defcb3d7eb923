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

export function useExternalAccounts(grants: Grants, held: PermissionGrant[]) {
  const { t } = useL10n();
  const known = useSelector(selectExternalAccountOptions);
  const heldIds = held.flatMap(({ model_str, uuid }) => (model_str === MODEL_STR_NAMES.EXTERNAL_ACCOUNT ? uuid : []));
  // Accounts that another administrator has linked. The bank only returns their ids.
  const others = new Set(heldIds.filter((id) => id !== ALL && known.every((option) => option.id !== id)));
  const label = t('access-manager-label-other-external-account', 'Another external account');
  const options = [...known, ...[...others].map((id) => ({ id, label }))];
  const boxes = options.map(({ id }) => createExternalAccountGrant(id));
  // Users with access to external accounts see the list even without the permission for external transfers.
  const [isListed, setIsListed] = useState(heldIds.length > 0);
  const addExternalPerm = grants.find(ACH_TRANSFER_PERM) !== undefined;
  const displayExternalList = addExternalPerm || isListed;
  return {
    boxes,
    externalAccountOptions: options.map(({ id, label }) => grants.describe(createExternalAccountGrant(id), label)),
    displayExternalList,
    /** Only users with access to all external accounts may add new ones. */
    isAddingOffered: displayExternalList && boxes.every(grants.find),
    toggleAccount(id: string) {
      grants.toggle(createExternalAccountGrant(id));
      grants.tick(false, ADD_EXTERNAL_ACCOUNT_PERM);
    },
    /**
     * Deselecting external transfers also deselects the external accounts. Accounts that the user already had without
     * this permission stay selected.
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

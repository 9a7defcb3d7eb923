import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import { selectAccountOptions } from './accountOptions';
import { ALL_ACCOUNTS_PERM, FOR_ALL_ACCOUNTS } from './permissions';
import type { Grants } from './useGrantCheckboxes';

/** Returns the checkboxes for the organisation's accounts. `operation` is `read` for viewers. */
export function useAccountAccess(grants: Grants, operation: PermissionGrant['operation']) {
  const { t } = useL10n();
  const options = useSelector(selectAccountOptions);
  const toGrant = (uuid: string): PermissionGrant => ({ model_str: MODEL_STR_NAMES.ACCOUNT, operation, uuid });
  const boxes = options.map(({ id }) => toGrant(id));
  /** Deselects newly selected permissions that require "All accounts", because their checkboxes may be hidden next. */
  const forgetAllAccounts = () => grants.tick(undefined, ...FOR_ALL_ACCOUNTS.filter(grants.isNew));
  return {
    boxes,
    accountOptions: options.map(({ id, label }) => grants.describe(toGrant(id), label)),
    allAccounts: grants.describe(
      ALL_ACCOUNTS_PERM,
      t('access-manager-label-all-accounts', 'All accounts (including future accounts)'),
    ),
    toggleAccount(id: string) {
      // A viewer's form has no checkbox "All accounts". If every account is selected again, the previous access to
      // future accounts is restored.
      const isUndone = operation === 'read' && boxes.every((box) => (box.uuid === id) === !grants.find(box));
      forgetAllAccounts();
      grants.toggle(toGrant(id));
      grants.tick(isUndone ? undefined : false, ALL_ACCOUNTS_PERM);
    },
    /** Deselecting "All accounts" only removes the access to future accounts. All existing accounts stay selected. */
    toggleAllAccounts() {
      forgetAllAccounts();
      grants.tick(true, ...boxes.filter((box) => !grants.find(box)));
      grants.toggle(ALL_ACCOUNTS_PERM);
    },
  };
}

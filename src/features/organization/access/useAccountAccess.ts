import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import { selectAccountOptions } from './accountOptions';
import { ALL_ACCOUNTS_PERM, FOR_ALL_ACCOUNTS } from './permissions';
import type { Grants } from './useGrantCheckboxes';

/** The accounts of the organisation that somebody may use or, as a viewer, see. */
export function useAccountAccess(grants: Grants, operation: PermissionGrant['operation']) {
  const { t } = useL10n();
  const options = useSelector(selectAccountOptions);
  const toGrant = (uuid: string): PermissionGrant => ({ model_str: MODEL_STR_NAMES.ACCOUNT, operation, uuid });
  const boxes = options.map(({ id }) => toGrant(id));
  /** What is only there for all accounts leaves the form with them, and returns without the tick that it was given. */
  const forgetAllAccounts = () => grants.tick(undefined, ...FOR_ALL_ACCOUNTS.filter(grants.isNew));
  return {
    boxes,
    accountOptions: options.map(({ id, label }) => grants.describe(toGrant(id), label)),
    allAccounts: grants.describe(
      ALL_ACCOUNTS_PERM,
      t('access-manager-label-all-accounts', 'All accounts (including future accounts)'),
    ),
    toggleAccount(id: string) {
      // A viewer's form has no box for future accounts. Whoever saw those sees them again once every account is ticked anew.
      const isUndone = operation === 'read' && boxes.every((box) => (box.uuid === id) === !grants.find(box));
      forgetAllAccounts();
      grants.toggle(toGrant(id));
      grants.tick(isUndone ? undefined : false, ALL_ACCOUNTS_PERM);
    },
    /** The accounts of today stay ticked when those of the future are taken back. */
    toggleAllAccounts() {
      forgetAllAccounts();
      grants.tick(true, ...boxes.filter((box) => !grants.find(box)));
      grants.toggle(ALL_ACCOUNTS_PERM);
    },
  };
}

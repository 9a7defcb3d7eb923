/*
 * Asks for confirmation and then makes a deactivated user active again. Confirming fetches the
 * accounts first, because the payload leaves out permissions for accounts that are gone. `edit`
 * gets a function instead of a finished payload, as it calls it for the displayed user and again
 * for the refetched one. Since the payload has a status, `edit` sends it only if the user's access
 * hasn't changed meanwhile.
 */
import { useStore } from 'react-redux';
import type { SentOrgUser } from '@/hooks/organization/organizationRequests';
import { useL10n } from '@/l10n';
import { ALL, MODEL_STR_NAMES, type PermissionGrant, selectAccountsById, useFetchAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import type { OrgUsersReply } from '@/store/slices/orgUsers';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import type { JoinedUser } from './orgUsers';
import { useEditUser } from './useEditUser';

/** Throws if the response still contains a deactivated user. Users who had never joined are now "Pending". */
function assertIsReactivated(reply: OrgUsersReply): void {
  // A reply without `organization_user` is rejected as well, because it can't confirm the new
  // status.
  if (!('organization_user' in reply) || reply.organization_user.status === 'Inactive') {
    throw new Error('The user is still deactivated.');
  }
}

/**
 * Only permissions of these models are compared with the accounts; those of other models are kept
 * whatever their `uuid`.
 */
const OF_ACCOUNTS: string[] = [MODEL_STR_NAMES.ACCOUNT, MODEL_STR_NAMES.EXTERNAL_ACCOUNT];

/**
 * Some banks reject permissions for closed accounts, so these are removed. Without `accounts`, all permissions are
 * kept.
 */
function createReactivationPayload(user: JoinedUser, accounts?: object): SentOrgUser {
  const { firstName, lastName, phone, email, userId, role } = user;
  // If `accounts` has just the key "a1", an account permission for "a1" or for `ALL` stays and one
  // for "a2" is dropped.
  const isThere = ({ model_str, uuid }: PermissionGrant) =>
    !accounts || !OF_ACCOUNTS.includes(model_str) || uuid === ALL || uuid in accounts;
  return {
    first_name: firstName,
    last_name: lastName,
    email,
    phone: phone ?? undefined,
    uuid: userId ?? undefined,
    role: role && { ...role, permissions: role.permissions?.filter(isThere) },
    status: 'Active',
  };
}

export function useReactivateUserDrawer({ id, email }: JoinedUser) {
  const { t } = useL10n();
  const { edit } = useEditUser(id);
  const { getState } = useStore<RootState>();
  const { send: fetchAccounts } = useFetchAccounts(true);
  const letIn = (accounts?: object) => {
    edit((user) => createReactivationPayload(user, accounts), {
      describeOutcome: () => ({
        success: t('access-manager-toast-success-reactivate', 'User reactivated.'),
        error: t('access-manager-toast-error-reactivate', 'Unable to reactivate user.'),
      }),
      onData: assertIsReactivated,
    });
  };
  // If the accounts can't be fetched, the user is still reactivated, with all permissions. The
  // store is read in the callback and not while rendering, so that the result of this fetch
  // counts.
  const reactivate = () =>
    fetchAccounts({ onSuccess: () => letIn(selectAccountsById(getState())), onError: () => letIn() });
  const name = email ? allowAddressLineBreaks(email) : t('access-manager-label-this-user', 'this user');
  const drawer = useSimpleConfirmationDrawer({
    title: t('access-manager-title-reactivate', 'Reactivate user'),
    description: t('access-manager-description-reactivate', `Are you sure you want to reactivate ${name}?`, { name }),
    confirmLabel: t('access-manager-button-reactivate', 'Yes, reactivate'),
    confirmAction: reactivate,
    cancelLabel: t('access-manager-button-cancel', 'Cancel'),
    cancelAction: () => {},
  });
  return drawer.open;
}

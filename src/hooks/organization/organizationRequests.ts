import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  type AddressRecord,
  entities,
  type OrganizationUserStatus,
  type PermissionGrant,
  useStoredRequest,
} from '@/library';
import { actions, selectCurrentOrg } from '@/store/slices/organization';
import type { RoleLimits } from '@/store/slices/orgRoleRecords';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { actions as orgUserActions } from '@/store/slices/orgUsers';

/** A role that the organisation has, named by its id, or a new one made of what it permits and its limits. */
interface SentRole {
  id?: string;
  uuid?: string;
  organization_uuid?: string;
  name?: string;
  description?: string | null;
  permissions?: PermissionGrant[];
  limits?: RoleLimits;
}

/** What the bank is told of somebody. A change names only what changes. */
export interface SentOrgUser {
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string | null;
  role?: SentRole;
  role_uuid?: string;
  status?: OrganizationUserStatus;
  /** Of the person, not of their place in the organisation. */
  uuid?: string | null;
}

const getPath = (orgId: string) => `organizations/${encodeURIComponent(orgId)}`;
const getPersonPath = (orgId: string, id: string) => `${getPath(orgId)}/user/${encodeURIComponent(id)}`;

const API = {
  fetchOrganization: (orgId: string): Action => ({ url: getPath(orgId), options: { method: 'GET' } }),
  updateOrgAddress: (orgId: string, address: AddressRecord): Action => ({
    url: `${getPath(orgId)}/address`,
    options: { method: 'PUT', payload: address },
  }),
  fetchOrgRoles: (orgId: string): Action => ({ url: `${getPath(orgId)}/roles`, options: { method: 'GET' } }),
  inviteOrgUser: (orgId: string, user: SentOrgUser): Action => ({
    url: `${getPath(orgId)}/users`,
    options: { method: 'POST', payload: user },
  }),
  editOrgUser: (orgId: string, id: string, changes: SentOrgUser): Action => ({
    url: getPersonPath(orgId, id),
    options: { method: 'PUT', payload: changes },
  }),
  deactivateUser: (orgId: string, id: string): Action => ({
    url: getPersonPath(orgId, id),
    options: { method: 'DELETE' },
  }),
};

export function useFetchOrganization() {
  return useStoredRequest({ action: API.fetchOrganization, store: actions.receive });
}

/** Changes the address of the business that the member acts for. */
export function useUpdateOrgAddress() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg) ?? '';
  return useStoredRequest({
    action: (address: AddressRecord) => API.updateOrgAddress(orgId, address),
    store: (address: AddressRecord) => actions.updateAddress({ orgId, address }),
    messaging: {
      toast: {
        error: t('edit-profile-toast-error-update-organization-address', 'Unable to update business address.'),
      },
    },
  });
}

/** Everybody comes with their role. */
export function useFetchOrgUsers() {
  return useStoredRequest({ action: entities.organizations.API.fetchUsers, store: orgUserActions.receive });
}

export function useFetchOrgRoles() {
  return useStoredRequest({ action: API.fetchOrgRoles, store: orgRoleActions.receive });
}

/** After a failure: the bank may have made the change although its answer was lost. */
function useReloadOrgUsers(): () => void {
  const orgId = useSelector(selectCurrentOrg);
  const { send } = useFetchOrgUsers();
  return () => {
    if (orgId) {
      send(orgId);
    }
  };
}

export function useInviteOrgUser() {
  const onError = useReloadOrgUsers();
  return useStoredRequest({ action: API.inviteOrgUser, store: orgUserActions.receive, onError });
}

export function useEditOrgUser() {
  const onError = useReloadOrgUsers();
  return useStoredRequest({ action: API.editOrgUser, store: orgUserActions.receive, onError });
}

export function useDeactivateUserRequest() {
  const { t } = useL10n();
  const onError = useReloadOrgUsers();
  return useStoredRequest({
    action: API.deactivateUser,
    store: (_reply: unknown, [_orgId, id]) => orgUserActions.deactivate(id),
    onError,
    messaging: {
      toast: {
        success: t('edit-user-toast-success-deactivate', 'User deactivated'),
        error: t('edit-user-toast-error-deactivate', 'Could not deactivate user'),
      },
    },
  });
}

import { useSelector, useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  type AddressRecord,
  entities,
  formatAddress,
  isAnswerLost,
  type OrganizationUserStatus,
  type PermissionGrant,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, selectCurrentOrg, selectOrgAddress } from '@/store/slices/organization';
import type { RoleLimits } from '@/store/slices/orgRoleRecords';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { useToasts } from '../useToasts';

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

/**
 * Changes the address of the business that the member acts for, and resolves with nothing once they have signed out. When the
 * answer gets lost, the business itself tells what became of the change.
 */
export function useUpdateOrgAddress() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { getState } = useStore<RootState>();
  const orgId = useSelector(selectCurrentOrg) ?? '';
  const record = useFetchOrganization();
  const change = useStoredRequest({
    action: (address: AddressRecord) => API.updateOrgAddress(orgId, address),
    // Some banks only say that it is done.
    store: (reply: AddressRecord, [address]) => actions.updateAddress({ orgId, address: { ...address, ...reply } }),
  });
  const sendAsync = async (address: AddressRecord): Promise<unknown> => {
    try {
      return await change.sendAsync(address);
    } catch (error) {
      const known = isAnswerLost(error) ? await record.sendAsync(orgId).catch(() => null) : null;
      if (known === undefined || (known && formatAddress(selectOrgAddress(getState())) === formatAddress(address))) {
        return known;
      }
      const message = t('edit-profile-toast-error-update-organization-address', 'Unable to update business address.');
      throwToast({ kind: 'error', message });
      throw error;
    }
  };
  return { sendAsync, loading: change.loading || record.loading };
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

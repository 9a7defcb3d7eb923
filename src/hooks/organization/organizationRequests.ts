/*
 * Provides the hooks that read and change an organisation, its roles and its users, and store the
 * replies. `API` builds the requests, and `useStoredRequest` connects each of them to a store
 * action. Changes other than role requests also have a `whenInDoubt` part, for when the outcome of
 * a request is unclear: it reads the current data, and `findReply` decides from the original
 * arguments whether the change has arrived. What `findReply` returns then stands in for the
 * missing reply, so it must have the form that `store` expects.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  type AddressRecord,
  assertHasAnyField,
  entities,
  findAddedEntry,
  formatAddress,
  matchesSentValues,
  type OrganizationUserStatus,
  type PermissionGrant,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, selectCurrentOrg } from '@/store/slices/organization';
import { haveSamePermissions, type RoleLimits } from '@/store/slices/orgRoleRecords';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { type OrgUserRecord, type OrgUsersReply, actions as orgUserActions } from '@/store/slices/orgUsers';

/** An existing role with its id, or a new role with its permissions and limits. */
interface SentRole {
  /**
   * A role can be identified by `id` or by `uuid`. `hasRole` accepts either of them.
   */
  id?: string;
  uuid?: string;
  organization_uuid?: string;
  name?: string;
  description?: string | null;
  permissions?: PermissionGrant[];
  limits?: RoleLimits;
}

/** The data of a new user, or only the changed fields of an existing one. */
export interface SentOrgUser {
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string | null;
  role?: SentRole;
  role_uuid?: string;
  status?: OrganizationUserStatus;
  /** Id of the person. Their membership in the organisation has a separate id. */
  uuid?: string | null;
}

const getPath = (orgId: string) => `organizations/${encodeURIComponent(orgId)}`;
const getListPath = (orgId: string) => `${getPath(orgId)}/users`;
/**
 * The path of one user has the singular `user`, while the list has `users`. Ids are encoded so
 * that a slash in one can't add a path segment.
 */
const getUserPath = (orgId: string, id: string) => `${getPath(orgId)}/user/${encodeURIComponent(id)}`;

const API = {
  fetchOrganization: (orgId: string): Action => ({ url: getPath(orgId), options: { method: 'GET' } }),
  updateOrgAddress: (orgId: string, address: AddressRecord): Action => ({
    url: `${getPath(orgId)}/address`,
    options: { method: 'PUT', payload: address },
  }),
  fetchOrgRoles: (orgId: string): Action => ({ url: `${getPath(orgId)}/roles`, options: { method: 'GET' } }),
  inviteOrgUser: (orgId: string, user: SentOrgUser): Action => ({
    url: getListPath(orgId),
    options: { method: 'POST', payload: user },
  }),
  // `listedAt` names the list that also contains this user, as the edit is sent to a different
  // path. An invitation is sent to the list's own path.
  editOrgUser: (orgId: string, id: string, changes: SentOrgUser): Action => ({
    url: getUserPath(orgId, id),
    options: { method: 'PUT', payload: changes },
    listedAt: getListPath(orgId),
  }),
  deactivateUser: (orgId: string, id: string): Action => ({
    url: getUserPath(orgId, id),
    options: { method: 'DELETE' },
    listedAt: getListPath(orgId),
  }),
};

export function useFetchOrganization() {
  return useStoredRequest({ action: API.fetchOrganization, store: actions.receive });
}

export function useUpdateOrgAddress() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg) ?? '';
  return useStoredRequest({
    action: (address: AddressRecord) => API.updateOrgAddress(orgId, address),
    // The reply is the address alone, so the id of the organisation is added from the hook.
    store: (address: AddressRecord) => actions.updateAddress({ orgId, address }),
    whenInDoubt: {
      action: () => API.fetchOrganization(orgId),
      store: actions.receive,
      checkReply: ({ street_address, city }) => assertHasAnyField(street_address, city),
      // Compares the addresses as formatted text, so only differences that are visible in that
      // text count. The sent address is returned because `store` expects an address, not the whole
      // organisation.
      findReply: ({ address }, [sent]) => formatAddress(address) === formatAddress(sent) && sent,
    },
    messaging: {
      toast: {
        error: t('edit-profile-toast-error-update-organization-address', 'Unable to update business address.'),
        staysOnScreen: true,
      },
    },
  });
}

export function useFetchOrgUsers() {
  return useStoredRequest({ action: entities.organizations.API.fetchUsers, store: orgUserActions.receive });
}

export function useFetchOrgRoles() {
  return useStoredRequest({ action: API.fetchOrgRoles, store: orgRoleActions.receive });
}

/**
 * Shared by the three user requests below. `action` receives the arguments of the original
 * request, whose first one is the organisation's id in all three, and ignores the others.
 */
const FETCH_ORG_USERS = {
  action: ([orgId]: [orgId: string, ...others: unknown[]]) => entities.organizations.API.fetchUsers(orgId),
  store: (reply: OrgUsersReply) => orgUserActions.receive(reply),
};

/** True if the user has the sent role or the same permissions, or if no role was sent. */
function hasRole({ role }: OrgUserRecord, sent: SentRole | undefined): boolean {
  // A matching id is enough, even if the permissions differ: `{ id: 'hers', permissions: [] }`
  // matches a user whose role has the uuid `hers`. Permissions are only compared if neither id
  // matches, as for a new role that has no id yet.
  const isHeld = role && [sent?.id, sent?.uuid].includes(role.uuid);
  return !sent || isHeld || haveSamePermissions(role ?? {}, sent);
}

export function useInviteOrgUser() {
  // The users that the store already contains, by the id of their membership. They separate an
  // earlier membership with the same email from the one that this invitation has created.
  const known = useSelector(({ orgUsers }: RootState) => orgUsers.byId);
  return useStoredRequest({
    action: API.inviteOrgUser,
    store: orgUserActions.receive,
    whenInDoubt: {
      ...FETCH_ORG_USERS,
      findReply(people, [_orgId, { email, role }]) {
        const organization_user = findAddedEntry(
          people,
          ({ uuid }) => uuid in known,
          // The role is compared, because a colleague may have invited the same person with another role.
          (person) => person.email === email && hasRole(person, role),
        );
        // Has the same form as the bank's reply to an invitation. Without a match the result is
        // empty, and the invitation isn't taken as sent.
        return organization_user && { organization_user };
      },
    },
  });
}

/** True if the user's record already contains the changes. */
function isUpdated(user: OrgUserRecord, { role, uuid = user.user_uuid, ...others }: SentOrgUser): boolean {
  // The sent `uuid` belongs to the person, so it is compared with the record's `user_uuid`. If it
  // is omitted, the default compares the record's value with itself, which can't fail. A `null`
  // doesn't trigger the default and is compared as it is.
  return hasRole(user, role) && matchesSentValues(user, { ...others, user_uuid: uuid });
}

export function useEditOrgUser() {
  return useStoredRequest({
    action: API.editOrgUser,
    store: orgUserActions.receive,
    whenInDoubt: {
      ...FETCH_ORG_USERS,
      findReply(people, [_orgId, id, changes]) {
        // `id` is that of the membership, not the `uuid` in `changes`.
        const organization_user = people.find(({ uuid }) => uuid === id);
        // An edit of a pending user can stand for another invitation. The record is `Pending`
        // before and after it, so matching values would prove nothing.
        if (organization_user?.status === 'Pending') {
          throw new Error('The record does not show whether a new invitation was sent.');
        }
        return organization_user && isUpdated(organization_user, changes) && { organization_user };
      },
    },
  });
}

export function useDeactivateUserRequest() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.deactivateUser,
    // The reply isn't used, so the id comes from the arguments. That is also why `findReply` can
    // return a plain `true`.
    store: (_reply: unknown, [_orgId, id]) => orgUserActions.deactivate(id),
    whenInDoubt: {
      ...FETCH_ORG_USERS,
      // Also true if the user is no longer in the list. With `colleague-vera` as the id, an entry
      // for her that is still `Active` gives false, and the status of other users doesn't matter.
      findReply: (people, [_orgId, id]) => people.every(({ uuid, status }) => uuid !== id || status === 'Inactive'),
    },
    messaging: {
      toast: {
        success: t('edit-user-toast-success-deactivate', 'User deactivated'),
        error: t('edit-user-toast-error-deactivate', 'Could not deactivate user'),
      },
    },
  });
}

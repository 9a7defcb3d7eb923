import { weakMapMemoize } from '@reduxjs/toolkit';
import { type AccessLevel, Role } from '@/library';
import type { RootState } from '@/store/reducers';
import type { OrgRole } from '@/store/slices/orgRoleRecords';
import type { OrgUser } from '@/store/slices/orgUsers';

/** A user of the organisation, with their role. */
export interface JoinedUser extends Omit<OrgUser, 'role'> {
  role?: OrgRole;
}

type State = Pick<RootState, 'orgUsers' | 'orgRoles'>;

const joinRole = weakMapMemoize((user: OrgUser, role: OrgRole | undefined): JoinedUser => ({ ...user, role }));

const joinRoles = weakMapMemoize((users: State['orgUsers']['byId'], roles: State['orgRoles']['byId']) =>
  Object.values(users).map((user) => joinRole(user, roles[user.role ?? ''])),
);

/** Returns the users in the order in which the bank first listed them. */
export const selectOrgUsers = ({ orgUsers, orgRoles }: State): JoinedUser[] => joinRoles(orgUsers.byId, orgRoles.byId);

export function selectOrgUser({ orgUsers, orgRoles }: State, id: string | undefined): JoinedUser | null {
  const user = orgUsers.byId[id ?? ''];
  return user ? joinRole(user, orgRoles.byId[user.role ?? '']) : null;
}

/** Account holders have the access level "Admin". */
export function getAccessLevel({ role }: { role?: Partial<OrgRole> }): AccessLevel {
  return new Role({ name: role?.name, permissions: role?.permissions }).getAccessLevel();
}

export function selectRoleNameByOrgUserID(state: State, id: string): AccessLevel | null {
  const user = selectOrgUser(state, id);
  return user && getAccessLevel(user);
}

/** Returns the full name, or the e-mail address if a part of the name is missing. */
export function getOrgUserNameForDrawers(user: JoinedUser | null | undefined): string {
  return user?.firstName && user.lastName ? `${user.firstName} ${user.lastName}` : (user?.email ?? '');
}

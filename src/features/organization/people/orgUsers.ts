import { weakMapMemoize } from '@reduxjs/toolkit';
import { type AccessLevel, Role } from '@/library';
import type { RootState } from '@/store/reducers';
import type { OrgRole } from '@/store/slices/orgRoleRecords';
import type { OrgUser } from '@/store/slices/orgUsers';

/** Somebody of the organisation, with what they may do there. */
export interface JoinedUser extends Omit<OrgUser, 'role'> {
  role?: OrgRole;
}

type State = Pick<RootState, 'orgUsers' | 'orgRoles'>;

/** The same two records always give the same object, so that a change of one person redraws that one's row alone. */
const joinRole = weakMapMemoize((user: OrgUser, role: OrgRole | undefined): JoinedUser => ({ ...user, role }));

const joinRoles = weakMapMemoize((users: State['orgUsers']['byId'], roles: State['orgRoles']['byId']) =>
  Object.values(users).map((user) => joinRole(user, roles[user.role ?? ''])),
);

/** In the order in which the bank first told of them. */
export const selectOrgUsers = ({ orgUsers, orgRoles }: State): JoinedUser[] => joinRoles(orgUsers.byId, orgRoles.byId);

export function selectOrgUser({ orgUsers, orgRoles }: State, id: string | undefined): JoinedUser | null {
  const user = orgUsers.byId[id ?? ''];
  return user ? joinRole(user, orgRoles.byId[user.role ?? '']) : null;
}

/** An account holder counts as an "Admin". */
export function getAccessLevel({ role }: { role?: Partial<OrgRole> }): AccessLevel {
  return new Role({ name: role?.name, permissions: role?.permissions }).getAccessLevel();
}

/** Null when nobody has this id. */
export function selectRoleNameByOrgUserID(state: State, id: string): AccessLevel | null {
  const user = selectOrgUser(state, id);
  return user && getAccessLevel(user);
}

/** The full name, or the e-mail address of somebody who has none. It may be empty. */
export function getOrgUserNameForDrawers(user: JoinedUser | null | undefined): string {
  return user?.firstName && user.lastName ? `${user.firstName} ${user.lastName}` : (user?.email ?? '');
}

/*
 * Derives what the user is and needs from the stored user. The derived selectors build on
 * selectUser and fall back to false or an empty list if no user is stored or the field is missing.
 */
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { reducers } from './slice';
import type { PermissionGrant, UserRecord } from './user';

interface StateWithUser {
  user: ReturnType<typeof reducers.user>;
}

export function selectUser(state: StateWithUser): UserRecord | null {
  return state.user.user;
}

/**
 * Both fields are needed: a role without an organization doesn't make a business user.
 */
export const isBusinessUser = createDeepEqualSelector([selectUser], (user) => Boolean(user?.org_role && user.org_uuid));

export const businessPermissions = createDeepEqualSelector(
  [selectUser],
  (user): PermissionGrant[] => user?.business_permissions ?? [],
);

export const dualApprovalRequired = createDeepEqualSelector(
  [selectUser],
  (user) => user?.dual_approval_required ?? false,
);

export const achDualApprovalRequired = createDeepEqualSelector(
  [selectUser],
  (user) => user?.ach_dual_approval_required ?? false,
);

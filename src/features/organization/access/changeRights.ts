import { type AccessLevel, ALL, type Dollars, MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import type { OrgRole, RoleLimits } from '@/store/slices/orgRoleRecords';
import { getAccessLevel } from '../people/orgUsers';
import { type Box, give, isAllowed, isDeciding, take } from './grants';
import type { LimitKind } from './limits';

const { ACCOUNT, CARD, DOCUMENTS } = MODEL_STR_NAMES;

/** What an administrator has changed about somebody's rights. */
export interface RightsChanges {
  accessLevel: Exclude<AccessLevel, 'Admin'>;
  /** The boxes that were tapped, in that order, and whether each was ticked by it. */
  ticks: (Box & { isGiven: boolean })[];
  dailyLimits: Partial<Record<LimitKind, Dollars>>;
}

/** The ids of the accounts in the form, by their kind. A role may name others, which its administrator doesn't see. */
type ListedIds = Partial<Record<string, string[]>>;

/** The bank can't limit these to some of the accounts. */
export const FOR_ALL_ACCOUNTS: string[] = [CARD, DOCUMENTS];

const seesAllAccounts = (held: PermissionGrant[]) =>
  held.some(({ model_str, uuid }) => [ACCOUNT, ALL].includes(model_str) && uuid === ALL);

/** What somebody has at an access level before anything is ticked. */
function startAt(accessLevel: RightsChanges['accessLevel'], role: Partial<OrgRole>, accounts: string[]) {
  const { permissions = [] } = role;
  const currentLevel = getAccessLevel({ role });
  if (currentLevel === accessLevel) {
    return permissions;
  }
  if (currentLevel === 'Admin') {
    return [];
  }
  const name = (uuid: string, operation: PermissionGrant['operation']) => ({ model_str: ACCOUNT, operation, uuid });
  const seen = accounts.filter((id) => isAllowed(permissions, { model: ACCOUNT, id }));
  const others = permissions.filter(
    ({ model_str, uuid }) => model_str !== ACCOUNT || ![ALL, ...accounts].includes(uuid),
  );
  if (accessLevel === 'Viewer') {
    const unlisted = others.filter(({ model_str }) => model_str === ACCOUNT).map(({ uuid }) => uuid);
    return [...seen, ...unlisted].map((id) => name(id, 'read'));
  }
  return [...seen.map((id) => name(id, 'write')), ...(seesAllAccounts(permissions) ? [name(ALL, ALL)] : []), ...others];
}

/**
 * Somebody's own role with an administrator's changes applied. Whatever wasn't touched is as it was, whether the form shows
 * it or not.
 */
export function changeRights(
  role: Partial<OrgRole>,
  { accessLevel, ticks, dailyLimits }: RightsChanges,
  listed: ListedIds,
): { permissions: PermissionGrant[]; limits: RoleLimits } {
  const operation = accessLevel === 'Viewer' ? 'read' : 'write';
  const start = startAt(accessLevel, role, listed[ACCOUNT] ?? []).filter(isDeciding);
  const permissions = ticks
    // A viewer's form shows their accounts alone, without those of the future.
    .filter(({ model, id }) => accessLevel === 'Collaborator' || (model === ACCOUNT && id !== ALL))
    .reduce(
      (held, { isGiven, ...box }) =>
        isGiven
          ? give(held, box, box.id === ALL && box.model === ACCOUNT ? ALL : operation)
          : take(held, box, listed[box.model]),
      start,
    );
  const losesAllAccounts = seesAllAccounts(start) && !seesAllAccounts(permissions);
  const limits: RoleLimits = { ach_push: {}, wire: {}, unverified_ach_push: {}, ...role.limits };
  for (const [kind, amount] of Object.entries(dailyLimits)) {
    if (amount !== undefined) {
      limits[kind] = { ...limits[kind], 1: amount };
    }
  }
  return {
    permissions: permissions.filter(
      ({ model_str, uuid }, index) =>
        !(losesAllAccounts && FOR_ALL_ACCOUNTS.includes(model_str)) &&
        // What stood there before decides nothing any more.
        index === permissions.findIndex((grant) => grant.model_str === model_str && grant.uuid === uuid),
    ),
    limits,
  };
}

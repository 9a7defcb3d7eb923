import {
  createDeepEqualSelector,
  createRecordReader,
  type Dollars,
  formatUtils,
  hasPermission,
  PERMISSION,
  type PermissionGrant,
  selectFeatures,
} from '@/library';
import type { RootState } from '@/store/reducers';
import type { RoleLimits } from '@/store/slices/orgRoleRecords';
import { getAccessLevel, type JoinedUser, selectOrgUsers } from '../people/orgUsers';
import { ACH_TRANSFER_PERM, WIRE_TRANSACTION_PERM } from './permissions';

/** The server's names for external transfers, wires and ACH payments. */
export type LimitKind = 'ach_push' | 'wire' | 'unverified_ach_push';

export interface LimitInterval {
  /** Number of days, as a string. "1" is the daily limit. */
  interval: string;
  amount: Dollars;
}

export function getIntervals(limits: Record<string, Dollars> = {}): LimitInterval[] {
  return Object.entries(limits).map(([interval, amount]) => ({ interval, amount }));
}

export function findDailyLimit(limits: LimitInterval[]): Dollars {
  return limits.find(({ interval }) => interval === '1')?.amount ?? 0;
}

const readOrgLimits = createRecordReader<{ limits?: RoleLimits }>({ 'limits?': { '*': { '*': 'amount' } } });

const selectOrgLimits = createDeepEqualSelector(
  [(state: RootState) => selectFeatures(state).limits],
  (given): Record<LimitKind, LimitInterval[]> => {
    const { limits } = readOrgLimits({ limits: given });
    return {
      ach_push: getIntervals(limits?.ach_push),
      wire: getIntervals(limits?.wire),
      unverified_ach_push: getIntervals(limits?.unverified_ach_push),
    };
  },
);

/** The organisation's limits for external transfers. */
export const selectOrgACHLimits = (state: RootState) => selectOrgLimits(state).ach_push;
export const selectOrgWireLimits = (state: RootState) => selectOrgLimits(state).wire;
export const selectAchPaymentsLimits = (state: RootState) => selectOrgLimits(state).unverified_ach_push;

/** Returns a function that reads a user's daily limit. Undefined means no limit, whereas 0 blocks all payments. */
const createDailyLimitReader = (kind: LimitKind) => (user: Pick<JoinedUser, 'role'> | null | undefined) =>
  user?.role?.limits?.[kind]?.[1];

export const extractRoleACHLimit = createDailyLimitReader('ach_push');
export const extractRoleWireLimit = createDailyLimitReader('wire');
export const extractRoleACHPaymentsLimit = createDailyLimitReader('unverified_ach_push');

export function formatDollars(amount: Dollars): string {
  return formatUtils.currency(amount, { hasDecimal: true, truncate: true });
}

interface UserWithLimits {
  user: JoinedUser;
  amount: Dollars;
}

/**
 * True if an active user is an administrator or has one of the permissions. If the server omits the user's permissions,
 * all are assumed.
 */
function maySendPayments({ status, role }: JoinedUser, permissions: PermissionGrant[]): boolean {
  const isPermitted = permissions.some((one) => !role?.permissions || hasPermission(role.permissions, one));
  return status !== 'Inactive' && (isPermitted || getAccessLevel({ role }) === 'Admin');
}

const createUserLimitSelector = (kind: LimitKind, ...permissions: PermissionGrant[]) =>
  createDeepEqualSelector([selectOrgUsers], (users): UserWithLimits[] =>
    users.flatMap((user) => {
      const [first] = getIntervals(user.role?.limits?.[kind]);
      return first?.amount && maySendPayments(user, permissions) ? { user, amount: first.amount } : [];
    }),
  );

export const selectOrgUsersWithACHLimits = createUserLimitSelector(
  'ach_push',
  ACH_TRANSFER_PERM,
  // Older roles have a single permission for all transactions.
  PERMISSION.BUSINESS.WRITE.TRANSACTION,
);
export const selectOrgUsersWithWireLimits = createUserLimitSelector('wire', WIRE_TRANSACTION_PERM);

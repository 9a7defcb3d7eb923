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

/** External transfers, wires and ACH payments. */
export type LimitKind = 'ach_push' | 'wire' | 'unverified_ach_push';

export interface LimitInterval {
  /** A number of days: "1" is the daily limit. */
  interval: string;
  amount: Dollars;
}

export function getIntervals(limits: Record<string, Dollars> = {}): LimitInterval[] {
  return Object.entries(limits).map(([interval, amount]) => ({ interval, amount }));
}

/** 0 when there is none. */
export function findDailyLimit(limits: LimitInterval[]): Dollars {
  return limits.find(({ interval }) => interval === '1')?.amount ?? 0;
}

const selectDailyLimitFeatures = createRecordReader<{ limits?: RoleLimits }>({ 'limits?': { '*': { '*': 'amount' } } });

const selectOrgLimits = createDeepEqualSelector(
  [(state: RootState) => selectFeatures(state).limits],
  (given): Record<LimitKind, LimitInterval[]> => {
    const { limits } = selectDailyLimitFeatures({ limits: given });
    return {
      ach_push: getIntervals(limits?.ach_push),
      wire: getIntervals(limits?.wire),
      unverified_ach_push: getIntervals(limits?.unverified_ach_push),
    };
  },
);

/** What the whole organisation may send by external transfers. */
export const selectOrgACHLimits = (state: RootState) => selectOrgLimits(state).ach_push;
export const selectOrgWireLimits = (state: RootState) => selectOrgLimits(state).wire;
export const selectAchPaymentsLimits = (state: RootState) => selectOrgLimits(state).unverified_ach_push;

/** What a role lets somebody send a day. Where nobody has set a limit there is none, while one of 0 stops them. */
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

/** A role can have a limit without the permission to send. If the server omits the permissions, only the limit counts. */
function maySend({ status, role }: JoinedUser, permissions: PermissionGrant[]): boolean {
  const isPermitted = permissions.some((one) => !role?.permissions || hasPermission(role.permissions, one));
  return status !== 'Inactive' && (isPermitted || getAccessLevel({ role }) === 'Admin');
}

/** The users who may send payments of this kind, each with their limit. */
const createUserLimitSelector = (kind: LimitKind, ...permissions: PermissionGrant[]) =>
  createDeepEqualSelector([selectOrgUsers], (users): UserWithLimits[] =>
    users.flatMap((user) => {
      const [first] = getIntervals(user.role?.limits?.[kind]);
      return first?.amount && maySend(user, permissions) ? { user, amount: first.amount } : [];
    }),
  );

export const selectOrgUsersWithACHLimits = createUserLimitSelector(
  'ach_push',
  ACH_TRANSFER_PERM,
  // Older roles have one permission for all transactions.
  PERMISSION.BUSINESS.WRITE.TRANSACTION,
);
export const selectOrgUsersWithWireLimits = createUserLimitSelector('wire', WIRE_TRANSACTION_PERM);

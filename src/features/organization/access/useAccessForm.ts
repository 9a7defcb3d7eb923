import { type AccessLevel, MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import type { RoleLimits } from '@/store/slices/orgRoleRecords';
import { getAccessLevel, type JoinedUser } from '../people/orgUsers';
import type { LimitKind } from './limits';
import {
  ACH_PAYMENTS_PERM,
  ACH_TRANSFER_PERM,
  ADD_EXTERNAL_ACCOUNT_PERM,
  ALL_ACCOUNTS_PERM,
  FOR_ALL_ACCOUNTS,
  WIRE_TRANSACTION_PERM,
} from './permissions';
import { useAccountAccess } from './useAccountAccess';
import { useExternalAccounts } from './useExternalAccounts';
import { useGrantCheckboxes } from './useGrantCheckboxes';
import { useLimits } from './useLimits';
import { usePermissionAccessContainer } from './usePermissionAccessContainer';

/** One whose rights are chosen box by box. */
export type CustomAccessLevel = Exclude<AccessLevel, 'Admin'>;

const KINDS: LimitKind[] = ['ach_push', 'wire', 'unverified_ach_push'];

/**
 * What somebody may do, for an administrator to change. Without a role, somebody new is invited. What is on its way to the bank
 * can't be changed.
 */
export function useAccessForm(accessLevel: CustomAccessLevel, isSaving: boolean, user?: JoinedUser | null) {
  const role = user?.role;
  const isViewer = accessLevel === 'Viewer';
  const operation = isViewer ? 'read' : 'write';
  const currentLevel = getAccessLevel({ role });
  // An administrator's role says nothing of single boxes. Whoever becomes a collaborator uses the accounts that they saw.
  const held = (currentLevel === 'Admin' ? [] : (role?.permissions ?? [])).map(
    (grant): PermissionGrant =>
      currentLevel !== accessLevel && grant.model_str === MODEL_STR_NAMES.ACCOUNT ? { ...grant, operation } : grant,
  );
  const grants = useGrantCheckboxes(held, isSaving);
  const accounts = useAccountAccess(grants, operation);
  const permissions = usePermissionAccessContainer(grants, accounts.allAccounts.selected, !role);
  const externalAccounts = useExternalAccounts(grants, held);
  const limits = useLimits(grants, user);

  const isLimitWrong = (kind: LimitKind) =>
    permissions.rows[kind] &&
    limits[kind].isWrong &&
    // An invitation may leave out the limit while there is no account at another bank to send money to.
    (role || kind !== 'ach_push' || externalAccounts.boxes.length > 0 || limits[kind].isTooHigh);

  /** Where nobody has ever set a limit, one of 0 would stop what somebody may do. */
  const describeDaily = (kind: LimitKind): RoleLimits[string] =>
    role && limits[kind].isMissing ? {} : { 1: limits[kind].amount };

  /** In the order in which the bank is told them, which is another for an invitation. */
  const listBoxes = () => {
    const { ach_push, wire, unverified_ach_push } = permissions.rows;
    const elsewhere = ach_push ? externalAccounts.boxes : [];
    return [
      ...accounts.boxes,
      ...(role ? permissions.boxes : elsewhere),
      ...(role ? elsewhere : permissions.boxes),
      ALL_ACCOUNTS_PERM,
      ...(ach_push ? [ACH_TRANSFER_PERM, ADD_EXTERNAL_ACCOUNT_PERM] : []),
      ...(wire ? [WIRE_TRANSACTION_PERM] : []),
      ...(unverified_ach_push ? [ACH_PAYMENTS_PERM] : []),
    ];
  };
  /** Whoever becomes a viewer keeps nothing but accounts, and cards and statements go with the right to all accounts. */
  const listPermissions = () => {
    const boxes = isViewer ? accounts.boxes : listBoxes();
    const gone = grants.isTakenBack(ALL_ACCOUNTS_PERM) ? FOR_ALL_ACCOUNTS : [];
    const becomesViewer = isViewer && currentLevel !== 'Viewer';
    return [
      ...boxes.flatMap((box) => grants.find(box) ?? []),
      ...(becomesViewer ? [] : grants.findOthers([...boxes, ...gone])),
    ];
  };
  return {
    accessLevel,
    grants,
    accounts,
    permissions,
    externalAccounts,
    limits,
    // Whoever works on no account would count as a viewer, whatever else they may do.
    isComplete:
      accounts.boxes.some(isViewer ? grants.find : grants.mayUse) &&
      (isViewer || (permissions.isKnown && !KINDS.some(isLimitWrong))),
    isChanged: accessLevel !== currentLevel || grants.isTouched || KINDS.some((kind) => limits[kind].isTyped),
    /** What is ticked and typed, and what the form can't show, such as limits for a week or a month. */
    buildRole: (): { permissions: PermissionGrant[]; limits: RoleLimits } => ({
      permissions: listPermissions(),
      limits: Object.fromEntries(KINDS.map((kind) => [kind, { ...role?.limits?.[kind], ...describeDaily(kind) }])),
    }),
  };
}

export type AccessFormState = ReturnType<typeof useAccessForm>;

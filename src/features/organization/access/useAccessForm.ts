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

/** An access level whose permissions are selected individually. */
export type CustomAccessLevel = Exclude<AccessLevel, 'Admin'>;

const KINDS: LimitKind[] = ['ach_push', 'wire', 'unverified_ach_push'];

/**
 * Returns the form state for a user's accounts, permissions and limits. Without a `user`, the form is for an
 * invitation.
 */
export function useAccessForm(accessLevel: CustomAccessLevel, isSaving: boolean, user?: JoinedUser | null) {
  const role = user?.role;
  const isViewer = accessLevel === 'Viewer';
  const operation = isViewer ? 'read' : 'write';
  const currentLevel = getAccessLevel({ role });
  // An administrator's role has no individual permissions. After a change between viewer and collaborator, the accounts
  // stay selected with the new operation.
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
    // An invitation can omit the limit for external transfers if there are no external accounts.
    (role || kind !== 'ach_push' || externalAccounts.boxes.length > 0 || limits[kind].isTooHigh);

  /** Existing users without a limit stay without one, because a limit of 0 would block their payments. */
  const describeDaily = (kind: LimitKind): RoleLimits[string] =>
    role && limits[kind].isMissing ? {} : { 1: limits[kind].amount };

  /** Returns the permissions in the order of the request. New invitations have a different order. */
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
  /**
   * Users who become viewers keep only the access to accounts. Losing the access to all accounts also removes the
   * permissions for cards and statements.
   */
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
    // Without write access to an account, a collaborator would count as a viewer.
    isComplete:
      accounts.boxes.some(isViewer ? grants.find : grants.mayUse) &&
      (isViewer || (permissions.isKnown && !KINDS.some(isLimitWrong))),
    isChanged: accessLevel !== currentLevel || grants.isTouched || KINDS.some((kind) => limits[kind].isTyped),
    /** Returns the role to send, including settings that the form doesn't display, such as weekly limits. */
    buildRole: (): { permissions: PermissionGrant[]; limits: RoleLimits } => ({
      permissions: listPermissions(),
      limits: Object.fromEntries(KINDS.map((kind) => [kind, { ...role?.limits?.[kind], ...describeDaily(kind) }])),
    }),
  };
}

export type AccessFormState = ReturnType<typeof useAccessForm>;

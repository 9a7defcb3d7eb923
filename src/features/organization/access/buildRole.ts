import { type AccessLevel, ALL, type Dollars, MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import type { RoleLimits } from '@/store/slices/orgRoleRecords';
import type { AccessOption } from './accountOptions';
import type { LimitKind } from './limits';
import {
  ACH_PAYMENTS_PERM,
  ACH_TRANSFER_PERM,
  ADD_EXTERNAL_ACCOUNT_PERM,
  ALL_ACCOUNTS_PERM,
  WIRE_TRANSACTION_PERM,
} from './permissions';

/** The access form as it stands: its checklists with their ticks, its boxes and its amounts. */
export interface AccessChoices {
  accessLevel: Exclude<AccessLevel, 'Admin'>;
  accounts: AccessOption[];
  /** "All accounts (including future accounts)" */
  hasAllAccounts: boolean;
  /** The permissions on offer, by the kind of object. */
  permissions: AccessOption[];
  /** The box of external transfers, below which the external accounts are listed. */
  canTransferOut: boolean;
  externalAccounts: AccessOption[];
  canAddExternalAccounts: boolean;
  canSendWires: boolean;
  canSendAchPayments: boolean;
  dailyLimits: Record<LimitKind, Dollars>;
}

/** A new role, made for one person. */
interface CustomRole {
  permissions: PermissionGrant[];
  limits: Record<LimitKind, Record<string, Dollars>>;
}

/** Only who may use every external account there is may add others. The form shows the box for it by the same rule. */
export function isAddingExternalAccountsOffered({
  canTransferOut,
  externalAccounts,
}: Pick<AccessChoices, 'canTransferOut' | 'externalAccounts'>): boolean {
  return canTransferOut && externalAccounts.every(({ selected }) => selected);
}

/** Whether the role has what it needs: an account, and a limit for each way in which money may leave. */
export function isRoleComplete(choices: AccessChoices, purpose: 'edit' | 'invite'): boolean {
  const { accessLevel, accounts, externalAccounts, dailyLimits } = choices;
  // An invitation may leave out the limit while there is no account at another bank to send money to.
  const canTransferOut = choices.canTransferOut && (purpose === 'edit' || externalAccounts.length > 0);
  const isLimited =
    (!canTransferOut || dailyLimits.ach_push > 0) &&
    (!choices.canSendWires || dailyLimits.wire > 0) &&
    (!choices.canSendAchPayments || dailyLimits.unverified_ach_push > 0);
  return accounts.some(({ selected }) => selected) && (accessLevel === 'Viewer' || isLimited);
}

function listPermissions(choices: AccessChoices, purpose: 'edit' | 'invite'): PermissionGrant[] {
  const { accessLevel, canTransferOut } = choices;
  const operation = accessLevel === 'Collaborator' ? 'write' : 'read';
  const grantTicked = (model: string, options: AccessOption[]): PermissionGrant[] =>
    options.filter(({ selected }) => selected).map(({ id }) => ({ model_str: model, operation, uuid: id }));

  const accounts = grantTicked(MODEL_STR_NAMES.ACCOUNT, choices.accounts);
  if (accessLevel === 'Viewer') {
    return accounts;
  }
  const external = grantTicked(MODEL_STR_NAMES.EXTERNAL_ACCOUNT, choices.externalAccounts);
  const kinds = choices.permissions
    .filter(({ selected }) => selected)
    .map(({ id }): PermissionGrant => ({ model_str: id, operation, uuid: ALL }));
  const canAddExternalAccounts = choices.canAddExternalAccounts && isAddingExternalAccountsOffered(choices);
  return [
    ...accounts,
    ...(purpose === 'edit' ? [...kinds, ...external] : [...external, ...kinds]),
    ...(choices.hasAllAccounts ? [ALL_ACCOUNTS_PERM] : []),
    ...(canTransferOut ? [ACH_TRANSFER_PERM] : []),
    ...(canAddExternalAccounts ? [ADD_EXTERNAL_ACCOUNT_PERM] : []),
    ...(choices.canSendWires ? [WIRE_TRANSACTION_PERM] : []),
    ...(choices.canSendAchPayments ? [ACH_PAYMENTS_PERM] : []),
  ];
}

/**
 * Turns what is ticked into a role. What isn't shown isn't granted: a viewer gets the ticked accounts alone, to read. The
 * bank takes the grants of an invitation in another order than those of a change. Only daily limits can be chosen, so those
 * that somebody has for a week or a month stay.
 */
export function buildRole(choices: AccessChoices, purpose: 'edit' | 'invite', held: RoleLimits = {}): CustomRole {
  const limit = (kind: LimitKind) => ({ ...held[kind], 1: choices.dailyLimits[kind] });
  return {
    permissions: listPermissions(choices, purpose),
    limits: { ach_push: limit('ach_push'), wire: limit('wire'), unverified_ach_push: limit('unverified_ach_push') },
  };
}

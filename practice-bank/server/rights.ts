import type { PermissionGrant } from '@/library';
import type { BankAccount } from '../areas/accounts/ledger.ts';
import type { Member } from '../areas/members/records.ts';
import { createPaymentError } from './refusals.ts';

/** Permissions that move money, with their model names in grants. Their POST requests require an idempotency key. */
const PAYMENTS = {
  'deposit checks': 'integrations.rdc',
  'pay bills': 'integrations.base.Payment',
  'send ACH payments': 'merlow.ACHPayment',
  'send money': 'merlow.IntraInstitutionTransfer',
  'send money to other banks': 'merlow.AchTransfer',
  'send wires': 'merlow.WireTransaction',
};

const RIGHTS = {
  ...PAYMENTS,
  'approve payments': 'merlow.DualApprovalRequest',
  'link accounts': 'merlow.ExternalAccount',
  'manage cards': 'integrations.base.Card',
  'manage payees': 'integrations.base.Payee',
  'manage recipients': 'merlow.Recipient',
  'manage the organization': 'merlow.Organization',
  'open Zelle': 'integrations.Zelle',
  'manage wire recipients': 'merlow.WireTransaction',
  'manage wire templates': 'merlow.WireTransaction',
  'read statements': 'integrations.documents',
};

/** A permission that a business can grant to each of its members. */
export type Right = keyof typeof RIGHTS;

export function movesMoney(right?: Right): boolean {
  return right !== undefined && right in PAYMENTS;
}

/** Older roles have the single permission `merlow.Transaction` instead of these. */
const TRANSACTION_RIGHTS: Right[] = ['manage payees', 'pay bills', 'send money', 'send money to other banks'];

/** True if the first matching grant allows the request, or if the member has no business, and therefore no grants. */
export function isAllowed(grants: PermissionGrant[] | undefined, right: Right, isRead = false): boolean {
  const models = [RIGHTS[right], ...(TRANSACTION_RIGHTS.includes(right) ? ['merlow.Transaction'] : [])];
  const isGranted = (model: string) => {
    const grant = grants?.find(({ model_str, uuid }) => ['*', model].includes(model_str) && uuid === '*');
    return grant !== undefined && (isRead || grant.operation !== 'read');
  };
  return !grants || models.some(isGranted);
}

/** Returns the grant for this account, or else the grant for all accounts. */
export function findAccountGrant(grants: PermissionGrant[], { record: { id, source } }: BankAccount) {
  const model = source === 'institution' ? 'merlow.Account' : 'merlow.ExternalAccount';
  const ofKind = grants.filter(({ model_str }) => ['*', model].includes(model_str));
  return ofKind.find(({ uuid }) => uuid === id) ?? ofKind.find(({ uuid }) => uuid === '*');
}

/** False if a member of a business may only view the account. */
export function mayPayFrom(member: Member | undefined, account: BankAccount): boolean {
  const grants = member?.user.business_permissions;
  return !grants || (findAccountGrant(grants, account)?.operation ?? 'read') !== 'read';
}

export function checkMayPay(member: Member | undefined, account: BankAccount): void {
  if (!mayPayFrom(member, account)) {
    throw createPaymentError('view_only', 'You can view this account, but not pay from it.');
  }
}

/** Returns the member's permissions as feature flags, such as `merlow.Recipient_permission`. */
export function toPermissionMap(grants: PermissionGrant[] | undefined): Record<string, '*'> {
  const held = (Object.keys(RIGHTS) as Right[]).filter((right) => isAllowed(grants, right));
  return Object.fromEntries(held.map((right) => [`${RIGHTS[right]}_permission`, '*']));
}

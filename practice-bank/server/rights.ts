import type { PermissionGrant } from '@/library';

/** What moves money, by the name that grants have for it. A new payment needs an idempotency key. */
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

/** What a business can leave to some of its people. */
export type Right = keyof typeof RIGHTS;

export function movesMoney(right?: Right): boolean {
  return right !== undefined && right in PAYMENTS;
}

/** The first grant about it decides. Only the people of a business have any: everybody else may do what they like. */
export function isAllowed(grants: PermissionGrant[] | undefined, right: Right, isRead = false): boolean {
  const grant = grants?.find(({ model_str, uuid }) => ['*', RIGHTS[right]].includes(model_str) && uuid === '*');
  return !grants || (grant !== undefined && (isRead || grant.operation !== 'read'));
}

/** A right to everything of a kind is told among the features too. */
export function tellRights(grants: PermissionGrant[] | undefined): Record<string, '*'> {
  const held = (Object.keys(RIGHTS) as Right[]).filter((right) => isAllowed(grants, right));
  return Object.fromEntries(held.map((right) => [`${RIGHTS[right]}_permission`, '*']));
}

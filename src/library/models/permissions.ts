/** Wildcard in a permission, for all types of objects, all operations or all objects. */
export const ALL = '*';

export const MODEL_STR_NAMES = {
  ACCOUNT: 'merlow.Account',
  ACH_TRANSFER: 'merlow.AchTransfer',
  CARD: 'integrations.base.Card',
  EXTERNAL_ACCOUNT: 'merlow.ExternalAccount',
  INTRA_INSTITUTION_TRANSFER: 'merlow.IntraInstitutionTransfer',
  MEMBER_FRIEND: 'merlow.MemberFriend',
  PAYEE: 'integrations.base.Payee',
  PAYMENT: 'integrations.base.Payment',
  TRANSACTION: 'merlow.Transaction',
  WIRE_TRANSACTION: 'merlow.WireTransaction',
  DOCUMENTS: 'integrations.documents',
  RDC: 'integrations.rdc',
  DUAL_APPROVAL_REQUEST: 'merlow.DualApprovalRequest',
  ORGANIZATION: 'merlow.Organization',
  ORGANIZATION_USER: 'merlow.OrganizationUser',
  ROLE: 'merlow.Role',
  RECIPIENT: 'merlow.Recipient',
  ACH_PAYMENT: 'merlow.ACHPayment',
  ZELLE: 'integrations.Zelle',
} as const;

export const MODEL_STR = { ...MODEL_STR_NAMES, ALL_MODELS: ALL } as const;

export const ROLE_NAMES = {
  ACCOUNT_HOLDER: 'Account Holder',
  ADMIN: 'Admin',
  COLLABORATOR: 'Collaborator',
  VIEWER: 'Viewer',
} as const;

/** The operation that an access level permits. "Admin" has none, because it uses the existing role of the business. */
export const OPERATION_FOR_ACCESS_LEVEL: Readonly<Record<string, 'read' | 'write' | undefined>> = {
  [ROLE_NAMES.COLLABORATOR]: 'write',
  [ROLE_NAMES.VIEWER]: 'read',
};

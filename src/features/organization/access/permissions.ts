import { ALL, DUAL_APPROVAL_FEATURES, type FeatureQuery, MODEL_STR_NAMES, type PermissionGrant } from '@/library';

/**
 * Labels of the permissions by model, in the order of the form. Approvals are last, because their checkbox can appear
 * later.
 */
export const PERMISSION_DESC_MAP: Readonly<Record<string, string | undefined>> = {
  [MODEL_STR_NAMES.ACH_TRANSFER]: 'Make external transfers',
  [MODEL_STR_NAMES.RDC]: 'Make mobile check deposits',
  [MODEL_STR_NAMES.CARD]: 'Freeze or unfreeze debit/credit cards',
  [MODEL_STR_NAMES.EXTERNAL_ACCOUNT]: 'Add external accounts',
  [MODEL_STR_NAMES.PAYEE]: 'Manage bill pay recipients',
  [MODEL_STR_NAMES.DOCUMENTS]: 'View account statements',
  [MODEL_STR_NAMES.INTRA_INSTITUTION_TRANSFER]: 'Make internal transfers',
  [MODEL_STR_NAMES.WIRE_TRANSACTION]: 'Send wires',
  [MODEL_STR_NAMES.PAYMENT]: 'Pay bills via bill pay',
  [MODEL_STR_NAMES.RECIPIENT]: 'Manage money movement',
  [MODEL_STR_NAMES.ZELLE]: 'Send payments using Zelle',
  [MODEL_STR_NAMES.DUAL_APPROVAL_REQUEST]: 'Approve transactions with dual approvals',
};

/** The feature flag that a permission requires. If several flags are listed, one is enough. */
export const FEATURE_TO_PERMISSION_MAP: Readonly<Record<string, FeatureQuery['or']>> = {
  [MODEL_STR_NAMES.ACH_TRANSFER]: 'ach',
  [MODEL_STR_NAMES.RDC]: 'rdc',
  [MODEL_STR_NAMES.DUAL_APPROVAL_REQUEST]: DUAL_APPROVAL_FEATURES,
  [MODEL_STR_NAMES.CARD]: 'cards',
  [MODEL_STR_NAMES.EXTERNAL_ACCOUNT]: 'ach',
  [MODEL_STR_NAMES.PAYEE]: 'bill_pay',
  [MODEL_STR_NAMES.DOCUMENTS]: 'statements',
  [MODEL_STR_NAMES.INTRA_INSTITUTION_TRANSFER]: 'internal_transfers',
  [MODEL_STR_NAMES.WIRE_TRANSACTION]: 'wires',
  [MODEL_STR_NAMES.PAYMENT]: 'bill_pay',
  [MODEL_STR_NAMES.RECIPIENT]: 'ach_payments',
  [MODEL_STR_NAMES.ZELLE]: 'zelle',
};

export const createWriteGrant = (model_str: string): PermissionGrant => ({ model_str, operation: 'write', uuid: ALL });

/** Access to all accounts, including those that the organisation opens later. */
export const ALL_ACCOUNTS_PERM: PermissionGrant = { model_str: MODEL_STR_NAMES.ACCOUNT, operation: ALL, uuid: ALL };
export const ACH_TRANSFER_PERM = createWriteGrant(MODEL_STR_NAMES.ACH_TRANSFER);
export const ADD_EXTERNAL_ACCOUNT_PERM = createWriteGrant(MODEL_STR_NAMES.EXTERNAL_ACCOUNT);
export const WIRE_TRANSACTION_PERM = createWriteGrant(MODEL_STR_NAMES.WIRE_TRANSACTION);
export const ACH_PAYMENTS_PERM = createWriteGrant(MODEL_STR_NAMES.ACH_PAYMENT);

/** The bank can't restrict these permissions to individual accounts. */
export const FOR_ALL_ACCOUNTS = [createWriteGrant(MODEL_STR_NAMES.CARD), createWriteGrant(MODEL_STR_NAMES.DOCUMENTS)];

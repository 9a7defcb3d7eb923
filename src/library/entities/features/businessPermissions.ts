import { ALL, MODEL_STR_NAMES } from '../../models/permissions';
import { businessPermissions, isBusinessUser } from '../user/selectors';
import type { PermissionGrant } from '../user/user';

const createWriteGrant = (model: string): PermissionGrant => ({ model_str: model, operation: 'write', uuid: ALL });

export const PERMISSION = {
  BUSINESS: {
    WRITE: {
      DUAL_APPROVAL_REQUEST: createWriteGrant(MODEL_STR_NAMES.DUAL_APPROVAL_REQUEST),
      TRANSACTION: createWriteGrant(MODEL_STR_NAMES.TRANSACTION),
      INTRA_INSTITUTION_TRANSFER: createWriteGrant(MODEL_STR_NAMES.INTRA_INSTITUTION_TRANSFER),
      ACH_TRANSFER: createWriteGrant(MODEL_STR_NAMES.ACH_TRANSFER),
      PAYMENT: createWriteGrant(MODEL_STR_NAMES.PAYMENT),
      PAYEE: createWriteGrant(MODEL_STR_NAMES.PAYEE),
      ORGANIZATION: createWriteGrant(MODEL_STR_NAMES.ORGANIZATION),
      WIRE_TRANSACTION: createWriteGrant(MODEL_STR_NAMES.WIRE_TRANSACTION),
      RECIPIENT: createWriteGrant(MODEL_STR_NAMES.RECIPIENT),
    },
  },
  /** Permissions that the server sends as features: the feature's name, and the value that grants the permission. */
  BUSINESS_FEATURES: {
    ADD_EXTERNAL_ACCOUNT: ['merlow.ExternalAccount_permission', ALL],
  },
} as const;

const ALLOWED_BY: Record<string, readonly string[] | undefined> = { write: ['write', 'read'], read: ['read'] };

/** Only the first grant for the model and object counts, even if a later one allows more. */
export function hasPermission(grants: readonly PermissionGrant[], asked: PermissionGrant): boolean {
  const grant = grants.find(
    ({ model_str, uuid }) => [asked.model_str, ALL].includes(model_str) && [asked.uuid, ALL].includes(uuid),
  );
  return grant?.operation === ALL || Boolean(grant && ALLOWED_BY[grant.operation]?.includes(asked.operation));
}

type StateWithUser = Parameters<typeof businessPermissions>[0];

/** True for all consumers, because only business users have restricted permissions. */
export function hasBusinessPermission(state: StateWithUser, asked: PermissionGrant): boolean {
  return !isBusinessUser(state) || hasPermission(businessPermissions(state), asked);
}

/** Features that require a second user to approve wires or ACH payments. */
export const DUAL_APPROVAL_FEATURES = ['dual_approval', 'ach_dual_approvals'] as const;

export function hasDualApprovalPermission(state: StateWithUser): boolean {
  return hasBusinessPermission(state, PERMISSION.BUSINESS.WRITE.DUAL_APPROVAL_REQUEST);
}

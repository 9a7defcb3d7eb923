/*
 * Builds the list of additional permissions that can be offered for a collaborator. The models
 * come from the permissions in the organisation's "Collaborator" role; those that pass `isOffered`
 * get a translated label, and a row for payment recipients may go on top. The hook keeps no state
 * of its own: the list is derived on each render from the store, the enabled features and the two
 * arguments.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { MODEL_STR_NAMES, useFeature, useInstitution, useIsBusinessUser } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg, selectOrganization } from '@/store/slices/organization';
import type { AccessOption } from './accountOptions';
import { FOR_ALL_ACCOUNTS } from './changeRights';
import { FEATURE_TO_PERMISSION_MAP } from './permissions';
import { selectRoleByName } from './roles';
import { useTranslatedPermission } from './useTranslatedPermission';

const { ACCOUNT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION, ACH_PAYMENT, RECIPIENT } = MODEL_STR_NAMES;
const { PAYEE, PAYMENT, DUAL_APPROVAL_REQUEST } = MODEL_STR_NAMES;

/** The form has rows of their own for these. */
const WITH_OWN_ROW: string[] = [ACCOUNT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION, ACH_PAYMENT, RECIPIENT];
const BILL_PAY: string[] = [PAYEE, PAYMENT];

/** What a collaborator can be allowed beside moving money to other banks, by the kind of object. */
export function usePermissionOptions(hasAllAccounts: boolean, isNew: boolean): Omit<AccessOption, 'selected'>[] {
  const { t } = useL10n();
  const describePermission = useTranslatedPermission();
  const { featureEnabled, isMobileEnabled } = useFeature();
  const isBusinessUser = useIsBusinessUser();
  const hasOtherBillPay = useInstitution()?.business_account_holder_uses_consumer_bill_pay === true;
  const orgId = useSelector(selectCurrentOrg);
  const organization = useSelector(selectOrganization(orgId));
  const template = useSelector((state: RootState) => selectRoleByName(state, 'Collaborator', orgId));

  // All conditions must hold for a model. One without an entry in `FEATURE_TO_PERMISSION_MAP`
  // depends on no feature. While the organisation isn't in the store, its approval setting counts
  // as off, so a new user isn't offered `DUAL_APPROVAL_REQUEST`.
  const isOffered = (model: string) => {
    const feature = FEATURE_TO_PERMISSION_MAP[model];
    return (
      !WITH_OWN_ROW.includes(model) &&
      !(hasOtherBillPay && BILL_PAY.includes(model)) &&
      (hasAllAccounts || !FOR_ALL_ACCOUNTS.includes(model)) &&
      (feature === undefined || featureEnabled(feature)) &&
      // Whoever has the right already keeps it, even while nothing needs a second person.
      (model !== DUAL_APPROVAL_REQUEST || !isNew || organization?.requiresSomeDualApprovals === true)
    );
  };
  const models = new Set(template?.permissions?.map(({ model_str }) => model_str));
  // The set yields a model once, even if the role has several permissions for it, in order of
  // first appearance. Models without a description are dropped, and without a template the list is
  // empty.
  const options = [...models].filter(isOffered).flatMap((model) => {
    const label = describePermission(model);
    return label ? [{ id: model, label }] : [];
  });
  const canManageRecipients =
    isBusinessUser && featureEnabled('ach_payments') && isMobileEnabled('mobile_ach_payments');
  const recipients = t('ach-payments-access-manager-manage-payment-recipients', 'Manage payment recipients');
  // `isOffered` rejects `RECIPIENT` because it is in `WITH_OWN_ROW`, so this row can't appear
  // twice.
  return canManageRecipients ? [{ id: RECIPIENT, label: recipients }, ...options] : options;
}

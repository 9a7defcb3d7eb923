import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { MODEL_STR_NAMES, useFeature, useInstitution, useIsBusinessUser } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg, selectOrganization } from '@/store/slices/organization';
import { createWriteGrant, FEATURE_TO_PERMISSION_MAP, FOR_ALL_ACCOUNTS, PERMISSION_DESC_MAP } from './permissions';
import { selectRoleByName } from './roles';
import type { Grants } from './useGrantCheckboxes';
import { useTranslatedPermission } from './useTranslatedPermission';

const { ACCOUNT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION, ACH_PAYMENT, RECIPIENT } = MODEL_STR_NAMES;
const { PAYEE, PAYMENT, DUAL_APPROVAL_REQUEST } = MODEL_STR_NAMES;

/** The form renders these permissions in separate rows. */
const WITH_OWN_ROW: string[] = [ACCOUNT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION, ACH_PAYMENT, RECIPIENT];
const BILL_PAY: string[] = [PAYEE, PAYMENT];

/** Returns a function that adds "Manage payment recipients" to the top of the list, if the institution supports it. */
function useModifyPermissionOptions() {
  const { t } = useL10n();
  const { featureEnabled, isMobileEnabled } = useFeature();
  const isOffered = useIsBusinessUser() && featureEnabled('ach_payments') && isMobileEnabled('mobile_ach_payments');
  const label = t('ach-payments-access-manager-manage-payment-recipients', 'Manage payment recipients');
  return (options: { id: string; label?: string }[]) => (isOffered ? [{ id: RECIPIENT, label }, ...options] : options);
}

/** Returns the checkboxes for the permissions that the organisation's "Collaborator" role contains. */
export function usePermissionAccessContainer(grants: Grants, hasAllAccounts: boolean, isNew: boolean) {
  const describePermission = useTranslatedPermission();
  const modifyOptions = useModifyPermissionOptions();
  const { featureEnabled } = useFeature();
  const hasOtherBillPay = useInstitution()?.business_account_holder_uses_consumer_bill_pay === true;
  const orgId = useSelector(selectCurrentOrg);
  const organization = useSelector(selectOrganization(orgId));
  const template = useSelector((state: RootState) => selectRoleByName(state, 'Collaborator', orgId));
  const models = new Set(template?.permissions?.map(({ model_str }) => model_str));

  const isOffered = (model: string) => {
    const feature = FEATURE_TO_PERMISSION_MAP[model];
    return (
      models.has(model) &&
      !WITH_OWN_ROW.includes(model) &&
      !(hasOtherBillPay && BILL_PAY.includes(model)) &&
      (hasAllAccounts || !FOR_ALL_ACCOUNTS.some(({ model_str }) => model_str === model)) &&
      featureEnabled({ or: feature }) &&
      // Existing users can keep this permission, even if no payments require approval.
      (model !== DUAL_APPROVAL_REQUEST || !isNew || organization?.requiresSomeDualApprovals === true)
    );
  };
  const options = modifyOptions(
    Object.keys(PERMISSION_DESC_MAP)
      .filter(isOffered)
      .map((id) => ({ id, label: describePermission(id) })),
  );
  return {
    /**
     * False until the organisation's roles have loaded. Saving before that would remove permissions that aren't
     * displayed yet.
     */
    isKnown: template !== null,
    boxes: options.map(({ id }) => createWriteGrant(id)),
    permissionOptions: options.map(({ id, label }) => grants.describe(createWriteGrant(id), label)),
    onPermissionChange: (model: string) => grants.toggle(createWriteGrant(model)),
    /** True for each type of payment that has its own row in the form. */
    rows: {
      ach_push: featureEnabled('ach') && models.has(ACH_TRANSFER),
      wire: featureEnabled('wires') && models.has(WIRE_TRANSACTION),
      unverified_ach_push: featureEnabled('ach_payments'),
    },
  };
}

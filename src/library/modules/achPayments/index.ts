export { useOrganizationHasMultipleApprovalUsers, useShowUserNeedsApprovalAlert } from './approvalUsers';
export { bootstrap } from './bootstrap';
export {
  ACHPaymentForm,
  type ACHPaymentFormValues,
  MAX_DESCRIPTION_LENGTH,
  MAX_ENTRY_DESC_LENGTH,
  MAX_MEMO_LENGTH,
} from './form';
export {
  calculateTotalPayments,
  findFirstPaymentDay,
  getIsOneTimePaymentForToday,
  getScheduledOneTimeDate,
  getStartDate,
} from './schedule';
export { getFluentIdForSECCode, useSECCodes } from './secCodes';
export { useAdditionalDetails, useIsACHSchedulingEnabled, usePaymentDetails } from './steps';
export { useCreateACHPayment } from './useCreateACHPayment';
export { useManageRecipientPermission } from './useManageRecipientPermission';
export { useVerifyAccountUnchanged } from './useVerifyAccountUnchanged';

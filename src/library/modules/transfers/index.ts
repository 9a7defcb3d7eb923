export {
  initialValues,
  TransferForm,
  type TransferFundsApiFields,
  type TransferFundsFormValues,
  transformTransferFundsFormFieldsToApiFields,
  validationSchema,
} from './form';
export {
  bootstrap,
  useBasicBalanceLimitCheck,
  useCalculateInstantTransferFee,
  useFedNowPayment,
  useIsExternalTransfer,
  useIsInstantEligible,
  useIsInstantTransfer,
  useIsScheduledTransfer,
  useReceiptReady,
  useSelectedDestinationAccount,
  useSelectedSourceAccount,
  useSubmittedTransferId,
  useSubmittedTransferState,
  useTransferFees,
  useTransfersPermission,
} from './hooks';
export { MAY_BE_POSTED, readPaymentFailure } from './paymentFailures';
export {
  useCheckDestinationInstantEligibility,
  useGetDownstreamInstantPayment,
  useGetInstantTransferFees,
} from './requests';
export { usePaymentRequest } from './usePaymentRequest';
export { type SubmitResult, useSubmitTransfer } from './useSubmitTransfer';

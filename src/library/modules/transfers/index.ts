export { beginPayment } from './beginPayment';
export {
  findEarliestDay,
  findPossibleDay,
  initialValues,
  isFirstPossibleDay,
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
export { nameTransfer } from './nameTransfer';
export {
  describeNoRoom,
  describeUnknown,
  type PaymentEnding,
  type PaymentFailure,
  type PaymentTexts,
  readPaymentFailure,
} from './paymentEndings';
export {
  useCheckDestinationInstantEligibility,
  useGetDownstreamInstantPayment,
  useGetInstantTransferFees,
} from './requests';
export { usePaymentRequest } from './usePaymentRequest';
export { type SubmitResult, useSubmitTransfer } from './useSubmitTransfer';
export { useTellUntoldPayments } from './useTellUntoldPayments';

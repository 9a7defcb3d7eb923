export { beginPayment } from './beginPayment';
export { endDoubtOfPlan, findDoubts, readReceiver } from './doubts';
export {
  findEarliestDay,
  findPossibleDay,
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
  useInstantLimitCheck,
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
export {
  describeNoRoom,
  describeUnknown,
  NOTICE_KINDS,
  type PaymentEnding,
  type PaymentFailure,
  type PaymentTexts,
  readPaymentFailure,
} from './paymentEndings';
export { type AskAboutPayment, type PaymentQuestion, PaymentQuestionContext } from './paymentQuestion';
export {
  useCheckDestinationInstantEligibility,
  useGetDownstreamInstantPayment,
  useGetInstantTransferFees,
} from './requests';
export { usePaymentRequest } from './usePaymentRequest';
export { type SubmitResult, useSubmitTransfer } from './useSubmitTransfer';
export { useTellUntoldPayments } from './useTellUntoldPayments';

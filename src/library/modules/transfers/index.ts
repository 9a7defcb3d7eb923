export { addPaymentToJournal } from './addPaymentToJournal';
export { clearPossibleDuplicatesOf, findPossibleDuplicates, getReceiverId } from './doubts';
export {
  getEarliestStartDay,
  initialValues,
  replacePastDate,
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
  useIsWithinInstantLimit,
  useReceiptReady,
  useSelectedDestinationAccount,
  useSelectedSourceAccount,
  useSubmittedTransferId,
  useSubmittedTransferState,
  useTransferFees,
  useTransfersPermission,
} from './hooks';
export {
  getStorageFullText,
  getUnknownOutcomeText,
  type PaymentFailure,
  type PaymentResult,
  type PaymentTexts,
  parsePaymentFailure,
  TOAST_KINDS,
} from './paymentEndings';
export { type AskAboutDuplicate, DuplicatePaymentPromptContext, type DuplicateQuestion } from './paymentQuestion';
export {
  useCheckDestinationInstantEligibility,
  useGetDownstreamInstantPayment,
  useGetInstantTransferFees,
} from './requests';
export { useNotifyOfPaymentOutcomes } from './useNotifyOfPaymentOutcomes';
export { usePaymentRequest } from './usePaymentRequest';
export { type SubmitResult, useSubmitTransfer } from './useSubmitTransfer';

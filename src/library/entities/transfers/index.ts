export { actions as paymentJournalActions } from './paymentJournal';
export {
  actions,
  type FedNowPaymentRecord,
  type InstantFeeRecord,
  initialState,
  slice,
  type TransferSubmitReply,
} from './slice';
export {
  FedNowPaymentSuccessStates,
  isRejectedPayment,
  type TransferOutcome,
  toTransferOutcome,
} from './transferState';

export { actions as paymentJournalActions } from './paymentJournal';
export {
  actions,
  type FedNowPaymentRecord,
  type InstantFeeRecord,
  initialState,
  slice,
  type TransferSubmitReply,
} from './slice';
export { FedNowPaymentSuccessStates, readTransferState, type TransferOutcome } from './transferState';

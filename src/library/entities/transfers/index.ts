export { actions as paymentJournalActions } from './paymentJournal';
export {
  actions,
  type FedNowPaymentRecord,
  FedNowPaymentSuccessStates,
  type InstantFeeRecord,
  initialState,
  slice,
  type TransferSubmitReply,
} from './slice';

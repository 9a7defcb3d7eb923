export {
  actions,
  type FedNowPaymentRecord,
  FedNowPaymentSuccessStates,
  type InstantFeeRecord,
  initialState,
  slice,
  type TransferSubmitReply,
} from './slice';
export { actions as unansweredPaymentsActions } from './unansweredPayments';

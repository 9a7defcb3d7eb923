export {
  actions,
  type FedNowPaymentRecord,
  FedNowPaymentSuccessStates,
  type InstantFeeRecord,
  initialState,
  slice,
  type TransferSubmitReply,
} from './slice';

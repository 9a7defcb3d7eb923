export { useFetchRecipients } from './hooks';
export {
  actions,
  hasNoPaymentDetails,
  isAchRecipient,
  isWireRecipient,
  type RecipientRecord,
  reducer,
  selectOneRecipient,
} from './slice';

export { transformACHApiFieldsToFormFields } from './formFields';
export { useACHDestinationForm, useRecipientProfileForm, useWireDestinationForm } from './formHooks';
export { ACCOUNT_TYPE_OPTIONS, ACHDestinationForm, RecipientProfileForm, WireDestinationForm } from './forms';
export {
  RECIPIENTS,
  useDeleteRecipient,
  useFetchRecipients,
  useFetchUncachedRecipients,
  useRecipient,
  useRecipients,
} from './hooks';
export { ACHPaymentRecipientForm, useSelectedRecipient } from './paymentRecipientForm';
export { selectOneRecipient, selectSortedRecipients } from './selectors';
export {
  actions,
  hasNoPaymentDetails,
  isAchRecipient,
  isWireRecipient,
  type RecipientRecord,
  reducer,
} from './slice';

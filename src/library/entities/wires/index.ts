export { API } from './api';
export { BUSINESS_DEFINITIONS, DEFAULT_DEFINITIONS } from './definitions';
export { formatMemos } from './formatMemos';
export {
  useAddWireRecipientRequest,
  useDeleteWireRecipient,
  useFetchRecentWires,
  useFetchWireRecipients,
  useOneWireRecipient,
} from './hooks';
export type { WireFormValues } from './newWire';
export {
  selectAreRecentWiresLoaded,
  selectAreWireRecipientsLoaded,
  selectOneWireRecipient,
  selectRecentWires,
  selectWire,
  selectWireRecipients,
  sortWires,
} from './selectors';
export { reducer, wiresActions as actions } from './slice';
export { WireRecipient } from './WireRecipient';
export type { NewWireRecipient, WireRecipientRecord, WireRecord } from './wire';

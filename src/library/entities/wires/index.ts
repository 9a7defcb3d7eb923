export { useFetchRecentWires, useFetchWireRecipients } from './hooks';
export { selectRecentWires, sortWires } from './selectors';
export { reducer, wiresActions as actions } from './slice';
export type { WireRecipientRecord, WireRecord } from './wire';

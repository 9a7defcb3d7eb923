export { formatMemos } from './formatMemos';
export { useFetchRecentWires, useFetchWireRecipients } from './hooks';
export { selectRecentWires, selectWire, sortWires } from './selectors';
export { reducer, wiresActions as actions } from './slice';
export type { WireRecipientRecord, WireRecord } from './wire';

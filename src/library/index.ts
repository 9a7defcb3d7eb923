// Every line names a folder, whose index.ts lists what it offers. Those lists hold nothing else, since all of them are read
// when the application starts.
export { createBootstrap } from './bootstraps/createBootstrap';
export * as entities from './entities';
export * from './entities/accounts';
export * from './entities/achPayments';
export { DEFAULT_STATE } from './entities/defaultState';
export {
  type ApprovalDecision,
  actions as dualApprovalsActions,
  type DualApproval,
  type DualApprovalStatus,
} from './entities/dualApprovals';
export * from './entities/features';
export * from './entities/institution';
export * as limits from './entities/limits';
export { addRecentChange, applyRecentChanges, type RecentChanges, type TimedAction } from './entities/recentChanges';
export {
  hasNoPaymentDetails,
  isAchRecipient,
  isWireRecipient,
} from './entities/recipients';
export { mapById, removeRecords, storeRecords } from './entities/recordsById';
export { type LibraryState, reducers, setupStore } from './entities/store';
export type { TransferOutcome } from './entities/transfers';
export * from './entities/user';
export { actions as wiresActions, type WireRecipientRecord, type WireRecord } from './entities/wires';
export * from './forms';
export * from './http';
export * from './memo';
export * from './models';
export * as modules from './modules';
export * from './modules';
export * from './modules/promotions';
export * from './provider';
export * from './requests';
export * from './utils';

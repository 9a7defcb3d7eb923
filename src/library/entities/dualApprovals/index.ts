export { dualApprovalRequired as selectIsDualApprovalRequired } from '../user/selectors';
export { API, type ApprovalDecision } from './api';
export {
  type ApprovalRequestRecord,
  canBeDecidedBy,
  type DualApproval,
  type DualApprovalStatus,
  STATUS_TYPE_FROM_STATE,
} from './approvalRequest';
export { useFetchSettledDualApprovals, useFetchUnsettledDualApprovals } from './hooks';
export * from './selectors';
export { type ApprovalRequestsReply, dualApprovalsActions as actions, reducers } from './slice';

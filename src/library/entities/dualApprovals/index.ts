export type { ApprovalRequestRecord, DualApproval, DualApprovalStatus } from './approvalRequest';
export { useFetchSettledDualApprovals, useFetchUnsettledDualApprovals } from './hooks';
export { dualApprovalsActions as actions } from './slice';

export { useOrganizationHasMultipleApprovalUsers, useShowUserNeedsApprovalAlert } from './approvalUsers';

import { useSelector } from 'react-redux';
import { type DualApproval, entities, hasDualApprovalPermission } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectUser } from '@/store/slices/session';

/** Returns whether the member submitted the payment themselves, and whether they may decide on it. */
export function useDecisionRights(approval?: DualApproval) {
  const userId = useSelector((state: RootState) => selectUser(state)?.id);
  const mayApprove = useSelector((state: RootState) => hasDualApprovalPermission(state));
  const isOwnRequest = approval?.requester?.id === userId;
  const isOpen = approval !== undefined && entities.dualApprovals.canBeDecidedBy(userId, approval);
  return { isOwnRequest, canDecide: isOpen && mayApprove };
}

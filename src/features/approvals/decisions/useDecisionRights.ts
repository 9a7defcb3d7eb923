import { useSelector } from 'react-redux';
import { type DualApproval, hasDualApprovalPermission } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectUser } from '@/store/slices/session';

/**
 * Nobody decides on what they have asked for themselves, nor on what has waited for too long, and some people of a business
 * may only look.
 */
export function useDecisionRights(approval?: DualApproval) {
  const userId = useSelector((state: RootState) => selectUser(state)?.id);
  const mayApprove = useSelector((state: RootState) => hasDualApprovalPermission(state));
  const isOwnRequest = approval?.requester?.id === userId;
  const isOpen = approval !== undefined && approval.status !== 'expired';
  return { isOwnRequest, canDecide: isOpen && !isOwnRequest && mayApprove };
}

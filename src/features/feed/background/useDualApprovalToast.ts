import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { hasDualApprovalPermission, selectFeatureEnabled } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectUser } from '@/store/slices/session';

function listPendingApprovals({ dualApprovals }: RootState) {
  return Object.values(dualApprovals.byId).filter(({ responder }) => !responder);
}

/** Nobody approves what they have asked for themselves. */
function countApprovalsToGive(state: RootState): number {
  if (!selectFeatureEnabled(state, 'dual_approval') || !hasDualApprovalPermission(state)) {
    return 0;
  }
  const userId = selectUser(state)?.id;
  return listPendingApprovals(state).filter(
    ({ wire, ach, scheduledACH, requester }) => (wire || ach || scheduledACH) && requester?.id !== userId,
  ).length;
}

/** Reminds a member who approves payments of those that wait: on arrival, and when wires begin to wait. */
export function useDualApprovalToast(): void {
  const store = useStore<RootState>();
  const { throwToast } = useToasts();
  const areWiresWaiting = useSelector((state: RootState) => listPendingApprovals(state).some(({ wire }) => wire));
  const hasArrived = useRef(false);

  useEffect(() => {
    const isDue = areWiresWaiting || !hasArrived.current;
    hasArrived.current = true;
    const count = isDue ? countApprovalsToGive(store.getState()) : 0;
    if (count > 0) {
      throwToast({
        kind: 'info',
        message: `You have ${count} pending approval${count > 1 ? 's' : ''}.`,
        navigationAction: { label: '\nReview now', routeName: 'DualApprovalsScreen' },
      });
    }
  }, [areWiresWaiting, store, throwToast]);
}

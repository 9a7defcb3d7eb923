/*
 * Combines feature flags, the member's permission and the rights on each request into one
 * selector. The flags come from hooks, whereas the state is passed in at call time.
 */
import {
  DUAL_APPROVAL_FEATURES,
  type DualApproval,
  entities,
  hasDualApprovalPermission,
  type LibraryState,
  selectUser,
  useFeature,
} from '@/library';

const { canBeDecidedBy, selectAllPendingDualApprovalsWireOrACHOrScheduled, selectPendingDualApprovalsWires } =
  entities.dualApprovals;

/** Returns a selector of the pending requests that the member may approve or reject in the application. */
export function useSelectDecidableApprovals() {
  const { featureEnabled, isMobileEnabled } = useFeature();
  const isOffered = featureEnabled({ or: DUAL_APPROVAL_FEATURES });
  const selectPending = isMobileEnabled('mobile_ach_dual_approvals')
    ? selectAllPendingDualApprovalsWireOrACHOrScheduled
    : selectPendingDualApprovalsWires;
  // Taking the state as an argument lets `useNewApprovalToast` ask about a state that isn't in the
  // store. Each call returns a new array, so compare its contents and not its identity.
  return (state: LibraryState): DualApproval[] =>
    isOffered && hasDualApprovalPermission(state)
      ? selectPending(state).filter((approval) => canBeDecidedBy(selectUser(state)?.id, approval))
      : [];
}

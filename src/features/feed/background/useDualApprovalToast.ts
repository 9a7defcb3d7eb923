import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { entities, hasDualApprovalPermission, selectFeatureEnabled, useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectUser } from '@/store/slices/session';

const TOAST_ID = 'pending-approvals';

function listPendingApprovals({ dualApprovals }: RootState) {
  return Object.values(dualApprovals.byId).filter(({ responder }) => !responder);
}

function countApprovalsToGive(state: RootState): number {
  if (!selectFeatureEnabled(state, 'dual_approval') || !hasDualApprovalPermission(state)) {
    return 0;
  }
  const userId = selectUser(state)?.id;
  return listPendingApprovals(state).filter(
    (approval) =>
      (approval.wire || approval.ach || approval.scheduledACH) &&
      entities.dualApprovals.canBeDecidedBy(userId, approval),
  ).length;
}

/**
 * Reminds a member who approves payments of those that wait: on arrival, and when wires begin to wait. Whoever has gone on
 * is reminded when they are back, so that the notice covers nothing that they are busy with.
 */
export function useDualApprovalToast(): void {
  const { t } = useL10n();
  const store = useStore<RootState>();
  const { throwToast, closeToast } = useToasts();
  const areWiresWaiting = useSelector((state: RootState) => listPendingApprovals(state).some(({ wire }) => wire));
  const wereWiresWaiting = useRef<boolean>(undefined);

  // A change of language is no reason to remind them again.
  const remind = useReferenceTo((count: number) =>
    throwToast({
      kind: 'info',
      uniqueId: TOAST_ID,
      message: t('feed-approvals-toast-pending', `You have ${count} pending approval${count > 1 ? 's' : ''}.`, {
        count,
      }),
      navigationAction: {
        label: `\n${t('feed-approvals-button-review', 'Review now')}`,
        routeName: 'DualApprovalsScreen',
      },
    }),
  );

  // However new it is: it would cover what the member has gone on to.
  useFocusEffect(useCallback(() => () => closeToast(TOAST_ID), [closeToast]));

  useFocusEffect(
    useCallback(() => {
      if (wereWiresWaiting.current === areWiresWaiting) {
        return;
      }
      const isDue = areWiresWaiting || wereWiresWaiting.current === undefined;
      wereWiresWaiting.current = areWiresWaiting;
      const count = isDue ? countApprovalsToGive(store.getState()) : 0;
      if (count > 0) {
        remind.current(count);
      }
    }, [areWiresWaiting, store, remind]),
  );
}

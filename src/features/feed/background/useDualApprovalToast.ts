import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import {
  DUAL_APPROVAL_FEATURES,
  entities,
  hasDualApprovalPermission,
  selectUser,
  useFeature,
  useReferenceTo,
} from '@/library';
import type { RootState } from '@/store/reducers';

const TOAST_ID = 'pending-approvals';

/** Returns the number of payments that this member can approve or reject. */
function usePendingCount(): number {
  const isOffered = useFeature().featureEnabled({ or: DUAL_APPROVAL_FEATURES });
  return useSelector((state: RootState) => {
    const pending = entities.dualApprovals.selectAllPendingDualApprovalsWireOrACHOrScheduled(state);
    const userId = selectUser(state)?.id;
    return isOffered && hasDualApprovalPermission(state)
      ? pending.filter((approval) => entities.dualApprovals.canBeDecidedBy(userId, approval)).length
      : 0;
  });
}

/**
 * Shows a toast whenever the number of pending approvals has grown and the feed is focused. Approvals from the
 * persisted state are ignored until the bank has responded.
 */
export function useDualApprovalToast(hasAnswered: boolean): void {
  const { t } = useL10n();
  const { throwToast, closeToast } = useToasts();
  const count = usePendingCount();
  const countBefore = useRef(0);

  // A ref, so that a language change doesn't show the toast again.
  const remind = useReferenceTo(() =>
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

  // Closes the toast on blur, because it would cover the next screen.
  useFocusEffect(useCallback(() => () => closeToast(TOAST_ID), [closeToast]));

  useFocusEffect(
    useCallback(() => {
      if (hasAnswered) {
        if (count > countBefore.current) {
          remind.current();
        }
        countBefore.current = count;
      }
    }, [hasAnswered, count, remind]),
  );
}

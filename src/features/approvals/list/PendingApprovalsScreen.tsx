/*
 * Connects three things for the pending tab: the approvals in the store, the toast about new
 * requests, and the guard against accidental second taps. When the member taps "Show", the toast
 * hook hands over the new ids, and `ApprovalList` scrolls to the first of them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { useSlowTapGuard } from '@/ui/taps/doubleTap';
import { useNewApprovalToast } from '../useNewApprovalToast';
import { ApprovalList } from './ApprovalList';
import { DualApprovalCard } from './DualApprovalCard';

const { selectAllPendingDualApprovalsWireOrACHOrScheduled, useFetchUnsettledDualApprovals } = entities.dualApprovals;

export function PendingApprovalsScreen() {
  const { t } = useL10n();
  // Replaced as a whole and never changed in place, because `useScrollToNew` compares the arrays
  // by identity to tell whether it has already scrolled for them.
  const [newIds, setNewIds] = useState<readonly string[]>([]);
  useNewApprovalToast(setNewIds);
  const approvals = useSelector((state: RootState) => selectAllPendingDualApprovalsWireOrACHOrScheduled(state));
  // All cards share one tap guard. A guard in each card would ignore taps after scrolling has mounted the card.
  const decide = useSlowTapGuard((sendDecision: () => void) => sendDecision(), approvals.length);
  return (
    <ApprovalList
      approvals={approvals}
      newIds={newIds}
      request={useFetchUnsettledDualApprovals()}
      renderApproval={(approval) => <DualApprovalCard da={approval} decide={decide} />}
      separator={Spacer}
      none={t('dual-approvals-label-none-pending', 'No approvals pending.')}
    />
  );
}

/**
 * Declared outside the screen so that its identity stays the same. A component created during
 * render would be mounted anew each time.
 */
function Spacer() {
  return <View style={styles.space} />;
}

const styles = StyleSheet.create({ space: { height: 16 } });

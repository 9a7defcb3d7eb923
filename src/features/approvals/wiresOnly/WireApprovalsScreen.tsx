import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { COLUMN, PAGE } from '@/ui/screens/page';
import { ScreenHead } from '@/ui/screens/ScreenHead';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { usePendingTitle } from '../usePendingTitle';
import { AnsweredRequests } from './AnsweredRequests';
import { DualApprovalList } from './DualApprovalList';

const {
  selectPendingDualApprovalsWires,
  selectWireDualApprovalsByStatus,
  useFetchSettledDualApprovals,
  useFetchUnsettledDualApprovals,
} = entities.dualApprovals;

/** For institutions where nothing but wires needs a second person. */
export function WireApprovalsScreen() {
  const { t } = useL10n();
  const { send: fetchPending } = useFetchUnsettledDualApprovals();
  const { send: fetchAnswered } = useFetchSettledDualApprovals();
  useFocusEffect(
    useCallback(() => {
      fetchPending();
      fetchAnswered();
    }, [fetchPending, fetchAnswered]),
  );
  const pending = useSelector((state: RootState) => selectPendingDualApprovalsWires(state));
  const count = pending.length;
  const approved = useSelector((state: RootState) => selectWireDualApprovalsByStatus(state, 'approved'));
  const rejected = useSelector((state: RootState) => selectWireDualApprovalsByStatus(state, 'rejected'));
  const hasHistory = approved.length + rejected.length > 0;
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <ScreenHead
        title={t('dual-approvals-title-wires', 'Dual approvals')}
        testID="dual-approvals-title"
        style={PAGE}
      />
      <CollapsibleSection title={usePendingTitle(count)} beginCollapsed={count === 0}>
        {count > 0 ? (
          <DualApprovalList dualApprovals={pending} />
        ) : (
          <TextComponent p1 dark>
            {t('dual-approvals-label-none-pending', 'No approvals pending.')}
          </TextComponent>
        )}
      </CollapsibleSection>
      <CollapsibleSection title={t('dual-approvals-title-history', 'Approval history')} beginCollapsed={!hasHistory}>
        {hasHistory ? (
          <AnsweredRequests approved={approved} rejected={rejected} />
        ) : (
          <TextComponent p1 dark>
            {t('dual-approvals-label-no-history', 'No approval history.')}
          </TextComponent>
        )}
      </CollapsibleSection>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, paddingBottom: 24 },
});

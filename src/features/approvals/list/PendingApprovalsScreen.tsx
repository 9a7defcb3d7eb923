import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { KeptClear } from '@/ui/toasts/KeptClear';
import { ApprovalList } from './ApprovalList';
import { DualApprovalCard } from './DualApprovalCard';

const { selectAllPendingDualApprovalsWireOrACHOrScheduled, useFetchUnsettledDualApprovals } = entities.dualApprovals;

export function PendingApprovalsScreen() {
  const { t } = useL10n();
  const approvals = useSelector((state: RootState) => selectAllPendingDualApprovalsWireOrACHOrScheduled(state));
  return (
    <KeptClear exceptFoot style={styles.screen}>
      <ApprovalList
        approvals={approvals}
        request={useFetchUnsettledDualApprovals()}
        renderApproval={(approval) => <DualApprovalCard da={approval} />}
        separator={Space}
        none={t('dual-approvals-label-none-pending', 'No approvals pending.')}
      />
    </KeptClear>
  );
}

function Space() {
  return <View style={styles.space} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 }, space: { height: 16 } });

import { useSelector } from 'react-redux';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ApprovalList } from './ApprovalList';
import { DualApprovalRow } from './DualApprovalRow';

const { selectAllRespondedDualApprovalsWireOrACH, useFetchSettledDualApprovals } = entities.dualApprovals;

export function ApprovalHistory() {
  const approvals = useSelector((state: RootState) => selectAllRespondedDualApprovalsWireOrACH(state));
  return (
    <ApprovalList
      approvals={approvals}
      request={useFetchSettledDualApprovals()}
      renderApproval={(approval) => <DualApprovalRow dualApproval={approval} />}
      separator={ItemSeparator}
      none="No approval history."
    />
  );
}

/*
 * Shows the answered requests by giving `ApprovalList` the approvals from the store, the request
 * that fetches settled ones, and a renderer for the rows. The list sends the request on focus, and
 * new rows arrive through the selector here, not through a callback.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ApprovalList } from './ApprovalList';
import { DualApprovalRow } from './DualApprovalRow';

const { selectAllRespondedDualApprovalsWireOrACH, useFetchSettledDualApprovals } = entities.dualApprovals;

export function ApprovalHistory() {
  const { t } = useL10n();
  const approvals = useSelector((state: RootState) => selectAllRespondedDualApprovalsWireOrACH(state));
  return (
    <ApprovalList
      approvals={approvals}
      request={useFetchSettledDualApprovals()}
      renderApproval={(approval) => <DualApprovalRow dualApproval={approval} />}
      separator={ItemSeparator}
      none={t('dual-approvals-label-no-history', 'No approval history.')}
    />
  );
}

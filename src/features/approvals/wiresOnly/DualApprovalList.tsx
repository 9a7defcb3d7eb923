/*
 * Renders one payment row for each dual approval it gets, and opens the wire's details when a row
 * is tapped. Each row takes only the wire id from its approval and selects the wire itself, so it
 * follows the store.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { type DualApproval, entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { RowList } from '@/ui/lists/RowList';
import { PaymentRow } from '../list/PaymentRow';
import { useWireDetailDrawer } from './useWireDetailDrawer';

export function DualApprovalList({ dualApprovals }: { dualApprovals: readonly DualApproval[] }) {
  return <RowList items={dualApprovals} renderRow={(approval) => <WireDualApprovalRow dualApproval={approval} />} />;
}

function WireDualApprovalRow({ dualApproval: { wire: wireId = '' } }: { dualApproval: DualApproval }) {
  const { t } = useL10n();
  // Without a wire there is nothing to show, so the row stays empty and `drawer` is undefined.
  const wire = useSelector((state: RootState) => entities.wires.selectWire(state, wireId));
  const title = t('account-detail-title-wire-details', 'Wire details');
  const drawer = useWireDetailDrawer({ title, wireId, showActionButtons: true });
  return (
    wire && (
      <PaymentRow
        recipientName={wire.beneficiary_name}
        amount={wire.amount}
        createdAt={wire.created_at}
        onPress={() => drawer?.open()}
      />
    )
  );
}

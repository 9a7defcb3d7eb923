/*
 * Shows a wire from the route's parameters on the shared payment page. A wire carries its
 * recipient's name and account itself, so unlike the ACH screen, this one neither fetches
 * recipients nor remembers an account as known. The approval comes from the store and influences
 * the date text and the rows.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities, formatUtils, type WireRecord } from '@/library';
import type { RootState } from '@/store/reducers';
import type { DrawerScreenProps } from '@/ui/drawers';
import { omitEmptyElements } from './omitEmptyElements';
import { PaymentPage } from './PaymentPage';
import { useWireDetailRows } from './useWireDetailRows';

export function WireDetailScreen({ route, close, emit }: DrawerScreenProps<{ transaction: WireRecord }>) {
  const { t } = useL10n();
  const { transaction: wire } = route.params;
  // Undefined if the store has no approval for this wire, in which case the page shows no buttons.
  const approval = useSelector((state: RootState) => entities.dualApprovals.selectDualApprovalForWire(state, wire.id));
  const { from, type, template, reason, memo, submittedBy, status } = useWireDetailRows(wire, approval);
  // Before the approval request has loaded, the state of the wire shows whether it needs approval.
  const date =
    approval || entities.dualApprovals.STATUS_TYPE_FROM_STATE[wire.state ?? ''] === 'pending'
      ? t('dual-approval-drawer-one-time-payment', 'One-time payment that processes upon approval')
      : formatUtils.longMonthDayYear(wire.created_at);
  // The creation date appears only for a wire that has no approval and whose state doesn't map to
  // "pending". An approval of any status selects the one-time text.
  return (
    <PaymentPage
      kind={t('wire-details-heading', 'Wire')}
      amount={wire.amount}
      recipient={{
        name: wire.beneficiary_name,
        accountNumber: wire.to_account_number,
        routingNumber: wire.to_account_routing_number,
        institutionName: wire.to_account_institution_name,
      }}
      schedule={[{ title: t('header-payment-scheduled-date', 'Scheduled date'), value: date }]}
      delivery={t('wire-details-delivery', 'Wire transfers typically deliver within 24 hours')}
      details={omitEmptyElements([from, type, template, reason, memo, submittedBy, status])}
      approval={approval}
      close={close}
      emit={emit}
    />
  );
}

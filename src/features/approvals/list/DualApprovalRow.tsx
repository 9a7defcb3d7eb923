/*
 * Turns an answered request into a `PaymentRow` that opens the detail drawer. As long as the
 * request's payment isn't in the store, it renders nothing.
 */
import { useL10n } from '@/l10n';
import type { DualApproval } from '@/library';
import { getStatusLabel } from '../details/getStatusLabel';
import { PaymentRow } from './PaymentRow';
import { usePaymentOfApproval } from './usePaymentOfApproval';

/** A payment that has been approved or rejected. */
export function DualApprovalRow({ dualApproval }: { dualApproval: DualApproval }) {
  const { t } = useL10n();
  const { transaction, recipientName, drawer } = usePaymentOfApproval(dualApproval);
  // Only "approved" gets the success colour. Another status, such as "rejected" or "expired", is
  // shown in the error colour.
  const { status } = dualApproval;
  return (
    transaction && (
      <PaymentRow
        recipientName={recipientName}
        amount={transaction.amount}
        createdAt={transaction.created_at}
        status={getStatusLabel(status, t)}
        isApproved={status === 'approved'}
        onPress={() => drawer?.open()}
      />
    )
  );
}

import { useL10n } from '@/l10n';
import type { DualApproval } from '@/library';
import { nameStatus } from '../details/nameStatus';
import { PaymentRow } from './PaymentRow';
import { useApprovedPayment } from './useApprovedPayment';

/** A payment on which somebody has decided. */
export function DualApprovalRow({ dualApproval }: { dualApproval: DualApproval }) {
  const { t } = useL10n();
  const { transaction, recipientName, drawer } = useApprovedPayment(dualApproval);
  const { status } = dualApproval;
  return (
    transaction && (
      <PaymentRow
        recipientName={recipientName}
        amount={transaction.amount}
        createdAt={transaction.created_at}
        status={nameStatus(status, t)}
        isApproved={status === 'approved'}
        onPress={() => drawer?.open()}
      />
    )
  );
}

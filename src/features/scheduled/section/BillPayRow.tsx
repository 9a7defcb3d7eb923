import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import { type BillPayment, selectPayee } from '@/store/slices/billPay';
import { BaseRow } from '@/ui/lists/BaseRow';
import { useTranslatedFrequency } from '@/ui/selectors';
import { readBillPayment } from '../billPay/readBillPayment';

/** A bill that is still to be paid. */
export function BillPayRow({ payment }: { payment: BillPayment }) {
  const { l10n } = useL10n();
  const { navigate } = useNavigate();
  const translateFrequency = useTranslatedFrequency();
  const payee = useSelector((state: RootState) => selectPayee(state, payment.payee_id));
  const { frequency, isRecurring, nextDay } = readBillPayment(payment);
  const payeeName = payee?.getDisplayName();
  const nextPaymentDate = formatUtils.longMonthDayYear(nextDay);
  const next = () =>
    l10n.getString('account-detail-label-next-payment', { nextPaymentDate }, `Next payment: ${nextPaymentDate}`);
  return (
    <BaseRow
      description={
        payeeName === undefined
          ? l10n.getString('account-detail-label-bill-pay-to-deleted', null, 'Bill pay to deleted payee')
          : l10n.getString('account-detail-label-bill-pay-to', { payeeName }, `Bill pay to ${payeeName}`)
      }
      amount={formatUtils.currency(0 - (payment.amount ?? 0))}
      sublines={[{ description: isRecurring ? `${translateFrequency(frequency)} | ${next()}` : nextPaymentDate }]}
      onPress={() => navigate('ScheduledTransferDetail', { paymentId: payment.id })}
    />
  );
}

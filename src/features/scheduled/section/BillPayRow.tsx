/*
 * Renders one bill payment as a list row. The title is looked up by the payee's id, the dates and
 * frequency come from the payment's schedule, and a press opens the detail screen with the
 * payment's id.
 */
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import { getBillPaymentSchedule } from '@/store/selectors/getBillPaymentSchedule';
import type { BillPayment } from '@/store/slices/billPay';
import { BaseRow } from '@/ui/lists/BaseRow';
import { useTranslatedFrequency } from '@/ui/selectors';
import { useBillPaymentTitle } from './useBillPaymentTitle';

export function BillPayRow({ payment }: { payment: BillPayment }) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const translateFrequency = useTranslatedFrequency();
  const name = useBillPaymentTitle(payment.payee_id);
  const { frequency, isRecurring, nextDay } = getBillPaymentSchedule(payment);
  const nextPaymentDate = formatUtils.longMonthDayYear(nextDay);
  // Called only for a recurring payment; a payment made once shows the bare date.
  const next = () => t('account-detail-label-next-payment', `Next payment: ${nextPaymentDate}`, { nextPaymentDate });
  // An amount of 25 is formatted as -25. Subtracting from 0 turns a missing amount into 0, not -0.
  return (
    <BaseRow
      description={name}
      amount={formatUtils.currency(0 - (payment.amount ?? 0))}
      sublines={[{ description: isRecurring ? `${translateFrequency(frequency)} | ${next()}` : nextPaymentDate }]}
      onPress={() => navigate('ScheduledTransferDetail', { paymentId: payment.id })}
    />
  );
}

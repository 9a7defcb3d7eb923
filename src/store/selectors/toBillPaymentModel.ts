import { format } from 'date-fns/format';
import { parseRule, TransferSchedule } from '@/library';
import type { BillPayment } from '../slices/billPay';

/** Bill pay may leave out the day from which a rule counts. It is the day on which the money arrives. */
function getRuleWithStartDate({ recurring_rule: rule, expected_arrival_date: day }: BillPayment): string | undefined {
  if (!rule || !day || rule.includes('DTSTART')) {
    return rule ?? undefined;
  }
  return `DTSTART:${day.replaceAll('-', '')}\n${rule}`;
}

/** How often a bill is paid, and the day of the next payment. One without a readable rule is paid once. */
export function toBillPaymentModel(payment: BillPayment) {
  const recurring_rule = getRuleWithStartDate(payment);
  const { frequency, is_recurring: isRecurring } = TransferSchedule.deserialize({ recurring_rule }, []);
  // Rules know no time zone: their days are those of UTC.
  const next = parseRule(recurring_rule)?.after(new Date(`${format(new Date(), 'yyyy-MM-dd')}T00:00:00Z`), true);
  const nextDay = next?.toISOString().slice(0, 'yyyy-MM-dd'.length) ?? payment.expected_arrival_date;
  return { frequency, isRecurring, nextDay };
}

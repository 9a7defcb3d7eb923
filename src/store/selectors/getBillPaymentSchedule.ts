import { format } from 'date-fns/format';
import { parseRule, TransferSchedule } from '@/library';
import type { BillPayment } from '../slices/billPay';

/** Adds a missing DTSTART to the recurrence rule, which then starts on the arrival date. */
function getRuleWithStartDate({ recurring_rule: rule, expected_arrival_date: day }: BillPayment): string | undefined {
  if (!rule || !day || rule.includes('DTSTART')) {
    return rule ?? undefined;
  }
  return `DTSTART:${day.replaceAll('-', '')}\n${rule}`;
}

/** Returns the frequency and next date of a bill payment. Without a valid recurrence rule, the bill is paid once. */
export function getBillPaymentSchedule(payment: BillPayment) {
  const recurring_rule = getRuleWithStartDate(payment);
  const { frequency, is_recurring: isRecurring } = TransferSchedule.deserialize({ recurring_rule }, []);
  const today = format(new Date(), 'yyyy-MM-dd');
  const { expected_arrival_date: arrivalDay } = payment;
  // The bank can postpone a payment, for example because of a holiday. The rule still contains the original date.
  if (arrivalDay && arrivalDay >= today) {
    return { frequency, isRecurring, nextDay: arrivalDay };
  }
  // Recurrence rules have no time zone, so their dates are in UTC.
  const next = parseRule(recurring_rule)?.after(new Date(`${today}T00:00:00Z`), true);
  return { frequency, isRecurring, nextDay: next?.toISOString().slice(0, 'yyyy-MM-dd'.length) ?? arrivalDay };
}

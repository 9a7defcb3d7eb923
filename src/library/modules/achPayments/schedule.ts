import { format } from 'date-fns/format';
import { FREQUENCIES, generateRecurrenceRuleString, getTotalCountFromRecurrenceString } from '../../utils/recurrence';
import type { ACHPaymentFormValues } from './form';

type Schedule = Pick<ACHPaymentFormValues, 'startDate' | 'recurringRule'>;

const writeDay = (moment: number) => format(moment, 'yyyy-MM-dd');

/**
 * The first day on which the bank can pay: that of its next cutoff, in seconds since 1970. A cutoff that has passed since the
 * application heard of it tells nothing.
 */
export function getStartDate(nextCutoff?: number): string {
  return writeDay(Math.max(Date.now(), (nextCutoff ?? 0) * 1000));
}

/** Whether the payment is made once, and as soon as possible. Every other one is planned. */
export function getIsOneTimePaymentForToday({ startDate, recurringRule }: Schedule, nextCutoff?: number): boolean {
  return !recurringRule.isVisible && startDate <= getStartDate(nextCutoff);
}

/** What `generateRecurrenceRuleString` takes, by name. How a payment would end counts only while it repeats. */
export function formatValuesForRecurrenceString({ startDate, recurringRule }: Schedule) {
  const { isVisible, frequency, ends, untilDate, count } = recurringRule;
  return {
    frequency: isVisible ? frequency : FREQUENCIES.ONCE,
    startDate,
    untilDate: isVisible && ends === 'on' ? untilDate : undefined,
    count: isVisible && ends === 'after' ? count : undefined,
  };
}

/** A planned payment's days, as the bank keeps them. What is made once, and as soon as possible, has none. */
export function writeRule(values: Schedule, nextCutoff?: number): string | undefined {
  if (getIsOneTimePaymentForToday(values, nextCutoff)) {
    return undefined;
  }
  const { frequency, startDate, untilDate, count } = formatValuesForRecurrenceString(values);
  return generateRecurrenceRuleString(frequency, startDate, untilDate, count);
}

/** How many payments are made in all. Nothing for what doesn't repeat, or never ends. */
export function calculateTotalPayments(values: Schedule): number | undefined {
  const { frequency, startDate, untilDate, count } = formatValuesForRecurrenceString(values);
  return untilDate || count ? getTotalCountFromRecurrenceString(frequency, startDate, untilDate, count) : undefined;
}

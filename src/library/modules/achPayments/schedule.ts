import { format } from 'date-fns/format';
import {
  FREQUENCIES,
  generateRecurrenceRuleString,
  getFirstDay,
  getTotalCountFromRecurrenceString,
} from '../../utils/recurrence';
import type { ACHPaymentFormValues } from './form';

type Schedule = Pick<ACHPaymentFormValues, 'startDate' | 'recurringRule'>;

const formatDay = (moment: number) => format(moment, 'yyyy-MM-dd');

/**
 * The first day on which the bank can pay: that of its next cutoff, in seconds since 1970. A cutoff that has passed since the
 * application heard of it tells nothing.
 */
export function getStartDate(nextCutoff?: number): string {
  return formatDay(Math.max(Date.now(), (nextCutoff ?? 0) * 1000));
}

/** The chosen day, unless the bank can't pay on it any more: a form may stay open over midnight. */
function getEarliestStart(chosenDay: string, nextCutoff?: number): string {
  const firstDay = getStartDate(nextCutoff);
  return chosenDay < firstDay ? firstDay : chosenDay;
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
export function createRecurringRule(values: Schedule, nextCutoff?: number): string | undefined {
  if (getIsOneTimePaymentForToday(values, nextCutoff)) {
    return undefined;
  }
  const { frequency, startDate, untilDate, count } = formatValuesForRecurrenceString(values);
  return generateRecurrenceRuleString(frequency, getEarliestStart(startDate, nextCutoff), untilDate, count);
}

/** The day on which the first money goes out. Not every payment that repeats is made on the day from which it does. */
export function findFirstPaymentDay(values: Schedule, nextCutoff?: number): string {
  const { frequency, startDate } = formatValuesForRecurrenceString(values);
  return getFirstDay(frequency, getEarliestStart(startDate, nextCutoff));
}

/** The later day that was chosen for a payment that is made once. */
export function getPostponedDay(values: Schedule, nextCutoff?: number): string | undefined {
  const isLater = !values.recurringRule.isVisible && !getIsOneTimePaymentForToday(values, nextCutoff);
  return isLater ? values.startDate : undefined;
}

/** How many payments are made in all. Nothing for what doesn't repeat, or never ends. */
export function calculateTotalPayments(values: Schedule, nextCutoff?: number): number | undefined {
  const { frequency, startDate, untilDate, count } = formatValuesForRecurrenceString(values);
  const firstDay = getEarliestStart(startDate, nextCutoff);
  return untilDate || count ? getTotalCountFromRecurrenceString(frequency, firstDay, untilDate, count) : undefined;
}

import { format } from 'date-fns/format';
import {
  FREQUENCIES,
  generateRecurrenceRuleString,
  getFirstOccurrence,
  getTotalCountFromRecurrenceString,
} from '../../utils/recurrence';
import type { ACHPaymentFormValues } from './form';

type Schedule = Pick<ACHPaymentFormValues, 'startDate' | 'recurringRule'>;

const formatDay = (moment: number) => format(moment, 'yyyy-MM-dd');

/** Returns the date of the bank's next cutoff (in seconds since 1970), or today if the stored cutoff has passed. */
export function getStartDate(nextCutoff?: number): string {
  return formatDay(Math.max(Date.now(), (nextCutoff ?? 0) * 1000));
}

/** Replaces a start date that has passed, for example because the form was open over midnight. */
function replacePastStartDate(chosenDay: string, nextCutoff?: number): string {
  const firstDay = getStartDate(nextCutoff);
  return chosenDay < firstDay ? firstDay : chosenDay;
}

/** True if the payment is made once, as soon as possible. All other payments are scheduled. */
export function getIsOneTimePaymentForToday({ startDate, recurringRule }: Schedule, nextCutoff?: number): boolean {
  return !recurringRule.isVisible && startDate <= getStartDate(nextCutoff);
}

/** Returns named arguments for `generateRecurrenceRuleString`. Only repeated payments have an end. */
export function formatValuesForRecurrenceString({ startDate, recurringRule }: Schedule) {
  const { isVisible, frequency, ends, untilDate, count } = recurringRule;
  return {
    frequency: isVisible ? frequency : FREQUENCIES.ONCE,
    startDate,
    untilDate: isVisible && ends === 'on' ? untilDate : undefined,
    count: isVisible && ends === 'after' ? count : undefined,
  };
}

/** Returns undefined if the payment is made once, as soon as possible. */
export function createRecurringRule(values: Schedule, nextCutoff?: number): string | undefined {
  if (getIsOneTimePaymentForToday(values, nextCutoff)) {
    return undefined;
  }
  const { frequency, startDate, untilDate, count } = formatValuesForRecurrenceString(values);
  return generateRecurrenceRuleString(frequency, replacePastStartDate(startDate, nextCutoff), untilDate, count);
}

/** Returns the first payment date, which can be after the start date, for example with "1st and 15th". */
export function findFirstPaymentDay(values: Schedule, nextCutoff?: number): string {
  const { frequency, startDate } = formatValuesForRecurrenceString(values);
  return getFirstOccurrence(frequency, replacePastStartDate(startDate, nextCutoff));
}

/** Returns the date of a one-time payment that is scheduled for later. */
export function getScheduledOneTimeDate(values: Schedule, nextCutoff?: number): string | undefined {
  const isLater = !values.recurringRule.isVisible && !getIsOneTimePaymentForToday(values, nextCutoff);
  return isLater ? values.startDate : undefined;
}

/** Returns the number of payments, or undefined if the payment doesn't repeat or has no end. */
export function calculateTotalPayments(values: Schedule, nextCutoff?: number): number | undefined {
  const { frequency, startDate, untilDate, count } = formatValuesForRecurrenceString(values);
  const firstDay = replacePastStartDate(startDate, nextCutoff);
  return untilDate || count ? getTotalCountFromRecurrenceString(frequency, firstDay, untilDate, count) : undefined;
}

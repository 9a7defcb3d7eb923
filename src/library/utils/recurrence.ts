import { Frequency, type RRule, rrulestr } from 'rrule';
import { americanDate } from './dates';
import { humanize, ordinal } from './wording';

/** Labels of the payment frequencies. Forms contain either a key or a label. */
export const FREQUENCIES = Object.freeze({
  ONCE: 'Once',
  DAILY: 'Daily',
  WEEKLY: 'Weekly',
  EVERY_TWO_WEEKS: 'Every two weeks',
  FIRST_AND_FIFTHTEENTH: '1st and 15th',
  MONTHLY: 'Monthly',
  YEARLY: 'Yearly',
});

export const TransferFrequency = Object.freeze({
  daily: 'Daily',
  weekly: 'Weekly',
  monthly: 'Monthly',
  once: 'Once',
});

function isFrequencyKey(frequency: string): frequency is keyof typeof FREQUENCIES {
  return frequency in FREQUENCIES;
}

/** Returns the label for a key of `FREQUENCIES`. A label is returned unchanged. */
export function getFrequencyLabel(frequency: string = FREQUENCIES.ONCE): string {
  return isFrequencyKey(frequency) ? FREQUENCIES[frequency] : frequency;
}

type OptionalText = string | null | undefined;

/** In months without the start day, the payment is made on the last day of the month. */
function monthlyRule(startDay: number): string {
  const days = startDay <= 28 ? [startDay] : [28, 29, 30, 31].filter((day) => day <= startDay);
  return `FREQ=MONTHLY;BYMONTHDAY=${days.join(',')};BYSETPOS=-1`;
}

function createRule(frequency: OptionalText, startDay: number): string | undefined {
  switch (frequency) {
    case FREQUENCIES.DAILY:
      return 'FREQ=DAILY;INTERVAL=1';
    case FREQUENCIES.WEEKLY:
      return 'FREQ=WEEKLY;INTERVAL=1';
    case FREQUENCIES.EVERY_TWO_WEEKS:
      return 'FREQ=WEEKLY;INTERVAL=2';
    case FREQUENCIES.MONTHLY:
      return monthlyRule(startDay);
    case FREQUENCIES.FIRST_AND_FIFTHTEENTH:
      return 'FREQ=MONTHLY;BYMONTHDAY=1,15';
    case FREQUENCIES.YEARLY:
      return 'FREQ=YEARLY;INTERVAL=1';
    default:
      return undefined;
  }
}

/** Returns "20240305" for "2024-03-05", without converting the time zone. */
const dayDigits = (date: string) => date.slice(0, 10).replaceAll('-', '');

/** Returns an iCalendar recurrence rule, or an empty string for a single payment today. */
export function generateRecurrenceRuleString(
  frequency: OptionalText,
  startDate: OptionalText,
  endDate?: OptionalText,
  count?: number | string | null,
): string {
  if (!startDate) {
    return '';
  }
  const start = `DTSTART:${dayDigits(startDate)}\n`;
  const until = endDate ? `;UNTIL=${dayDigits(endDate)}` : '';
  if (frequency === FREQUENCIES.ONCE) {
    const isToday = americanDate(startDate) === americanDate(new Date());
    return isToday ? '' : `${start}RRULE:FREQ=DAILY;COUNT=1${until}`;
  }
  const rule = createRule(frequency, Number(startDate.slice(8, 10)));
  return rule ? `${start}RRULE:${rule}${Number(count) ? `;COUNT=${Number(count)}` : ''}${until}` : '';
}

/** Returns the first payment date, which can be after the start date, for example with "1st and 15th". */
export function getFirstOccurrence(frequency: OptionalText, startDate: string): string {
  const text = generateRecurrenceRuleString(frequency, startDate);
  // `rrulestr` interprets dates without a time zone as UTC.
  const first = text && rrulestr(text).after(new Date(`${startDate}T00:00:00Z`), true);
  return first ? first.toISOString().slice(0, 'yyyy-MM-dd'.length) : startDate;
}

/** Returns the number of payments, or infinity for a schedule without an end. */
export function getTotalCountFromRecurrenceString(
  ...schedule: Parameters<typeof generateRecurrenceRuleString>
): number {
  const text = generateRecurrenceRuleString(...schedule);
  if (!text) {
    const [frequency, startDate] = schedule;
    return frequency === FREQUENCIES.ONCE && startDate ? 1 : 0;
  }
  return /COUNT|UNTIL/.test(text) ? rrulestr(text).all().length : Number.POSITIVE_INFINITY;
}

type ReceivedRule = Pick<RRule, 'options' | 'toText'>;

const ascending = (values: readonly number[] | null | undefined) =>
  [...(values ?? [])].sort((one, other) => one - other);

const hasExactly = (values: readonly number[], ...expected: number[]) => values.join() === expected.join();

function getMonthlyRuleLabel({ options }: ReceivedRule): string | undefined {
  // `rrulestr` returns arrays for these options, although their type also allows single numbers.
  const positions = ascending([options.bysetpos ?? []].flat());
  const days = ascending([options.bymonthday ?? []].flat());
  const daysFromEnd = options.bynmonthday ?? [];
  const [first = 0] = days;
  const last = days.at(-1) ?? 0;

  if (hasExactly(positions, -1) || (days.length === 1 && !daysFromEnd.length)) {
    return FREQUENCIES.MONTHLY;
  }
  if (hasExactly(days, 1, 15)) {
    return FREQUENCIES.FIRST_AND_FIFTHTEENTH;
  }
  if (positions.length === 2 && days.length === 2) {
    return `${ordinal(first)} and ${ordinal(last)}`;
  }
  if (hasExactly(positions, -1, 1) && days.length > 2) {
    return `${ordinal(first)} and ${last >= 31 ? 'last day' : ordinal(last)}`;
  }
  if (hasExactly(positions, -1, 1) && days.length === 1 && hasExactly(daysFromEnd, -1)) {
    return `${ordinal(first)} and last day`;
  }
  return undefined;
}

/** True if the months or days of the rule make it repeat more or less often than its frequency. */
function isFrequencyInaccurate({ options }: ReceivedRule): boolean {
  const { freq, bymonth, byweekday, bymonthday, bynmonthday, bysetpos } = options;
  // These options are null without a restriction, although their types don't allow it. A list of all months or all
  // weekdays restricts nothing either.
  const [months, weekdays] = [new Set(bymonth).size || 12, new Set(byweekday).size || 7];
  const monthDays = bymonthday.length + bynmonthday.length;
  if ([bysetpos ?? []].flat().length === 1) {
    // The set position selects one day of each period, such as the last weekday up to the 15th.
    return months < 12 && freq !== Frequency.YEARLY;
  }
  switch (freq) {
    case Frequency.DAILY:
      return months < 12 || weekdays < 7 || monthDays > 0;
    case Frequency.WEEKLY:
      return months < 12 || weekdays > 1 || monthDays > 0;
    case Frequency.MONTHLY:
      return months < 12 || (weekdays < 7 && monthDays > 0);
    default:
      // In a yearly rule without months, a day of the month is a day of each month.
      return weekdays < 7 || monthDays > 1 || (months > 1 && (months < 12 || monthDays > 0));
  }
}

function getRuleLabel(rule: ReceivedRule): string | undefined {
  const { count, freq, interval } = rule.options;
  if (count === 1) {
    return FREQUENCIES.ONCE;
  }
  if (isFrequencyInaccurate(rule)) {
    return undefined;
  }
  if (freq === Frequency.WEEKLY && interval === 2) {
    return FREQUENCIES.EVERY_TWO_WEEKS;
  }
  if (interval !== 1) {
    return undefined;
  }
  switch (freq) {
    case Frequency.DAILY:
      return FREQUENCIES.DAILY;
    case Frequency.WEEKLY:
      return FREQUENCIES.WEEKLY;
    case Frequency.MONTHLY:
      return getMonthlyRuleLabel(rule);
    case Frequency.YEARLY:
      return FREQUENCIES.YEARLY;
    default:
      return undefined;
  }
}

/** Returns the English description of a rule. */
function describeRule(rule: ReceivedRule): string {
  const text = humanize(rule.toText());
  const { bymonth, bymonthday, bynmonthday, bysetpos } = rule.options;
  // `toText()` ignores that the position -1 selects only the last of several days.
  if (hasExactly([bysetpos ?? []].flat(), -1)) {
    return text.replace(/ on the .* and (?=\d)/, ' on the ');
  }
  // Without months, a day of the month is a day of each month. `toText()` describes it as "every year on the 5th".
  const isMonthly = !bymonth && bymonthday.length + bynmonthday.length > 0;
  return isMonthly ? text.replace(/^Every (day|week|year) /, 'Every month ') : text;
}

/** Returns a label such as "Monthly", or a generated description such as "Every 3 weeks" or "Every weekday". */
export function generateFrequencyString(rule: ReceivedRule): string {
  return getRuleLabel(rule) ?? describeRule(rule);
}

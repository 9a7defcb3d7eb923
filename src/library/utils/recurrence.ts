import { Frequency, type RRule, rrulestr } from 'rrule';
import { americanDate } from './dates';
import { humanize, ordinal } from './wording';

/** What forms hold and screens show. */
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

/** Forms hold a key of `FREQUENCIES`, or the name itself. What names no frequency happens once. */
export function getFrequencyLabel(frequency: string = FREQUENCIES.ONCE): string {
  return isFrequencyKey(frequency) ? FREQUENCIES[frequency] : frequency;
}

type OptionalText = string | null | undefined;

/** A month without the start day pays on the last of these days that it has. */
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

/** The digits of the day that a text names, whatever the phone's time zone. */
const dayDigits = (date: string) => date.slice(0, 10).replaceAll('-', '');

/**
 * Writes a schedule as the server keeps it. What happens once, today, is no schedule and gives an empty text.
 * The start date is a calendar day: 2024-03-05.
 */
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

/** The first day on which a schedule from that day on does anything. Only some begin at once. */
export function getFirstDay(frequency: OptionalText, startDate: string): string {
  const text = generateRecurrenceRuleString(frequency, startDate);
  // Rules know no time zone: their days are those of UTC.
  const first = text && rrulestr(text).after(new Date(`${startDate}T00:00:00Z`), true);
  return first ? first.toISOString().slice(0, 'yyyy-MM-dd'.length) : startDate;
}

/** How many payments a schedule makes. One without an end never stops. */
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
  // Once the library has read a rule, these are lists.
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

function getRuleLabel(rule: ReceivedRule): string | undefined {
  const { count, freq, interval } = rule.options;
  if (count === 1) {
    return FREQUENCIES.ONCE;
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

/** Names a schedule that the server sent, or describes it when it has no name of ours. */
export function generateFrequencyString(rule: ReceivedRule): string {
  return getRuleLabel(rule) ?? humanize(rule.toText());
}

import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

export type DateValue = string | number | Date | null | undefined;

/** An instant, and how far from UTC the clock stands that it is read on. */
interface ZonedDate {
  instant: Date;
  offsetMinutes: number;
}

interface Translations {
  bundles: Iterable<{ locales: readonly string[] }>;
}

/** Until it is set, the phone's own. */
let locale: string | undefined;

/** Writes dates in the first language of the translations from now on. */
export function setDateL10n({ bundles }: Translations): void {
  const [bundle] = bundles;
  locale = bundle?.locales[0] || 'en';
}

const WRITTEN_OFFSET = /[T ].*(?:Z|([+-])(\d{2}):?(\d{2})?)$/i;

/**
 * Reads a date with the offset that its text carries, so that a member sees the day the bank wrote.
 * A date without an offset, such as a calendar day, is the phone's own.
 */
export function handleZone(value: DateValue): ZonedDate {
  if (typeof value === 'string') {
    const instant = parseISO(value);
    if (isValid(instant)) {
      const offset = WRITTEN_OFFSET.exec(value);
      if (offset) {
        const [, sign, hours = 0, minutes = 0] = offset;
        return { instant, offsetMinutes: (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes)) };
      }
      return { instant, offsetMinutes: -instant.getTimezoneOffset() };
    }
  }
  const instant = new Date(value ?? Number.NaN);
  return { instant, offsetMinutes: -instant.getTimezoneOffset() };
}

/** The month, day and time to show stand in the UTC fields, where no clock change can move them. */
function toZonedDate(value: DateValue): Date {
  const { instant, offsetMinutes } = handleZone(value);
  return new Date(instant.getTime() + offsetMinutes * 60_000);
}

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Making a formatter costs far more than using it. */
function formatInLocale(clock: Date, options: Intl.DateTimeFormatOptions): string {
  const key = JSON.stringify([locale, options]);
  const formatter = formatters.get(key) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' });
  formatters.set(key, formatter);
  // Newer runtimes put a narrow space before "AM", which not every font has.
  return formatter.format(clock).replace(/\u202f/g, ' ');
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const monthNumber = (clock: Date) => clock.getUTCMonth() + 1;
const day = (clock: Date) => clock.getUTCDate();
const year = (clock: Date) => String(clock.getUTCFullYear()).padStart(4, '0');
const shortTime = (clock: Date) => formatInLocale(clock, { hour: 'numeric', minute: '2-digit' }).toLowerCase();
const dayAndMonth = (clock: Date) => formatInLocale(clock, { day: 'numeric', month: 'short' });
const fullDate = (clock: Date) => formatInLocale(clock, { day: 'numeric', month: 'short', year: 'numeric' });

/** Where the day comes first, 3/5 would be read as a day in May. Other languages than English name the month. */
const formatWithSlashes = (clock: Date, shownYear: string) =>
  !locale || locale.startsWith('en') ? `${monthNumber(clock)}/${day(clock)}/${shownYear}` : fullDate(clock);

/** What can't be read as a date gives no text. */
function dateFormat(write: (clock: Date) => string): (value: DateValue) => string {
  return (value) => {
    const clock = toZonedDate(value);
    return Number.isNaN(clock.getTime()) ? '' : write(clock);
  };
}

/** 3/5/2024 */
export const americanDate = dateFormat((clock) => formatWithSlashes(clock, year(clock)));
/** 03/05/2024, in all languages: so dates are typed. */
export const americanDatePadded = dateFormat(
  (clock) => `${twoDigits(monthNumber(clock))}/${twoDigits(day(clock))}/${year(clock)}`,
);
/** 3/5/24 */
export const shortDate = dateFormat((clock) => formatWithSlashes(clock, year(clock).slice(-2)));
/** March 5, 2024 */
export const longMonthDayYear = dateFormat((clock) =>
  formatInLocale(clock, { day: 'numeric', month: 'long', year: 'numeric' }),
);
/** March 5 */
export const longMonthDay = dateFormat((clock) => formatInLocale(clock, { day: 'numeric', month: 'long' }));
/** Mar 5, 2024 */
export const shortMonthDayYear = dateFormat(fullDate);
/** Mar 5 */
export const shortMonthDay = dateFormat(dayAndMonth);
/** Mar 5, 2024, 9:41 am */
export const shortMonthDayYearTime = dateFormat((clock) => `${fullDate(clock)}, ${shortTime(clock)}`);
/** Mar 5 2024, 9:41am */
export const shortMonthDayYearTimeCompact = dateFormat(
  (clock) => `${fullDate(clock).replace(',', '')}, ${shortTime(clock).replace(' ', '')}`,
);
/** Mar 5, 9:41 am */
export const shortMonthDayTime = dateFormat((clock) => `${dayAndMonth(clock)}, ${shortTime(clock)}`);
/** 9:41 am */
export const time = dateFormat(shortTime);

/** "March 5-9, 2024", "March 5 - April 9, 2024" or two whole dates, the earlier first. One day is no range. */
export function dateRange(first: DateValue, second: DateValue): string {
  const [from, to] = handleZone(first).instant <= handleZone(second).instant ? [first, second] : [second, first];
  const [start, end] = [toZonedDate(from), toZonedDate(to)];
  const wholeDates = [longMonthDayYear(from), longMonthDayYear(to)].filter(Boolean);
  if (wholeDates[0] === wholeDates[1]) {
    return wholeDates[0] ?? '';
  }
  if (wholeDates.length < 2 || year(start) !== year(end)) {
    return wholeDates.join(' - ');
  }
  // The day stands ahead of the year.
  return monthNumber(start) === monthNumber(end)
    ? longMonthDayYear(to).replace(/\d+/, `${day(start)}-$&`)
    : `${longMonthDay(from)} - ${longMonthDayYear(to)}`;
}

function getMonthName(monthIndex: unknown, month: 'long' | 'short'): string | undefined {
  if (typeof monthIndex !== 'number') {
    return '';
  }
  const isMonth = Number.isInteger(monthIndex) && monthIndex >= 0 && monthIndex < 12;
  return isMonth ? formatInLocale(new Date(Date.UTC(2024, monthIndex)), { month }) : undefined;
}

/** The name of a month counted from 0. */
export function longMonthName(monthIndex: unknown): string | undefined {
  return getMonthName(monthIndex, 'long');
}

export function shortMonthName(monthIndex: unknown): string {
  return getMonthName(monthIndex, 'short') ?? '';
}

/** The phone's calendar day of a moment given in seconds since 1970. */
export function fractionalSecondsToAmericanDate(seconds: number): string {
  return americanDate(seconds * 1000);
}

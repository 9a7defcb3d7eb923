import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

export type DateValue = string | number | Date | null | undefined;

/** A point in time, with the UTC offset in which it is displayed. */
interface ZonedDate {
  instant: Date;
  offsetMinutes: number;
}

interface Translations {
  bundles: Iterable<{ locales: readonly string[] }>;
}

/** Locale for formatting dates. If undefined, the device's locale is used. */
let locale: string | undefined;

/** Sets the locale for dates to the first language of the translations. */
export function setDateL10n({ bundles }: Translations): void {
  const [bundle] = bundles;
  locale = bundle?.locales[0] || 'en';
}

const WRITTEN_OFFSET = /[T ].*(?:Z|([+-])(\d{2}):?(\d{2})?)$/i;

/**
 * Parses a date and keeps its UTC offset, so that members see the same day as the bank. Without an offset, the date is
 * in the device's time zone.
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

/** Returns a date whose UTC fields contain the date and time to display, because UTC has no daylight saving time. */
function toZonedDate(value: DateValue): Date {
  const { instant, offsetMinutes } = handleZone(value);
  return new Date(instant.getTime() + offsetMinutes * 60_000);
}

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Caches each Intl.DateTimeFormat, because creating one is far slower than using it. */
function formatInLocale(clock: Date, options: Intl.DateTimeFormatOptions): string {
  const key = JSON.stringify([locale, options]);
  const formatter = formatters.get(key) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' });
  formatters.set(key, formatter);
  // Newer JavaScript engines put a narrow space before "AM", which some fonts don't contain.
  return formatter.format(clock).replace(/\u202f/g, ' ');
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const monthNumber = (clock: Date) => clock.getUTCMonth() + 1;
const day = (clock: Date) => clock.getUTCDate();
const year = (clock: Date) => String(clock.getUTCFullYear()).padStart(4, '0');
const shortTime = (clock: Date) => formatInLocale(clock, { hour: 'numeric', minute: '2-digit' }).toLowerCase();
const dayAndMonth = (clock: Date) => formatInLocale(clock, { day: 'numeric', month: 'short' });
const fullDate = (clock: Date) => formatInLocale(clock, { day: 'numeric', month: 'short', year: 'numeric' });

/** Uses slashes only in English. In other languages, "3/5" could mean 3 May. */
const formatWithSlashesInEnglish = (clock: Date, shownYear: string) =>
  !locale || locale.startsWith('en') ? `${monthNumber(clock)}/${day(clock)}/${shownYear}` : fullDate(clock);

/** Creates a format function that returns an empty string for invalid dates. */
function createDateFormat(write: (clock: Date) => string): (value: DateValue) => string {
  return (value) => {
    const clock = toZonedDate(value);
    return Number.isNaN(clock.getTime()) ? '' : write(clock);
  };
}

/** Example: "3/5/2024". */
export const americanDate = createDateFormat((clock) => formatWithSlashesInEnglish(clock, year(clock)));
/** Returns "03/05/2024" in all languages, because date inputs use this format. */
export const americanDatePadded = createDateFormat(
  (clock) => `${twoDigits(monthNumber(clock))}/${twoDigits(day(clock))}/${year(clock)}`,
);
/** Example: "3/5/24". */
export const shortDate = createDateFormat((clock) => formatWithSlashesInEnglish(clock, year(clock).slice(-2)));
/** Example: "March 5, 2024". */
export const longMonthDayYear = createDateFormat((clock) =>
  formatInLocale(clock, { day: 'numeric', month: 'long', year: 'numeric' }),
);
/** Example: "March 5". */
export const longMonthDay = createDateFormat((clock) => formatInLocale(clock, { day: 'numeric', month: 'long' }));
/** Example: "Mar 5, 2024". */
export const shortMonthDayYear = createDateFormat(fullDate);
/** Example: "Mar 5". */
export const shortMonthDay = createDateFormat(dayAndMonth);
/** Example: "Mar 5, 2024, 9:41 am". */
export const shortMonthDayYearTime = createDateFormat((clock) => `${fullDate(clock)}, ${shortTime(clock)}`);
/** Example: "Mar 5 2024, 9:41am". */
export const shortMonthDayYearTimeCompact = createDateFormat(
  (clock) => `${fullDate(clock).replace(',', '')}, ${shortTime(clock).replace(' ', '')}`,
);
/** Example: "Mar 5, 9:41 am". */
export const shortMonthDayTime = createDateFormat((clock) => `${dayAndMonth(clock)}, ${shortTime(clock)}`);
/** Example: "9:41 am". */
export const time = createDateFormat(shortTime);

/** Returns "March 5-9, 2024", "March 5 - April 9, 2024", two complete dates, or only one if both are the same. */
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
  // `\d+` matches the day, because the year is at the end.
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

/** Returns the name of a month. January is 0. */
export function longMonthName(monthIndex: unknown): string | undefined {
  return getMonthName(monthIndex, 'long');
}

export function shortMonthName(monthIndex: unknown): string {
  return getMonthName(monthIndex, 'short') ?? '';
}

/** Converts seconds since 1970 to a date in the device's time zone, such as "3/5/2024". */
export function fractionalSecondsToAmericanDate(seconds: number): string {
  return americanDate(seconds * 1000);
}

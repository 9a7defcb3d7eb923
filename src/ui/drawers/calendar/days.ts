import { add as addDuration } from 'date-fns/add';
import { addDays } from 'date-fns/addDays';
import { endOfMonth } from 'date-fns/endOfMonth';
import { format } from 'date-fns/format';
import { isWeekend as isWeekendDate } from 'date-fns/isWeekend';
import { parseISO } from 'date-fns/parseISO';

// Days are strings such as "2024-03-05" in the phone's time zone, and months are strings such as "2024-03". They can be
// compared with < and >.

const DAY_FORMAT = 'yyyy-MM-dd';

type Moment = string | number | Date;

const UNITS = {
  d: 'days',
  day: 'days',
  w: 'weeks',
  week: 'weeks',
  M: 'months',
  month: 'months',
  y: 'years',
  year: 'years',
} as const satisfies Record<string, keyof Parameters<typeof addDuration>[1]>;

function toDate(moment: Moment): Date {
  return typeof moment === 'string' ? parseISO(moment) : new Date(moment);
}

/** Returns the day of a point in time, by default today. */
export function toDateString(moment: Moment = Date.now()): string {
  return format(toDate(moment), DAY_FORMAT);
}

export const today = () => toDateString();
export const tomorrow = () => add(today(), 1, 'day');

/** Adds an amount of time to a day. January 31 plus one month is the last day of February. */
export function add(day: string, amount: number, unit: keyof typeof UNITS): string {
  return toDateString(addDuration(toDate(day), { [UNITS[unit]]: amount }));
}

/** Day to month: "2024-03-05" becomes "2024-03". */
export const dToM = (day: string) => day.slice(0, 'yyyy-MM'.length);
/** Month or day to first day of the month: "2024-03" and "2024-03-05" become "2024-03-01". */
export const mToD = (monthOrDay: string) => startOf(dToM(monthOrDay));
export const startOf = (month: string) => `${month}-01`;
export const endOf = (month: string) => toDateString(endOfMonth(toDate(startOf(month))));

export function isWeekend(day: Moment): boolean {
  return isWeekendDate(toDate(day));
}

/** Yields the days from `start` up to, but not including, `end`. `filter` can exclude days. */
export function* dateRange(start: string, end: string, filter: (date: Date) => boolean = () => true) {
  for (let date = toDate(start); toDateString(date) < end; date = addDays(date, 1)) {
    if (filter(date)) {
      yield toDateString(date);
    }
  }
}

import { add as addDuration } from 'date-fns/add';
import { addDays } from 'date-fns/addDays';
import { endOfMonth } from 'date-fns/endOfMonth';
import { format } from 'date-fns/format';
import { isWeekend as isWeekendDate } from 'date-fns/isWeekend';
import { parseISO } from 'date-fns/parseISO';

// Days are texts such as "2024-03-05", on the phone's own calendar, and months such as "2024-03". As texts they compare
// as they follow each other.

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

/** The day of a moment, or today's. */
export function toDateString(moment: Moment = Date.now()): string {
  return format(toDate(moment), DAY_FORMAT);
}

export const today = () => toDateString();
export const tomorrow = () => add(today(), 1, 'day');

/** From the 31st, a month leads to the last day that the next one has. */
export function add(day: string, amount: number, unit: keyof typeof UNITS): string {
  return toDateString(addDuration(toDate(day), { [UNITS[unit]]: amount }));
}

/** The month of a day. */
export const dToM = (day: string) => day.slice(0, 'yyyy-MM'.length);
/** The first day of the month, also of the one that a day is in. */
export const mToD = (monthOrDay: string) => startOf(dToM(monthOrDay));
export const startOf = (month: string) => `${month}-01`;
export const endOf = (month: string) => toDateString(endOfMonth(toDate(startOf(month))));

export function isWeekend(day: Moment): boolean {
  return isWeekendDate(toDate(day));
}

/** The days from the first up to, but without, the second: only those that the filter wants. */
export function* dateRange(start: string, end: string, filter: (date: Date) => boolean = () => true) {
  for (let date = toDate(start); toDateString(date) < end; date = addDays(date, 1)) {
    if (filter(date)) {
      yield toDateString(date);
    }
  }
}

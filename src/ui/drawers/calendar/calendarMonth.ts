import { add, dateRange, isWeekend, startOf } from './days';

export interface AllowedDays {
  /** The first and last day that may be chosen. */
  minDate?: string;
  maxDate?: string;
  disabledDates?: readonly string[];
  disallowWeekends?: boolean;
}

export function isDayAllowed(
  day: string,
  { minDate = '', maxDate, disabledDates = [], disallowWeekends = false }: AllowedDays,
): boolean {
  return (
    day >= minDate &&
    (maxDate === undefined || day <= maxDate) &&
    !disabledDates.includes(day) &&
    !(disallowWeekends && isWeekend(day))
  );
}

const DAYS_A_WEEK = 7;

/** Every month has as many, so that the calendar keeps its height. */
const WEEKS = 6;

/** The days of the month in weeks from Sunday to Saturday. Outside of the month there are none. */
export function listWeeks(month: string): (string | undefined)[][] {
  const first = startOf(month);
  const days = [...dateRange(first, add(first, 1, 'month'))];
  const offset = new Date(`${first}T00:00:00Z`).getUTCDay();
  return Array.from({ length: WEEKS }, (_week, week) =>
    Array.from({ length: DAYS_A_WEEK }, (_day, weekday) => days[week * DAYS_A_WEEK + weekday - offset]),
  );
}

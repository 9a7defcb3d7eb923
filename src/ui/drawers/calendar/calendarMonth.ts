import { add, dateRange, isWeekend, startOf } from './days';

export interface AllowedDays {
  /** First and last day that can be selected. */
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

/** Number of rows for every month, so that the calendar's height doesn't change. */
const WEEKS = 6;

/** Returns the days of a month in weeks from Sunday to Saturday. Days outside the month are undefined. */
export function listWeeks(month: string): (string | undefined)[][] {
  const first = startOf(month);
  const days = [...dateRange(first, add(first, 1, 'month'))];
  const offset = new Date(`${first}T00:00:00Z`).getUTCDay();
  return Array.from({ length: WEEKS }, (_week, week) =>
    Array.from({ length: DAYS_A_WEEK }, (_day, weekday) => days[week * DAYS_A_WEEK + weekday - offset]),
  );
}

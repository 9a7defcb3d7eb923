import { createHolidays } from '../areas/support/records.ts';
import { DAY_MS } from './clock.ts';

function addDay(day: string): string {
  return new Date(Date.parse(day) + DAY_MS).toISOString().slice(0, 'yyyy-MM-dd'.length);
}

/** True if the day isn't a weekend or holiday. Payments leave and arrive only on business days. */
export function isBusinessDay(day: string): boolean {
  const isWeekend = [0, 6].includes(new Date(day).getUTCDay());
  return !isWeekend && !createHolidays().some(({ start_time }) => start_time.startsWith(day));
}

/** Returns the day on which a payment arrives. If `made` isn't a business day, the payment leaves on the next one. */
export function findArrival(made: string, transitDays: number): string {
  return addBusinessDays(isBusinessDay(made) ? made : addBusinessDays(made, 1), transitDays);
}

export function addBusinessDays(start: string, count: number): string {
  let day = start;
  for (let left = count; left > 0; left -= isBusinessDay(day) ? 1 : 0) {
    day = addDay(day);
  }
  return day;
}

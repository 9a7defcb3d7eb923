import { createHolidays } from '../areas/support/records.ts';
import { DAY_MS } from './clock.ts';

function addDay(day: string): string {
  return new Date(Date.parse(day) + DAY_MS).toISOString().slice(0, 'yyyy-MM-dd'.length);
}

/** Whether money is sent and arrives on that day. */
export function isBusinessDay(day: string): boolean {
  const isWeekend = [0, 6].includes(new Date(day).getUTCDay());
  return !isWeekend && !createHolidays().some(({ start_time }) => start_time.startsWith(day));
}

/** The first day on which a payment can arrive that is made on the given one. It leaves on the next business day. */
export function findArrival(made: string, transitDays: number): string {
  return addBusinessDays(isBusinessDay(made) ? made : addBusinessDays(made, 1), transitDays);
}

/** The day on which so many business days have passed. */
export function addBusinessDays(start: string, count: number): string {
  let day = start;
  for (let left = count; left > 0; left -= isBusinessDay(day) ? 1 : 0) {
    day = addDay(day);
  }
  return day;
}

/*
 * Checks that counting back from a computed arrival date never gives a sending day before the day
 * of payment.
 */
import { countBackBusinessDays } from '@/library';
import { createHolidays } from '../areas/support/records';
import { findArrival } from './businessDays';
import { DAY_MS } from './clock';

test('the earliest arrival date never requires sending a payment in the past, even around weekends and holidays', () => {
  const holidays = createHolidays().map(({ start_time }) => start_time.slice(0, 'yyyy-MM-dd'.length));
  // Month 11 is December, so the 14 days run from December 20 to January 2.
  const start = Date.UTC(new Date().getUTCFullYear(), 11, 20);
  const days = Array.from({ length: 14 }, (_, day) => new Date(start + day * DAY_MS).toISOString().slice(0, 10));
  expect(days.filter((day) => countBackBusinessDays(findArrival(day, 2), 2, holidays) < day)).toEqual([]);
});

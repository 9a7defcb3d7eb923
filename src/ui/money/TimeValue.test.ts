/*
 * Runs `formatDateAndTime` on one valid time and on three inputs without a usable date, which must
 * all give an empty string.
 */
import { formatDateAndTime } from './TimeValue';

test.each([
  ['the date and time of an ISO string', '2024-03-05T09:41:00', 'Mar 5 2024, 9:41am'],
  ['an empty string for undefined', undefined, ''],
  ['an empty string for null', null, ''],
  ['an empty string for an invalid time', 'soon', ''],
])('formatDateAndTime returns %s', (_name, time, expected) => {
  expect(formatDateAndTime(time)).toBe(expected);
});

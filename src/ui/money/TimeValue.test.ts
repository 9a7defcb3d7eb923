import { formatDateAndTime } from './TimeValue';

test.each([
  ['a time', '2024-03-05T09:41:00', 'Mar 5 2024, 9:41am'],
  ['none', undefined, ''],
  ['an empty one', null, ''],
  ['something else', 'soon', ''],
])('%s', (_name, time, expected) => {
  expect(formatDateAndTime(time)).toBe(expected);
});

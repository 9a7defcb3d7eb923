/*
 * Compares sent values with a server record. Null, blank text and empty lists all count as
 * missing, so the first row matches an empty record.
 */
import { matchesSentValues } from './matchesSentValues';

test.each([
  ['is true if the server omits empty values', { rule: null, note: '', tags: [] }, {}, true],
  ['is true if a list has another order', { tags: ['a', 'b'] }, { tags: ['b', 'a'] }, true],
  ['is true if the record has additional fields', { note: 'Lunch' }, { id: '1', note: 'Lunch' }, true],
  ['is true if the server trims text', { note: 'Lunch ' }, { note: 'Lunch' }, true],
  ['is false if a sent value is missing', { note: 'Lunch' }, { note: null }, false],
  ["is false if a list wasn't emptied", { tags: [] }, { tags: ['a'] }, false],
])('matchesSentValues %s', (_name, sent, record, isFound) => {
  // The record is the first argument, although the table lists the sent values first.
  expect(matchesSentValues(record, sent)).toBe(isFound);
});

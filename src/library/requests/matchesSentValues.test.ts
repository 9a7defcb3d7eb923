import { matchesSentValues } from './matchesSentValues';

test.each([
  ['what is empty was left out', { rule: null, note: '', tags: [] }, {}, true],
  ['a list came in another order', { tags: ['a', 'b'] }, { tags: ['b', 'a'] }, true],
  ['the record has more than was sent', { note: 'Lunch' }, { id: '1', note: 'Lunch' }, true],
  ['the blanks around a text are gone', { note: 'Lunch ' }, { note: 'Lunch' }, true],
  ['something is missing', { note: 'Lunch' }, { note: null }, false],
  ['something wasn’t emptied', { tags: [] }, { tags: ['a'] }, false],
])('a write is recognised in a record or not, when %s', (_name, sent, record, isFound) => {
  expect(matchesSentValues(record, sent)).toBe(isFound);
});

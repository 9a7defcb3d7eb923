/*
 * Checks the display texts that Hold derives from a raw record, including the missing values that
 * the caller has to replace.
 */
import { Hold } from './Hold';

// Amounts are in cents, so 15000 becomes $150.00. The first expiration is already 6 March in UTC,
// but 3/5/2024 is expected.
test.each([
  [
    'a hold shows its description, expiration date and amount',
    { description: 'Check deposit', expires_at: '2024-03-05T23:30:00-05:00', amount: 15000 },
    { description: 'Check deposit', expiration: '3/5/2024', amount: '$150.00' },
  ],
  ['a hold without data has only an empty amount', {}, { description: undefined, expiration: undefined, amount: '' }],
  [
    'a hold named "Temporary Hold" by the bank has no description, so that it can be translated',
    { description: 'Temporary Hold' },
    { description: undefined },
  ],
  ['a negative hold shows a minus sign', { amount: -1234 }, { amount: '-$12.34' }],
])('%s', (_name, record, shown) => {
  expect(Hold.deserialize({ id: '1', ...record }).displayData()).toMatchObject(shown);
});

/*
 * Checks how typed or autofilled card texts are formatted and which status they get. The table
 * covers one field at a time, and the last test covers a complete card.
 */
import { validateCard } from './cardForm';

const NOTHING = { number: '', expiry: '', cvc: '' };

// Months count from 0, so this is December 30, 2026. The fixed date keeps 04/27 in the future
// whenever the tests run.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 30) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['a month from 2 to 9 gets a leading zero', { expiry: '3' }, { expiry: '03' }, 'incomplete'],
  ['a month that starts with 1 is incomplete', { expiry: '1' }, { expiry: '1' }, 'incomplete'],
  ['a slash is inserted between month and year', { expiry: '0427' }, { expiry: '04/27' }, 'valid'],
  ['a four-digit year from autofill is shortened', { expiry: '04/2027' }, { expiry: '04/27' }, 'valid'],
  ['an expiration date in the past is invalid', { expiry: '12/20' }, { expiry: '12/20' }, 'invalid'],
  ['half a card number is incomplete', { number: '42424242' }, { number: '4242 4242' }, 'incomplete'],
  [
    'a card number with a wrong digit is invalid',
    { number: '4242424242424241' },
    { number: '4242 4242 4242 4241' },
    'invalid',
  ],
  [
    'an American Express number has its own length and spacing',
    { number: '378282246310005999' },
    { number: '3782 822463 10005', type: 'american-express' },
    'valid',
  ],
])('%s', (_name, typed, values, expected) => {
  const card = validateCard({ ...NOTHING, ...typed });
  expect(card.values).toMatchObject(values);
  expect(Object.values(card.status)).toContain(expected);
  // Each row fills in a single field, so the card as a whole can't be valid yet.
  expect(card.valid).toBe(false);
});

test('a complete card is valid, and the length of its CVC depends on the brand', () => {
  expect(validateCard({ number: '4242424242424242', expiry: '0430', cvc: '12345' })).toMatchObject({
    valid: true,
    values: { cvc: '123' },
  });
  // American Express codes have four digits, so three are a valid start but not enough.
  expect(validateCard({ number: '378282246310005', expiry: '0430', cvc: '123' }).status.cvc).toBe('incomplete');
});

import { validateCard } from './cardForm';

const NOTHING = { number: '', expiry: '', cvc: '' };

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 30) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['a month from 2 to 9 gets its zero', { expiry: '3' }, { expiry: '03' }, 'incomplete'],
  ['a month may begin with a one', { expiry: '1' }, { expiry: '1' }, 'incomplete'],
  ['a slash stands between month and year', { expiry: '0427' }, { expiry: '04/27' }, 'valid'],
  ['a year that the phone has filled in', { expiry: '04/2027' }, { expiry: '04/27' }, 'valid'],
  ['a card that has expired', { expiry: '12/20' }, { expiry: '12/20' }, 'invalid'],
  ['half a number', { number: '42424242' }, { number: '4242 4242' }, 'incomplete'],
  ['a wrong digit', { number: '4242424242424241' }, { number: '4242 4242 4242 4241' }, 'invalid'],
  [
    'another brand',
    { number: '378282246310005999' },
    { number: '3782 822463 10005', type: 'american-express' },
    'valid',
  ],
])('%s', (_name, typed, values, expected) => {
  const card = validateCard({ ...NOTHING, ...typed });
  expect(card.values).toMatchObject(values);
  expect(Object.values(card.status)).toContain(expected);
  expect(card.valid).toBe(false);
});

test('a whole card is valid, and its code is as long as its brand wants', () => {
  expect(validateCard({ number: '4242424242424242', expiry: '0430', cvc: '12345' })).toMatchObject({
    valid: true,
    values: { cvc: '123' },
  });
  expect(validateCard({ number: '378282246310005', expiry: '0430', cvc: '123' }).status.cvc).toBe('incomplete');
});

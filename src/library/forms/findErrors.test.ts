import { array, number, object, string } from 'yup';
import { setIn } from './fieldPaths';
import { findErrors } from './findErrors';

const SCHEMA = object({
  name: string().min(3, 'Too short.').matches(/^\D*$/, 'No digits.'),
  address: object({ city: string().required('Which city?') }),
  amount: number().typeError('No number.'),
  accounts: array().of(string().required('Which account?')),
});
const RIGHT = { name: 'Ada', address: { city: 'Maple River' }, amount: 1, accounts: ['checking'] };

test.each<[string, path: string, value: unknown, errors: object]>([
  ['what is right', 'name', 'Adam', {}],
  ['a field that may be empty', 'name', '', {}],
  ['two faults of one field', 'name', '7', { name: 'Too short.' }],
  ['a member of a record', 'address.city', '', { address: { city: 'Which city?' } }],
  ['a number that is empty', 'amount', '', {}],
  ['an item of a list', 'accounts', ['checking', ''], { accounts: 'Which account?' }],
])('%s', async (_name, path, value, errors) => {
  expect(await findErrors(setIn(RIGHT, path, value), SCHEMA)).toEqual(errors);
});

test('a change leaves everything else as it was, and no change gives the same record', () => {
  const changed = setIn(RIGHT, 'address.city', 'Plum Hollow');
  expect([changed.address.city, RIGHT.address.city]).toEqual(['Plum Hollow', 'Maple River']);
  expect(changed.accounts).toBe(RIGHT.accounts);
  expect(setIn(RIGHT, 'address.city', 'Maple River')).toBe(RIGHT);
  expect(setIn(RIGHT, 'amount', undefined)).not.toHaveProperty('amount');
});

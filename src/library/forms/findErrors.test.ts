/*
 * Checks that `findErrors` turns schema errors into an object shaped like the form values, and
 * that `setIn` copies no more than it must. Each case in the table changes one field of a valid
 * record, so an error can come from that field alone.
 */
import { array, number, object, string } from 'yup';
import { setIn } from './fieldPaths';
import { findErrors } from './findErrors';

/**
 * The name `7` breaks both rules, being too short and a digit. An empty amount would be a type
 * error if `findErrors` didn't replace it with undefined first.
 */
const SCHEMA = object({
  name: string().min(3, 'Too short.').matches(/^\D*$/, 'No digits.'),
  address: object({ city: string().required('Which city?') }),
  amount: number().typeError('No number.'),
  accounts: array().of(string().required('Which account?')),
});
const RIGHT = { name: 'Ada', address: { city: 'Maple River' }, amount: 1, accounts: ['checking'] };

test.each<[string, path: string, value: unknown, errors: object]>([
  ['a valid field has no error', 'name', 'Adam', {}],
  ['an empty optional field has no error', 'name', '', {}],
  ['only the first of two errors of a field is returned', 'name', '7', { name: 'Too short.' }],
  ['the error of a nested field is returned at its path', 'address.city', '', { address: { city: 'Which city?' } }],
  ['an empty number field has no error', 'amount', '', {}],
  [
    'the error of a list item is assigned to the whole list',
    'accounts',
    ['checking', ''],
    { accounts: 'Which account?' },
  ],
])('%s', async (_name, path, value, errors) => {
  expect(await findErrors(setIn(RIGHT, path, value), SCHEMA)).toEqual(errors);
});

test('setIn copies only the changed path, and returns the same object if nothing changes', () => {
  const changed = setIn(RIGHT, 'address.city', 'Plum Hollow');
  expect([changed.address.city, RIGHT.address.city]).toEqual(['Plum Hollow', 'Maple River']);
  // `toBe` compares identity: a branch beside the changed path is shared, not copied.
  expect(changed.accounts).toBe(RIGHT.accounts);
  expect(setIn(RIGHT, 'address.city', 'Maple River')).toBe(RIGHT);
  expect(setIn(RIGHT, 'amount', undefined)).not.toHaveProperty('amount');
});

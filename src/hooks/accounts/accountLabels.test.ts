/*
 * Checks the labels of accounts and the order that is based on them. A row of the table holds the
 * argument list of `getAccountName`, so it can leave out the options to test their default.
 */
import type { AccountRecord } from '@/library';
import { getAccountName, sortAccounts } from './accountLabels';

test.each<[string, Parameters<typeof getAccountName>, label: string]>([
  ['a removed account is "(account removed)"', [undefined], '(account removed)'],
  ['an account of the institution ends with its number', [{ name: 'Savings', number: '1234' }], 'Savings (1234)'],
  [
    'an external account has an asterisk before the number',
    [{ name: 'Savings', number: '1234', source: 'external' }],
    'Savings (*1234)',
  ],
  [
    'an account with a nickname is its name without the number',
    [{ name: 'Savings', number: '1234', nickname: 'Boat' }],
    'Savings',
  ],
  ['an account without a name is its nickname', [{ number: '1234', nickname: 'Boat' }], 'Boat'],
  ['an account without a number is its name', [{ name: 'Savings' }], 'Savings'],
  [
    'an account is only its name if `number` is false',
    [{ name: 'Savings', number: '1234' }, { number: false }],
    'Savings',
  ],
])('the label of %s', (_name, input, label) => {
  expect(getAccountName(...input)).toBe(label);
});

test('external accounts are sorted last, and upper case before lower case', () => {
  // "external A" becomes an account with the source "external" and the name "A". The numbers are
  // all the same, so only source and name decide the order.
  const accounts = ['external A', 'institution a', 'institution Z', 'external B'].map((text): AccountRecord => {
    const [source, name = ''] = text.split(' ');
    return { id: text, source: source as AccountRecord['source'], name, number: '1' };
  });
  // Labels are compared by character code, where "Z" (90) comes before "a" (97).
  expect(accounts.sort(sortAccounts).map(({ id }) => id)).toEqual([
    'institution Z',
    'institution a',
    'external A',
    'external B',
  ]);
});

import type { AccountRecord } from '@/library';
import { getAccountName, sortAccounts } from './accountLabels';

test.each<[string, Parameters<typeof getAccountName>, label: string]>([
  ['gone', [undefined], '(account removed)'],
  ['of the institution', [{ name: 'Savings', number: '1234' }], 'Savings (1234)'],
  ['elsewhere', [{ name: 'Savings', number: '1234', source: 'external' }], 'Savings (*1234)'],
  ['that the member has named too', [{ name: 'Savings', number: '1234', nickname: 'Boat' }], 'Savings'],
  ['that only the member has named', [{ number: '1234', nickname: 'Boat' }], 'Boat'],
  ['whose number the bank keeps to itself', [{ name: 'Savings' }], 'Savings'],
  ['without its number', [{ name: 'Savings', number: '1234' }, { number: false }], 'Savings'],
])('the label of an account %s', (_name, input, label) => {
  expect(getAccountName(...input)).toBe(label);
});

test('accounts elsewhere come last, and capitals before small letters', () => {
  const accounts = ['external A', 'institution a', 'institution Z', 'external B'].map((text): AccountRecord => {
    const [source, name = ''] = text.split(' ');
    return { id: text, source: source as AccountRecord['source'], name, number: '1' };
  });
  expect(accounts.sort(sortAccounts).map(({ id }) => id)).toEqual([
    'institution Z',
    'institution a',
    'external A',
    'external B',
  ]);
});

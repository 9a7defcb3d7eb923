import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { translateToEnglish } from 'testing/translateToEnglish';
import type { AccountRecord } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { keyExtractor, TransactionsList } from './TransactionsList';
import { createTransactionRow } from './useGlobalRow';

const RECORD: TransactionRecord = {
  id: 't9',
  account_id: 'a1',
  amount: -450,
  description: 'Coffee',
  created_at: '2024-03-05T10:00:00-05:00',
  settled_at: '2024-03-06T10:00:00-05:00',
};

test.each([
  ['posted', RECORD, 't9'],
  ['pending', { ...RECORD, settled_at: null }, 'pending-t9Coffee-450'],
])('the key of a %s transaction', (_name, transaction, key) => {
  expect(keyExtractor(transaction)).toBe(key);
});

const ACCOUNT: AccountRecord = { id: 'a1', name: 'Checking', number: '17', source: 'institution', type: 'deposit' };

test.each<[string, Partial<AccountRecord>, Partial<TransactionRecord>, shown: object]>([
  [
    'a place',
    {},
    { location: { city: 'SAN ANTONIO', region_code: 'tx' } },
    { placeAndAccount: 'San Antonio, TX / Checking (17)' },
  ],
  ['a source', {}, { source: 'ach', description: '' }, { description: 'ACH', placeAndAccount: 'ACH / Checking (17)' }],
  ['neither', {}, {}, { placeAndAccount: 'Checking (17)' }],
  ['an account that the member has named', { nickname: 'Boat' }, {}, { placeAndAccount: 'Boat' }],
  ['a check', {}, { source: 'check', description: '', check: { number: '1042' } }, { description: 'Check 1042' }],
  ['money for the member', {}, { amount: 5000 }, { amount: '$50.00', isPositive: true }],
  ['money for a loan', { type: 'credit' }, { amount: 5000 }, { amount: '$50.00', isPositive: false }],
])('among all accounts, a transaction with %s', (_name, account, transaction, shown) => {
  expect(
    createTransactionRow({ ...ACCOUNT, ...account }, { ...RECORD, ...transaction }, translateToEnglish),
  ).toMatchObject(shown);
});

const scroll = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    contentSize: { width: 400, height: 3000 },
    layoutMeasurement: { width: 400, height: 900 },
  },
});

test('a list asks for more once before the first drag and once for each drag that ends at its end', async () => {
  const onEndReached = jest.fn();
  await openScreen('Transactions', () => (
    <TransactionsList sections={[{ title: 'March', data: [RECORD] }]} onEndReached={onEndReached} />
  ));
  const list = screen.getByTestId('transactions-list');
  expect(onEndReached).toHaveBeenCalledTimes(1);
  await fireEvent(list, 'scrollEndDrag', scroll(2100));
  expect(onEndReached).toHaveBeenCalledTimes(1);
  for (const [y, calls] of [
    [500, 1],
    [2100, 2],
    [2100, 3],
  ] as const) {
    await fireEvent(list, 'scrollBeginDrag', scroll(400));
    await fireEvent(list, 'scrollEndDrag', scroll(y));
    await fireEvent(list, 'scrollEndDrag', scroll(y));
    expect(onEndReached).toHaveBeenCalledTimes(calls);
  }
});

/*
 * Tests the transaction list at three levels. The key function and `createTransactionRow` are
 * called directly with variations of one posted record, while paging is tested on a rendered list
 * that receives simulated drag events.
 */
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

// The pending key joins the prefix, id, description and amount: `pending-`, `t9`, `Coffee` and
// `-450`. Both cases share the id `t9`, so only `settled_at` makes their keys differ.
test.each([
  ['posted transaction is its id', RECORD, 't9'],
  ['pending transaction differs from the key after posting', { ...RECORD, settled_at: null }, 'pending-t9Coffee-450'],
])('the list key of a %s', (_name, transaction, key) => {
  expect(keyExtractor(transaction)).toBe(key);
});

const ACCOUNT: AccountRecord = { id: 'a1', name: 'Checking', number: '17', source: 'institution', type: 'deposit' };

// Each case overrides fields of the account and of the transaction, and lists only the row fields
// that it checks. Amounts are in cents: 5000 is shown as $50.00.
test.each<[string, Partial<AccountRecord>, Partial<TransactionRecord>, shown: object]>([
  [
    'a transaction shows its city',
    {},
    { location: { city: 'SAN ANTONIO', region_code: 'tx' } },
    { placeAndAccount: 'San Antonio, TX / Checking (17)' },
  ],
  [
    'a transaction without a city shows its source',
    {},
    { source: 'ach', description: '' },
    { description: 'ACH', placeAndAccount: 'ACH / Checking (17)' },
  ],
  ['a transaction without a city and a source shows only its account', {}, {}, { placeAndAccount: 'Checking (17)' }],
  ['a nickname replaces the name and number of the account', { nickname: 'Boat' }, {}, { placeAndAccount: 'Boat' }],
  [
    'a check with a blank description shows its number',
    {},
    { source: 'check', description: '   ', check: { number: '1042' } },
    { description: 'Check 1042' },
  ],
  ['an incoming amount is highlighted', {}, { amount: 5000 }, { amount: '$50.00', isPositive: true }],
  [
    'a payment to a loan is not highlighted',
    { type: 'credit' },
    { amount: 5000 },
    { amount: '$50.00', isPositive: false },
  ],
])('in the list of all accounts, %s', (_name, account, transaction, shown) => {
  expect(
    createTransactionRow({ ...ACCOUNT, ...account }, { ...RECORD, ...transaction }, translateToEnglish),
  ).toMatchObject(shown);
});

/**
 * The content is 3000 high and the viewport 900, so the list is at its end at y = 2100. At y = 500
 * there are still 1600 left below the screen.
 */
const scroll = (y: number) => ({
  nativeEvent: {
    contentOffset: { x: 0, y },
    contentSize: { width: 400, height: 3000 },
    layoutMeasurement: { width: 400, height: 900 },
  },
});

test('onEndReached is called once before the first drag, and then once per drag to the end of the list', async () => {
  const onEndReached = jest.fn();
  await openScreen('Transactions', () => (
    <TransactionsList sections={[{ title: 'March', data: [RECORD] }]} onEndReached={onEndReached} />
  ));
  const list = screen.getByTestId('transactions-list');
  // This call comes without any drag.
  expect(onEndReached).toHaveBeenCalledTimes(1);
  // The end of a drag that never began must not count, even at the bottom.
  await fireEvent(list, 'scrollEndDrag', scroll(2100));
  expect(onEndReached).toHaveBeenCalledTimes(1);
  for (const [y, calls] of [
    [500, 1],
    [2100, 2],
    [2100, 3],
  ] as const) {
    await fireEvent(list, 'scrollBeginDrag', scroll(400));
    await fireEvent(list, 'scrollEndDrag', scroll(y));
    // The second end event belongs to the same drag and must not add a call. The next round begins
    // a new drag, so it may call again at the same position.
    await fireEvent(list, 'scrollEndDrag', scroll(y));
    expect(onEndReached).toHaveBeenCalledTimes(calls);
  }
});

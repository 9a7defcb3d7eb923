/*
 * Runs the transactions slice, the pending transactions slice and their selectors together in a
 * store that each test creates for itself. The helpers build posted and pending transactions of
 * account "a" and wrap ids into pages, which the tests dispatch in the order in which replies
 * would arrive. The checks then read either the raw state, for pagination and purges, or the
 * selectors, for what is listed and in which order.
 */
import { createTestStore } from 'testing/renderApp';
import { accountsActions } from '@/library';
import { selectRecentActivity, selectTransactionsForAccount } from '../selectors/transactions';
import { actions as pendingActions } from './pendingTransactions';
import type { TransactionRecord } from './transactionRecords';
import { actions } from './transactions';

type Fields = Partial<TransactionRecord>;

const posted = (id: string, fields: Fields = {}): TransactionRecord => ({
  id,
  account_id: 'a',
  amount: -100,
  created_at: '2024-03-01T10:00:00Z',
  settled_at: '2024-03-02T10:00:00Z',
  ...fields,
});
const pending = (id: string, fields: Fields = {}) => posted(id, { settled_at: null, ...fields });

/**
 * List the ids from newest to oldest where pagination matters, because the slice takes the last
 * one as the end of the page. Without `next`, the page counts as the last one.
 */
const page = (ids: string[], next?: string) => ({ transactions: ids.map((id) => posted(id)), links: { next } });

// Each case lists pages as ids, link and accounts. In the first case, the cursor goes from null to
// 8 and then to 6, and the missing link sets `hasMore` to false. In the second, 8 is above the
// cursor 6, so the missing link changes `didFetch` but not `hasMore`.
test.each<[string, pages: [ids: string[], next?: string, accounts?: string[]][], expected: object]>([
  [
    'an older page moves the cursor to its last transaction',
    [[['9', '8'], 'x'], [['7', '6']]],
    { allAccountsCursor: '6', hasMore: false },
  ],
  [
    'a newer page keeps the cursor',
    [[['7', '6'], 'x'], [['9', '8']]],
    { allAccountsCursor: '6', hasMore: true, didFetch: false },
  ],
  [
    'an empty page keeps the cursor',
    [[['7', '6'], 'x'], [[]]],
    { allAccountsCursor: '6', hasMore: true, didFetch: false },
  ],
  [
    'a page of one account only changes the pagination of that account',
    [[['7'], 'x', ['a']]],
    { accountsFetched: { a: 'x' }, didFetch: false, allAccountsCursor: null },
  ],
  [
    'the last page of one account removes its link to the next page',
    [[['7'], undefined, ['a']]],
    { accountsFetched: { a: null } },
  ],
  [
    'a page of two accounts is treated as a page of all accounts',
    [[['7'], 'x', ['a', 'b']]],
    { accountsFetched: {}, didFetch: true, allAccountsCursor: '7' },
  ],
])('%s', (_name, pages, expected) => {
  const { dispatch, getState } = createTestStore();
  for (const [ids, next, accounts] of pages) {
    dispatch(
      actions.receive(
        page(ids, next),
        accounts?.map((id) => ({ id })),
      ),
    );
  }
  expect(getState().transactions).toMatchObject(expected);
});

// In the first case, the new page ends at 14, which is the stored top, so nothing is removed and
// 10 can follow 11. In the second, 17 is later than 14, so 14 to 11 are removed. The late page
// with 10 is then dropped, because 11, the transaction it should follow, is gone.
test.each<[string, last: string[], then: string[], expected: string[]]>([
  [
    'is added to the stored transactions if there is no gap between them',
    ['14', '13'],
    ['16', '15', '14'],
    ['16', '15', '14', '13', '12', '11', '10'],
  ],
  ['replaces the stored transactions if there is a gap between them', ['14', '13'], ['18', '17'], ['18', '17']],
  [
    'counts as newer than the stored transactions if its ids have more digits',
    ['99', '98'],
    ['101', '100', '99'],
    ['101', '100', '99', '98', '12', '11', '10'],
  ],
])('the newest page of an account %s', (_name, last, then, expected) => {
  const { dispatch, getState } = createTestStore();
  // Without `after`, the page counts as the newest one of account "a" and is checked for a gap.
  // With `after`, it is accepted only while that transaction is stored.
  const receive = (ids: string[], after?: string) =>
    dispatch(actions.receive(page(ids, 'x'), [{ id: 'a' }], false, after));
  receive(last);
  receive(['12', '11'], last.at(-1));
  receive(then);
  // This page was requested before the newest page arrived.
  receive(['10'], '11');
  expect(selectTransactionsForAccount(getState(), 'a').map(({ id }) => id)).toEqual(expected);
});

test('an old transaction that was received individually is only listed after its page has loaded', () => {
  const { dispatch, getState } = createTestStore();
  const listIds = () => selectTransactionsForAccount(getState(), 'a').map(({ id }) => id);
  dispatch(actions.receive(page(['14', '13'], 'x'), [{ id: 'a' }]));
  // Transaction 11 isn't stored yet, so it is recorded in `strays`. Listing it now would hide that
  // 12 is still to be loaded.
  dispatch(actions.receive({ transaction: posted('11', { note: 'Shelf' }) }));
  // Transaction 13 is already stored from a page, so the update must not turn it into a stray and
  // drop it from the list.
  dispatch(actions.receive({ transaction: posted('13', { note: 'Desk' }) }));
  expect(listIds()).toEqual(['14', '13']);
  // This page contains 11, which removes it from `strays`.
  dispatch(actions.receive(page(['12', '11'], 'x'), [{ id: 'a' }], false, '13'));
  expect(listIds()).toEqual(['14', '13', '12', '11']);
});

test('an unchanged page keeps the reference of the state', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(actions.receive(page(['9', '8'], 'x')));
  const before = getState().transactions;
  // `page` builds new objects here, so the state keeps its reference only if equal records aren't
  // replaced and the pagination fields get the values they already have.
  dispatch(actions.receive(page(['9', '8'], 'x')));
  expect(getState().transactions).toBe(before);
});

test('purgeOtherAccounts removes transactions of deleted accounts, and purgePending all pending transactions', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(actions.receive({ transactions: [posted('1'), pending('2'), posted('3', { account_id: 'gone' })] }));
  // Only the account counts here, so the pending transaction 2 stays until `purgePending`, which
  // covers all accounts when called without an argument.
  dispatch(actions.purgeOtherAccounts([{ id: 'a' }]));
  expect(Object.keys(getState().transactions.byId)).toEqual(['1', '2']);
  dispatch(actions.purgePending());
  expect(Object.keys(getState().transactions.byId)).toEqual(['1']);
});

test('a response with pending transactions only replaces those of the requested accounts', () => {
  const { dispatch, getState } = createTestStore();
  const pendingIds = () =>
    Object.entries(getState().pendingTransactions.byAccount).map(([id, list]) => [id, ...list.map((one) => one.id)]);
  const older = pending('1');
  // This is 11:00 UTC, an hour after `older`, although its text sorts before 10:00. The expected
  // order therefore requires comparing times, not strings.
  const newer = pending('2', { created_at: '2024-03-01T06:00:00-05:00' });
  dispatch(pendingActions.upsert({ transactions: [older, newer, posted('3'), pending('4', { account_id: 'b' })] }));
  expect(pendingIds()).toEqual([
    ['a', '2', '1'],
    ['b', '4'],
  ]);
  // An empty reply for account "a" leaves it with an empty list and doesn't touch "b". Without
  // `accountIds`, the next reply replaces the lists of all accounts.
  dispatch(pendingActions.upsert({ transactions: [], accountIds: ['a'] }));
  expect(pendingIds()).toEqual([['a'], ['b', '4']]);
  dispatch(pendingActions.upsert({ transactions: [] }));
  expect(pendingIds()).toEqual([]);
});

// Pending amounts are added from the oldest up: 100 - 5 = 95 after transaction 4, then 95 - 20 =
// 75 after transaction 5. The balance 7 of the older posted transaction must not be used.
test.each<[string, postedBalance: number | undefined, expected: (number | undefined)[]]>([
  ['is calculated from the newest posted balance', 100, [75, 95, 100]],
  ['is calculated even if the newest posted balance is 0', 0, [-25, -5, 0]],
  ['is unknown without a posted balance', undefined, [Number.NaN, Number.NaN, undefined]],
])('the balance after a pending transaction %s', (_name, ledger_balance, expected) => {
  const { dispatch, getState } = createTestStore();
  dispatch(actions.receive({ transactions: [posted('3', { ledger_balance }), posted('1', { ledger_balance: 7 })] }));
  const newer = pending('5', { amount: -20, created_at: '2024-03-03T10:00:00Z' });
  // If the pending copy of 3 were counted too, its amount of -100 would lower both calculated
  // balances.
  dispatch(pendingActions.upsert({ transactions: [pending('4', { amount: -5 }), newer, pending('3')] }));
  const list = selectTransactionsForAccount(getState(), 'a');
  // Transaction 3 is both pending and posted, and is listed once.
  expect(list.map(({ id }) => id)).toEqual(['5', '4', '3', '1']);
  expect(list.slice(0, 3).map((transaction) => transaction.ledger_balance)).toEqual(expected);
});

test('the feed shows the five newest transactions of the visible accounts', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(accountsActions.receive({ accounts: [{ id: 'a' }, { id: 'b', hidden: true }] }, true));
  // The ids are shuffled and the dates equal, so the expected order has to come from the ids.
  dispatch(actions.receive(page(['3', '1', '6', '2', '5', '4'])));
  dispatch(actions.receive({ transactions: [posted('9', { account_id: 'b' })] }));
  const hidden = pending('8', { account_id: 'b' });
  // Transaction 6 is also posted and must appear once. Transactions 8 and 9 have the highest ids,
  // but belong to the hidden account.
  dispatch(pendingActions.upsert({ transactions: [pending('7'), pending('6'), hidden] }));
  const activity = selectRecentActivity(getState());
  expect(activity.map(({ transaction, account }) => transaction.id + account.id)).toEqual([
    '7a',
    '6a',
    '5a',
    '4a',
    '3a',
  ]);
  // Transaction 0 changes the state but not the five newest, so the selector must return the same
  // array.
  dispatch(actions.receive({ transactions: [posted('0')] }));
  expect(selectRecentActivity(getState())).toBe(activity);
});

/*
 * Checks how transactions travel from a request URL to the screen. The first tests are pure: they
 * build URLs, turn bank records into display values and derive the balances of pending
 * transactions. The later ones render the request hooks against a practice bank and read the Redux
 * store, because the replies are merged there. Each of those creates its own store and signs in
 * before it renders the hooks.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { inEachTimeZone } from 'testing/timeZones';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { buildUrl, type TransactionQuery } from './api';
import { Transaction } from './Transaction';
import {
  useFetchPendingTransactions,
  useFetchSettledTransactions,
  useTransaction,
  useUpdateTransactionRequest,
} from './transactionRequests';

const bank = setupPracticeBank();

// `q` joins the search text and the settled filter with a space, even if one of them is empty.
// That is why `{}` gives `q=+` and a missing search text leaves a leading `+`. The comma between
// account ids stays as it is, but a slash inside an id becomes `%2F`, so an id can't change the
// path.
test.each<[string, TransactionQuery, url: string]>([
  [
    'the first page of an account',
    { accountIds: ['a1'], settled: true, perPage: 40 },
    'accounts/a1/transactions/?q=+is%3Asettled&per_page=40',
  ],
  [
    'the page after a transaction',
    { accountIds: ['a1', 'a2'], settled: true, perPage: 40, after: 't9' },
    'accounts/a1,a2/transactions/?q=+is%3Asettled&per_page=40&after=t9',
  ],
  [
    'the newest transactions of all accounts',
    { settled: true, page: 1, perPage: 5 },
    'transactions/?q=+is%3Asettled&page=1&per_page=5',
  ],
  [
    'a search with special characters',
    { settled: true, searchQuery: 'coffee & cake', filter: 'x' },
    'transactions/?q=coffee+%26+cake+is%3Asettled&filter=x',
  ],
  ['all transactions', {}, 'transactions/?q=+'],
  [
    'an invalid account id, which is escaped',
    { accountIds: ['../transfers'] },
    'accounts/..%2Ftransfers/transactions/?q=+',
  ],
])('`buildUrl` returns the URL for %s', (_name, query, url) => {
  expect(buildUrl(query)).toBe(url);
});

/**
 * Amounts are in cents: -123456 is shown as -$1,234.56. Both times are 23:30 at UTC-5, which is
 * already 04:30 of the next day in UTC, so converting them to another time zone could change the
 * date.
 */
const RECORD: TransactionRecord = {
  id: 't1',
  account_id: 'a1',
  amount: -123456,
  created_at: '2024-03-06T23:30:00-05:00',
  settled_at: '2024-03-07T23:30:00-05:00',
};
/**
 * Unlike `amount`, the principal is in dollars: 12.5 is shown as $12.50, not as 13 cents.
 */
const spread = (principal_amount?: number | null) => ({
  metadata: { spread_details: { value: { principal_amount } } },
});

inEachTimeZone(() => {
  // `key_date` is the posting date if there is one, otherwise the creation date. A balance of 0 is
  // a real balance, so a check for falsy values would wrongly show dashes. Only repeated spaces
  // are merged, which is why the tab stays.
  test.each<[string, Partial<TransactionRecord>, shown: object]>([
    [
      'that was posted late in the evening keeps its date',
      {},
      { posted_date: '3/7/2024', isPending: false, overview: { key_date: 'March 7, 2024', amount: '-$1,234.56' } },
    ],
    [
      'without a posting date is pending',
      { settled_at: null },
      { posted_date: '', isPending: true, overview: { key_date: 'March 6, 2024', postedDate: '' } },
    ],
    [
      'without a creation date shows its posting date',
      { created_at: undefined },
      { creation_date: '', overview: { key_date: 'March 7, 2024' } },
    ],
    ['with a positive amount has a plus sign', { amount: 5000 }, { overview: { amount: '+$50.00' } }],
    ['without a balance shows two dashes', { ledger_balance: null }, { overview: { resulting_balance: '--' } }],
    [
      'with an invalid balance shows two dashes',
      { ledger_balance: Number.NaN },
      { overview: { resulting_balance: '--' } },
    ],
    ['with a balance of zero shows the balance', { ledger_balance: 0 }, { overview: { resulting_balance: '$0.00' } }],
    [
      'in an overdrawn account shows a negative balance',
      { ledger_balance: -500 },
      { overview: { resulting_balance: '-$5.00' } },
    ],
    [
      'with repeated spaces in its description shows single spaces',
      { description: 'A   B\tC' },
      { overview: { description: 'A B\tC' } },
    ],
    [
      'of a loan shows the paid principal in dollars',
      spread(12.5),
      { overview: { principal: '$12.50', interest: '' } },
    ],
    ['of a loan shows zero if the principal is null', spread(null), { overview: { principal: '$0.00' } }],
  ])('a transaction %s', (_name, fields, shown) => {
    // `toMatchObject` compares only the listed fields, so a case names just what its change
    // affects.
    expect(Transaction.deserialize({ ...RECORD, ...fields })).toMatchObject(shown);
  });
});

test('pending transactions are sorted first, and their balances are calculated from the posted ones', () => {
  // Pending records get no `ledger_balance`, so their balances have to be calculated.
  const pending = (id: string, amount: number) => ({ ...RECORD, id, amount, settled_at: null });
  const records = [{ ...RECORD, ledger_balance: 10000 }, pending('t2', -500), pending('t3', -300)];
  const list = Transaction.sortByPostedDate(records.map((record) => Transaction.deserialize(record)));
  // The calculation goes from the bottom of the list to the top: 100.00 for t1, minus 5.00 gives
  // 95.00 for t2, minus 3.00 gives 92.00 for t3.
  expect(
    Transaction.calculatePendingBalances(list).map(({ id, overview }) => [id, overview?.resulting_balance]),
  ).toEqual([
    ['t3', '$92.00'],
    ['t2', '$95.00'],
    ['t1', '$100.00'],
  ]);
});

/**
 * Shared by the hooks and by the path that is held back below, so that both refer to the same URL.
 */
const ACCOUNTS = { accountIds: ['ada-checking'] };

function useRequests() {
  const update = useUpdateTransactionRequest();
  return {
    pending: useFetchPendingTransactions(),
    pendingOfOne: useFetchPendingTransactions(ACCOUNTS),
    settled: useFetchSettledTransactions(ACCOUNTS),
    update,
  };
}

test('the second page of transactions is added to the first, and a saved note is stored', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useRequests, store);
  // Descending order puts the newest id first and the oldest loaded id last.
  const readIds = () => Object.keys(store.getState().transactions.byId).sort().reverse();
  const fetchPage = async (after?: string) => {
    await act(async () => result.current.settled.send({ after }));
    await waitFor(() => expect(result.current.settled.status).toBe('success'));
  };
  await fetchPage();
  expect(readIds()).toHaveLength(40);
  // The oldest loaded id is the cursor for the next page. A total of 80 shows that the pages don't
  // overlap and that the first one is kept.
  await fetchPage(readIds().at(-1));
  expect(readIds()).toHaveLength(80);
  const [newest = ''] = readIds();

  await act(async () => result.current.update.send(newest, { note: 'For the school' }));
  await waitFor(() => expect(store.getState().transactions.byId[newest]?.note).toBe('For the school'));
  // A second component with the same store sees the note, so it comes from the store and not from
  // the state of the request hook.
  const { result: shown } = await renderAppHook(() => useTransaction(newest), store);
  expect(shown.current).toMatchObject({ id: newest, note: 'For the school' });
});

test("a page of transactions that was requested before a note was saved doesn't overwrite the note", async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useRequests, store);
  // Doesn't wait for success, because the second call is meant to stay unanswered for a while.
  const fetchPage = () => act(async () => result.current.settled.send({}));
  await fetchPage();
  await waitFor(() => expect(result.current.settled.status).toBe('success'));
  // These records are read before the note is saved. They serve as the outdated reply.
  const { byId } = store.getState().transactions;
  const [id = ''] = Object.keys(byId);
  // Has to equal the URL that the hook requests, including the page size of 40, or the request
  // isn't held back.
  const path = buildUrl({ ...ACCOUNTS, settled: true, perPage: 40 });
  await bank.disturb({ path, isHeld: true, answer: { status: 200, body: { transactions: Object.values(byId) } } });
  await fetchPage();
  // `sendAsync` is awaited so that the note is saved before the outdated reply is released.
  await act(async () => result.current.update.sendAsync(id, { note: 'For the school' }));
  await bank.goOn();
  // Once loading has ended, the outdated reply has been handled, and the check below can show
  // whether it replaced the note.
  await waitFor(() => expect(result.current.settled.loading).toBe(false));
  expect(store.getState().transactions.byId[id]?.note).toBe('For the school');
});

test("fetching the pending transactions of one account doesn't add those of other accounts", async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useRequests, store);
  const readPending = () => store.getState().pendingTransactions.byAccount;
  await act(async () => result.current.pending.send());
  await waitFor(() => expect(Object.keys(readPending())).toEqual(['ada-checking']));
  // Booked after the first fetch, so only the second fetch could bring it into the store.
  await bank.book({ accountId: 'ada-household', description: 'Maple Hardware', isPending: true });
  await bank.book({ description: 'Bakery', isPending: true });
  await act(async () => result.current.pendingOfOne.send());
  // Waiting for the new transaction proves that the reply was stored. Without this, the check
  // below could pass too early.
  await waitFor(() => expect(readPending()['ada-checking']?.[0]).toMatchObject({ description: 'Bakery' }));
  expect(readPending()).not.toHaveProperty('ada-household');
});

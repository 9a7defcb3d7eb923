/*
 * Tests listing, searching and changing transactions with the application's own API actions, sent
 * by a signed-in member to the practice bank. `openSession` returns the sender that these tests
 * share, and refusals come back as ordinary bodies, so they can be compared like results. The last
 * test skips the requests and calls the search directly on a bank of its own.
 */
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { API, type TransactionQuery } from '@/hooks/transactions/api';
import type { Action } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createBank } from '../../bank';
import { findTransactions } from './search';

const bank = setupPracticeBank();

/** Returns a function that sends an action as this member and returns the body of the response or error response. */
async function openSession(username = 'ada') {
  const store = createTestStore();
  await signIn(store, username);
  const fetchApi = selectAuthdFetchApi(store.getState());
  return async ({ url, options }: Action) => {
    // An error without a response still fails the test, because `reply` is then undefined.
    const reply = await fetchApi(url, options).catch((error) => error.response);
    return reply.json();
  };
}

const CHECKING = { accountIds: ['ada-checking'], settled: true };

// Amounts are searched as dollars without a sign, so "96.18" finds a booking of -9618 cents. The
// expected descriptions are in order, newest first.
test.each<[string, TransactionQuery, found: (string | undefined)[]]>([
  [
    'ignores upper and lower case',
    { ...CHECKING, searchQuery: 'MAPLE electric', perPage: 1 },
    ['Maple River Electric'],
  ],
  ['finds an amount', { ...CHECKING, searchQuery: '96.18', perPage: 1 }, ['Maple River Electric']],
  ['can be limited to pending transactions', { settled: false }, ['Corner Coffee', 'Paper Lantern Books']],
  ['without a match returns an empty list', { searchQuery: 'zeppelin' }, []],
])('a transaction search %s', async (_name, query, found) => {
  const send = await openSession();
  const { transactions } = await send(API.fetchTransactions(query));
  expect(transactions.map(({ description }: TransactionRecord) => description)).toEqual(found);
});

test('paginating through an account returns its whole history, with a correct balance after each transaction', async () => {
  const send = await openSession();
  const history: TransactionRecord[] = [];
  let hasMore = true;
  while (hasMore) {
    // The first request has no `after`. Each later one continues below the oldest transaction
    // received so far, until a page comes without a `next` link.
    const page = await send(API.fetchTransactions({ ...CHECKING, perPage: 40, after: history.at(-1)?.id }));
    history.push(...page.transactions);
    hasMore = 'next' in page.links;
  }
  expect(history.at(-1)?.description).toBe('Opening balance');
  const balances = history.map(({ ledger_balance }) => ledger_balance);
  // The history runs from newest to oldest, so the entry at `index + 1` holds the balance before
  // this transaction. For example, 5000 followed by an amount of -250 must give 4750. The opening
  // balance has no earlier entry and starts from 0.
  const expected = history.map(({ amount }, index) => (balances[index + 1] ?? 0) + amount);
  expect(balances).toEqual(expected);
});

// The list is sorted by id and not by date, so this also checks that a new booking gets an id
// above the existing ones.
test('a newly booked transaction is first in the list', async () => {
  const send = await openSession();
  await bank.book({ description: 'Bakery', amount: -250 });
  const { transactions } = await send(API.fetchTransactions({ settled: true, page: 1, perPage: 5 }));
  expect(transactions[0]).toMatchObject({ description: 'Bakery', amount: -250 });
});

// One account of another member is enough to refuse the whole request, even though the other
// account is the member's own. Empty values count as changes too, so an empty note with an empty
// list of tags is still two changes.
test.each<[string, Action, id: string]>([
  [
    "a request for another member's transactions",
    API.fetchTransactions({ accountIds: ['ada-card', 'tom-car'] }),
    'account_not_found',
  ],
  ['a note on an unknown transaction', API.updateOne('none', { note: 'Mine' }), 'transaction_not_found'],
  [
    'a change to the note and the tags in one request',
    { url: 'transactions/1', options: { method: 'PUT', payload: { note: '', tags: [] } } },
    'failed',
  ],
  ['a page size of 0', { url: 'transactions/?q=+&per_page=0' }, 'failed'],
])('the bank rejects %s', async (_name, action, id) => {
  const send = await openSession();
  expect(await send(action)).toMatchObject({ id });
});

test('the member for performance tests has 12 accounts with 20,000 transactions', () => {
  const accounts = createBank().accounts.findAll('member-rita');
  expect(accounts).toHaveLength(12);
  // Without `per_page` a page has 20 entries, so `hasMore` is true, while `total` counts the
  // matches in all 12 accounts.
  expect(findTransactions(accounts, { q: 'is:settled' })).toMatchObject({ total: 20000, hasMore: true });
});

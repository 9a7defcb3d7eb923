import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { API, type TransactionQuery } from '@/hooks/transactions/api';
import type { Action } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createBank } from '../../bank';
import { findTransactions } from './search';

const bank = setupPracticeBank();

/** Sends what the application sends, and gives the reply or the refusal. */
async function openSession(username = 'ada') {
  const store = createTestStore();
  await signIn(store, username);
  const fetchApi = selectAuthdFetchApi(store.getState());
  return async ({ url, options }: Action) => {
    const reply = await fetchApi(url, options).catch((error) => error.response);
    return reply.json();
  };
}

const CHECKING = { accountIds: ['ada-checking'], settled: true };

test.each<[string, TransactionQuery, found: (string | undefined)[]]>([
  ['words', { ...CHECKING, searchQuery: 'MAPLE electric', perPage: 1 }, ['Maple River Electric']],
  ['an amount', { ...CHECKING, searchQuery: '96.18', perPage: 1 }, ['Maple River Electric']],
  ['what is pending', { settled: false }, ['Corner Coffee', 'Paper Lantern Books']],
  ['what is not there', { searchQuery: 'zeppelin' }, []],
])('a search finds %s', async (_name, query, found) => {
  const send = await openSession();
  const { transactions } = await send(API.fetchTransactions(query));
  expect(transactions.map(({ description }: TransactionRecord) => description)).toEqual(found);
});

test('a history ends with the opening of its account, and each balance follows from the one before', async () => {
  const send = await openSession();
  const history: TransactionRecord[] = [];
  let hasMore = true;
  while (hasMore) {
    const page = await send(API.fetchTransactions({ ...CHECKING, perPage: 40, after: history.at(-1)?.id }));
    history.push(...page.transactions);
    hasMore = 'next' in page.links;
  }
  expect(history.at(-1)?.description).toBe('Opening balance');
  const balances = history.map(({ ledger_balance }) => ledger_balance);
  const expected = history.map(({ amount }, index) => (balances[index + 1] ?? 0) + amount);
  expect(balances).toEqual(expected);
});

test('a transaction that arrives is the newest', async () => {
  const send = await openSession();
  await bank.book({ description: 'Bakery', amount: -250 });
  const { transactions } = await send(API.fetchTransactions({ settled: true, page: 1, perPage: 5 }));
  expect(transactions[0]).toMatchObject({ description: 'Bakery', amount: -250 });
});

test.each<[string, Action, id: string]>([
  ["another member's account", API.fetchTransactions({ accountIds: ['ada-card', 'tom-car'] }), 'account_not_found'],
  ["a note on another member's transaction", API.updateOne('none', { note: 'Mine' }), 'transaction_not_found'],
  [
    'a note and tags at once',
    { url: 'transactions/1', options: { method: 'PUT', payload: { note: '', tags: [] } } },
    'failed',
  ],
  ['a page without a size', { url: 'transactions/?q=+&per_page=0' }, 'failed'],
])('the bank refuses %s', async (_name, action, id) => {
  const send = await openSession();
  expect(await send(action)).toMatchObject({ id });
});

test('the busy member has twelve accounts with twenty thousand transactions', () => {
  const accounts = createBank().accounts.findAll('member-rita');
  expect(accounts).toHaveLength(12);
  expect(findTransactions(accounts, { q: 'is:settled' })).toMatchObject({ total: 20000, hasMore: true });
});

/*
 * Checks which requests the account screen sends, by comparing the paths that a practice bank has
 * received. One test drives `BackgroundActions` through the event bus, and the other asks
 * `useAccountTransactions` for the next page. Whole lists of paths are compared, so an extra
 * request fails a test just as a lacking one does.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, renderInApp, signIn } from 'testing/renderApp';
import { actions as pendingActions } from '@/store/slices/pendingTransactions';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { actions as transactionActions } from '@/store/slices/transactions';
import accountEventBus from './AccountEvents';
import { BackgroundActions } from './BackgroundActions';
import { useAccountTransactions } from './useAccountTransactions';

const bank = setupPracticeBank();

async function openStore() {
  const store = createTestStore();
  await signIn(store);
  return store;
}

/**
 * Signing in requests `tokens/`, which is dropped so that the lists hold only what the tested code
 * has sent.
 */
const readPaths = async () => (await bank.requests()).map(({ path }) => path).filter((path) => path !== 'tokens/');

const SETTLED = 'accounts/ada-checking/transactions/?q=+is%3Asettled&per_page=40';

test('a refresh fetches all data of the displayed account, and nothing after the screen has unmounted', async () => {
  const store = await openStore();
  // Starting with another account shows that the subscription follows the prop: an outdated one
  // would request paths of `ada-card`.
  const { rerender, unmount } = await renderInApp(<BackgroundActions accountId="ada-card" />, store);
  await rerender(<BackgroundActions accountId="ada-checking" />);
  await act(async () => accountEventBus.refreshAll());
  const { accounts, transactions, pendingTransactions, accountHolds } = store.getState();
  // The slices are compared by identity, since a reducer that stores a reply replaces its slice
  // with a new object.
  await waitFor(() => {
    const state = store.getState();
    expect(state.accounts).not.toBe(accounts);
    expect(state.transactions).not.toBe(transactions);
    expect(state.pendingTransactions).not.toBe(pendingTransactions);
    expect(state.accountHolds.byId['ada-checking']?.holds).toHaveLength(1);
  });
  expect(accountHolds.byId).not.toHaveProperty('ada-card');
  // Sorted, because the requests run side by side and their order isn't part of the test.
  expect((await readPaths()).sort()).toEqual([
    'accounts/ada-checking/',
    'accounts/ada-checking/holds',
    SETTLED,
    'accounts/ada-checking/transactions/?q=+is%3Aunsettled&per_page=1000',
    'payees/?',
    'payments/?category=scheduled',
    'transfers/scheduled',
  ]);
  await unmount();
  await act(async () => accountEventBus.refreshAll());
  // The bank's list keeps growing during a test, so a count that is still seven means that the
  // second refresh sent nothing.
  expect(await readPaths()).toHaveLength(7);
});

const posted = (id: string): TransactionRecord => ({
  id,
  account_id: 'ada-checking',
  amount: -100,
  created_at: '2024-03-01T10:00:00Z',
  settled_at: '2024-03-02T10:00:00Z',
});
/**
 * `day` must be a single digit because of the fixed zero before it: 2 gives `2024-03-02`.
 */
const pending = (id: string, day: number) => ({
  ...posted(id),
  settled_at: null,
  created_at: `2024-03-0${day}T10:00:00Z`,
});

// In the last case, the record with id 9 is from 2 March and the one with id 8 from 3 March, so
// the date decides which is oldest, not the id. With an empty history there is no last record, and
// the path gets no `after`.
test.each<[string, known: TransactionRecord[], after: string]>([
  ['starts from the beginning if the history is empty', [], ''],
  ['follows the oldest posted transaction', [pending('9', 3), posted('7'), posted('8')], '&after=7'],
  ['follows the oldest pending transaction if none is posted', [pending('9', 2), pending('8', 3)], '&after=9'],
])('at the end of the transaction history, the next page %s', async (_name, known, after) => {
  const store = await openStore();
  // Only records with a settlement date go into the settled slice, while the pending slice
  // receives all of them.
  store.dispatch(transactionActions.receive({ transactions: known.filter(({ settled_at }) => settled_at) }));
  store.dispatch(pendingActions.upsert({ transactions: known }));
  const { result } = await renderAppHook(() => useAccountTransactions('ada-checking'), store);
  expect(result.current.sections).toMatchObject([{ title: 'Transaction history' }]);
  // The first request is still running at the second call.
  await act(async () => {
    result.current.fetchMoreTransactions();
  });
  await act(async () => result.current.fetchMoreTransactions());
  await waitFor(() => expect(result.current.loading).toBe(false));
  // Two calls lead to one path, so a call during a running request must not send another.
  expect(await readPaths()).toEqual([SETTLED + after]);
});

/*
 * Tests the accounts from the response to the lists that screens show: hooks load them from the
 * practice bank, the slice stores the records, and selectors and group functions derive the lists.
 * The first tests sign in and use the bank's data, while the later ones dispatch small records or
 * build accounts directly. Several tests compare references, because an unchanged account or list
 * has to remain the same object.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { Account } from '../../models/Account';
import type { AccountRecord } from '../../models/AccountRecord';
import { endToEndTestActions } from '../features/slice';
import { type AccountSort, createGroups, filterAccounts } from './groups';
import {
  useAccounts,
  useFetchAccountSorting,
  useFetchAccounts,
  useValidTransferDestinations,
  useValidTransferSources,
} from './hooks';
import { selectAccounts, selectBAccount, selectBAccounts, selectMinimumPayment, selectOneAccount } from './selectors';
import { accountsActions } from './slice';

const bank = setupPracticeBank();

/**
 * Calls all hooks in one component, so that a single render shows how they react to the same
 * store. The two `without…` lists differ from their counterparts in the last or first argument,
 * which leaves out external accounts.
 */
function useEverything() {
  return {
    fetchAccounts: useFetchAccounts(),
    fetchSorting: useFetchAccountSorting(),
    accounts: useAccounts(),
    sources: useValidTransferSources('ada-savings'),
    withoutPull: useValidTransferSources('ada-savings', true, false),
    destinations: useValidTransferDestinations(true, 'ada-checking'),
    withoutPush: useValidTransferDestinations(false, 'ada-checking'),
  };
}

async function load() {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useEverything, store);
  await act(async () => {
    result.current.fetchAccounts.send();
    result.current.fetchSorting.send();
  });
  await waitFor(() => expect(result.current.accounts).not.toHaveLength(0));
  // The sorting comes from a separate request. Without this wait, a test could read it before it
  // is stored.
  await waitFor(() => expect(result.current.fetchSorting.loading).toBe(false));
  return { store, result };
}

const idsOf = (accounts: Account[]) => accounts.map(({ id }) => id);

test('accounts are grouped by type and sorted by the setting of the member', async () => {
  const { store } = await load();
  const { sorting } = store.getState().accountSorting;
  const groups = createGroups(selectBAccounts(store.getState()), sorting);
  // Compares the order of the groups as well as the order inside them. `ada-household` is listed
  // under the favorites only, not a second time under its type.
  expect(groups.map(({ title, accountIds }) => [title, accountIds])).toEqual([
    ['Favorites', ['ada-household']],
    ['Checking', ['ada-checking']],
    ['Savings', ['ada-savings', 'ada-holiday']],
    ['Credit cards', ['ada-card']],
    ['Loans', ['ada-mortgage']],
    ['CDs', ['ada-certificate']],
    ['External', ['ada-champlain', 'ada-granite']],
  ]);
});

test('transfers require verified accounts, and the ACH feature for external accounts', async () => {
  const { store, result } = await load();
  // Wrapped in `act`, because the mounted hooks have to render with the new feature before the
  // lists are read.
  const switchAch = (ach: boolean) => act(async () => store.dispatch(endToEndTestActions.setFeatures({ ach })));
  await switchAch(true);
  // `ada-savings` is missing because it is the other side of the transfer. The card, the mortgage
  // and the certificate are no sources either.
  const others = ['ada-checking', 'ada-household', 'ada-holiday'];
  expect(idsOf(result.current.sources)).toEqual([...others, 'ada-champlain']);
  expect(idsOf(result.current.withoutPull)).toEqual(others);
  // Unlike the sources, destinations include the card and the mortgage. `ada-granite` is in
  // neither list, although it is external like `ada-champlain`.
  const inside = ['ada-household', 'ada-savings', 'ada-holiday', 'ada-card', 'ada-mortgage'];
  expect(idsOf(result.current.destinations)).toEqual([...inside, 'ada-champlain']);
  expect(idsOf(result.current.withoutPush)).toEqual(inside);
  await switchAch(false);
  expect(idsOf(result.current.sources)).toEqual(others);
  expect(idsOf(result.current.destinations)).toEqual(inside);
});

// The second answer has status 200, but must count as an error too. Otherwise a body without a
// list could empty the stored accounts.
test.each([
  ['an error response', { status: 500, body: {} }],
  ['a response without accounts', { status: 200, body: {} }],
])('%s keeps the stored accounts', async (_name, answer) => {
  const { result } = await load();
  const { accounts } = result.current;
  // Set up after the first load, so that there are stored accounts to keep.
  await bank.disturb({ path: 'accounts/', answer });
  await act(async () => result.current.fetchAccounts.send());
  await waitFor(() => expect(result.current.fetchAccounts.error).toBe(true));
  // The same array, not just an equal one, so a failed refresh gives screens no reason to render
  // again.
  expect(result.current.accounts).toBe(accounts);
});

const record = (id: string, more: Partial<AccountRecord> = {}): AccountRecord => ({
  id,
  source: 'institution',
  ...more,
});

test('an account keeps its reference until its own record changes', () => {
  const store = createTestStore();
  const select = (id: string) => selectBAccount(store.getState(), id);
  // `true` marks the list as complete: stored accounts that aren't in it are removed. Without it,
  // accounts are only added or updated.
  store.dispatch(accountsActions.receive({ accounts: [record('a'), record('b')] }, true));
  const [all, a, b] = [selectBAccounts(store.getState()), select('a'), select('b')];
  // Equal content in new objects, as after a refresh without changes. The selectors must still
  // return the earlier references.
  store.dispatch(accountsActions.receive({ accounts: [record('a'), record('b')] }, true));
  expect(selectBAccounts(store.getState())).toBe(all);
  store.dispatch(accountsActions.receive({ account: record('b', { name: 'New' }) }));
  // Only `b` was received, so `a` must not be created again.
  expect(select('a')).toBe(a);
  expect(select('b')).not.toBe(b);
  expect(select('b').name).toBe('New');
});

test('a complete list replaces the stored accounts, and a single account is added to them', () => {
  const { dispatch, getState } = createTestStore();
  const ids = () => Object.keys(getState().accounts.byId);
  dispatch(accountsActions.receive({ accounts: [record('a'), record('b')] }, true));
  dispatch(accountsActions.receive({ account: record('c') }));
  expect(ids()).toEqual(['a', 'b', 'c']);
  dispatch(accountsActions.unlink({ accounts: [{ id: 'a' }] }));
  expect(ids()).toEqual(['b', 'c']);
  // `b` is removed here because the list is complete and doesn't contain it.
  dispatch(accountsActions.receive({ accounts: [record('c')] }, true));
  expect(ids()).toEqual(['c']);
  expect(selectOneAccount(getState(), 'b')).toBeUndefined();
  expect(selectOneAccount(getState(), '')).toBeUndefined();
});

test('`selectAccounts` omits external accounts, and external loans have no minimum payment', () => {
  const { dispatch, getState } = createTestStore();
  const loan_details = { minimum_payment: 2500 };
  const accounts = [
    record('loan', { loan_details }),
    record('paid', { loan_details: { minimum_payment: 0 } }),
    record('linked', { source: 'external', loan_details }),
  ];
  dispatch(accountsActions.receive({ accounts }));
  // Missing and empty `ids` both select all accounts that aren't external.
  const select = (ids?: string[]) => selectAccounts(getState(), ids).map(({ id }) => id);
  // `linked` is left out even when its ID is requested.
  expect([select(), select([]), select(['loan', 'linked'])]).toEqual([['loan', 'paid'], ['loan', 'paid'], ['loan']]);
  // Only `loan` has an amount due. A minimum payment of 0, an external loan and an unknown ID all
  // result in null.
  const due = ['loan', 'paid', 'linked', 'gone'].map((id) => selectMinimumPayment(getState(), id));
  expect(due).toEqual([2500, null, null, null]);
});

describe('account lists', () => {
  // The common product type puts all three accounts into one group, so only the sorting decides
  // their order.
  const deposit = (id: string, name: string, number: string, available: number) =>
    Account.deserialize(record(id, { name, number, product: { type: 'checking' }, balances: { available } }));
  const accounts = [
    deposit('1', 'beta', '30', 900),
    deposit('2', 'Alpha', '20', 10000),
    deposit('3', 'Gamma', '10', 500),
  ];

  // The values tell similar sort orders apart. A case-sensitive sort would put `beta` last and
  // return 2, 3, 1 instead of 2, 1, 3. Balances compared as text would put 900 before 10000, and
  // so account 1 before account 2.
  test.each<[AccountSort['sort_by'], AccountSort['order'], ids: string[]]>([
    ['alphabetically', 'ascending', ['2', '1', '3']],
    ['alphabetically', 'descending', ['3', '1', '2']],
    ['by_balance', 'descending', ['2', '1', '3']],
    ['by_account_number', 'ascending', ['3', '2', '1']],
  ])('accounts are sorted %s, %s', (sort_by, order, ids) => {
    const [group] = createGroups(accounts, [{ group_name: 'checking', sort_by, order }]);
    expect(group?.accountIds).toEqual(ids);
  });

  test('the account search is case-insensitive and does not support regular expressions', () => {
    // The predicate excludes account 3, so `gamma` finds nothing although the name matches. `.*`
    // is searched as plain text, which no account contains.
    const find = (text: string) => idsOf(filterAccounts(accounts, ({ id }) => id !== '3', text));
    expect([find(''), find('ALPHA'), find('.*'), find('gamma')]).toEqual([['1', '2'], ['2'], [], []]);
  });
});

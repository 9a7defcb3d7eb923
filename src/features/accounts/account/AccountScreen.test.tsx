/*
 * Opens the account screen against a practice bank and checks what a member sees, which requests
 * are sent and which routes are opened. Most tests open the screen, wait until its first requests
 * are answered, and then look at the screen, the store or the bank's list of requests. Failures
 * are arranged with `bank.disturb` before the request they concern, and its paths include the
 * query, so a changed page size or filter must be changed here too.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { waitOneSecond } from 'testing/waitOneSecond';
import { accountsActions } from '@/library';
import type { AppStore } from '@/store/setupStore';
import { fetchAccounts } from '@/store/thunks/fetches';
import accountEventBus from '../data/AccountEvents';
import { AccountListScreen } from '../list/AccountListScreen';
import { AccountScreen } from './AccountScreen';

const bank = setupPracticeBank();

const institution = { features: { ach: true, recent_wires_business: true } };

/**
 * The default member is `ada`. Business accounts such as `birch-operating` need `carl`.
 */
const openAccount = (id: string, member = 'ada') =>
  openScreen('Account', AccountScreen, { id }, { member, institution });

/** Waits for the responses to the screen's first requests. */
async function comesToRest({ getState }: AppStore, id: string) {
  // `waitFor` repeats the block until all three checks pass in the same attempt. The ids are given
  // as arrays so that each is taken as one key. An account without a holds entry yields
  // `undefined` instead of `false`, so this also waits for the holds request to begin.
  await waitFor(() => {
    const { transactions, pendingTransactions, accountHolds } = getState();
    expect(transactions.accountsFetched).toHaveProperty([id]);
    expect(pendingTransactions.byAccount).toHaveProperty([id]);
    expect(accountHolds.byId[id]?.isFetching).toBe(false);
  });
}

test('an account shows its available balance, holds and transactions', async () => {
  const { opened, store } = await openAccount('ada-checking');
  await comesToRest(store, 'ada-checking');
  // Requires a dollar sign, digits with optional commas and exactly two decimals, so `$5,210.33`
  // matches and a placeholder does not.
  expect(await screen.findByTestId('headline-value')).toHaveTextContent(/^\$[\d,]+\.\d\d$/);
  expect(await screen.findByRole('header', { name: 'Holds', expanded: false })).toBeOnTheScreen();
  expect(await screen.findByText('Corner Coffee')).toBeOnTheScreen();
  expect(screen.getAllByText('Pending')).toHaveLength(2);
  await userEvent.press(screen.getByRole('button', { name: 'Transfer funds' }));
  expect(opened).toEqual([{ name: 'Transfer', params: { fromAccount: { id: 'ada-checking' } }, pop: true }]);
});

const NEWER = { internal_transfers: true, mobile_transfers_redesign: true };
const PRINCIPAL = { mobile_loan_payment_optionality: true, loan_principal_payment: true };

// Each row lists the account, the feature flags, the other accounts that the member has, and the
// expected route. A row without a route expects that there is no button to press.
test.each<[string, id: string, features: Record<string, boolean>, others: string[], route?: string]>([
  ['opens the new transfer form for a deposit account', 'ada-savings', NEWER, ['ada-checking'], 'TransferFundsHome'],
  ['is hidden if a deposit account is the only account', 'ada-savings', NEWER, []],
  ['opens the new transfer form for a credit card', 'ada-card', NEWER, ['ada-checking'], 'TransferFundsHome'],
  ['opens the old transfer form for a loan', 'ada-mortgage', NEWER, ['ada-checking'], 'Transfer'],
  [
    'opens the new transfer form for a loan if a feature flag allows it',
    'ada-mortgage',
    { ...NEWER, enable_loans_in_transfer_flow: true },
    ['ada-checking'],
    'TransferFundsHome',
  ],
  [
    'opens the payment options of a loan if its principal can be paid separately',
    'ada-mortgage',
    { ...NEWER, ...PRINCIPAL },
    ['ada-checking'],
    'LoanOptionality',
  ],
  [
    'opens the card payment of a loan, even if it is the only account',
    'ada-mortgage',
    { ...NEWER, mobile_loan_payments: true },
    [],
    'LoanPayByCard',
  ],
  ['is hidden if a loan is the only account', 'ada-mortgage', { ...NEWER, ...PRINCIPAL }, []],
])('the transfer button %s', async (_name, id, features, others, route = '') => {
  const surroundings = { member: 'ada', institution: { features }, given: [fetchAccounts()] };
  const { store, opened } = await openScreen('Account', AccountScreen, { id }, surroundings);
  // Keeps only the tested account and those in `others`, because the button depends on whether the
  // member has another account. With an empty `others`, just the tested account remains.
  const kept = Object.values(store.getState().accounts.byId).filter((account) => [id, ...others].includes(account.id));
  await act(async () => store.dispatch(accountsActions.receive({ accounts: kept }, true)));
  // `queryByRole` returns null for a hidden button, which is the expected result in some rows. The
  // pattern covers both labels, since loans and cards ask for a payment.
  const button = screen.queryByRole('button', { name: /^(Transfer funds|Make a payment)$/ });
  if (button) {
    await userEvent.press(button);
  }
  // `toMatchObject` ignores the route's parameters but compares the array's length. An empty array
  // therefore proves that no route was opened, and a button that is missing by mistake fails the
  // rows that name a route.
  expect(opened).toMatchObject(route ? [{ name: route }] : []);
});

test('an account is fetched again when its screen regains focus', async () => {
  const screens = { Transfer: () => null };
  const { store } = await openScreen('Account', AccountScreen, { id: 'ada-savings' }, { member: 'ada', screens });
  await comesToRest(store, 'ada-savings');
  await act(async () => navigation.navigate('Transfer'));
  await act(async () => navigation.goBack());
  // One request comes from opening the screen and the other from returning to it.
  await waitFor(async () => expect(await bank.requests('accounts/ada-savings/')).toHaveLength(2));
});

test('pressing an account twice sends each request only once', async () => {
  const screens = { Account: AccountScreen };
  const given = [fetchAccounts()];
  const { store } = await openScreen('AccountList', AccountListScreen, undefined, { member: 'ada', screens, given });
  const row = await screen.findByText(/^Household Checking/);
  // The two presses follow each other without waiting for the account's requests, as in a quick
  // double tap.
  await fireEvent.press(row);
  await fireEvent.press(row);
  await comesToRest(store, 'ada-household');
  // Without the page size, two requests for the same list count as duplicates even if they ask for
  // different numbers of rows.
  const questions = (await bank.requests()).map(({ path }) => path.replace(/&per_page=.*/, ''));
  expect(questions).toHaveLength(new Set(questions).size);
});

test('a credit card shows its balance, minimum payment and payment button', async () => {
  const { store } = await openAccount('ada-card');
  await comesToRest(store, 'ada-card');
  expect(screen.getAllByTestId('headline-title')).toHaveLength(2);
  expect(screen.getByText(/^Minimum payment \(due /)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Make a payment' })).toBeOnTheScreen();
});

test('a business account lists its recent wires, and pressing a wire opens its details', async () => {
  const { store } = await openAccount('birch-operating', 'carl');
  await comesToRest(store, 'birch-operating');
  await userEvent.press(await screen.findByRole('header', { name: 'Recent wires', expanded: false }));
  expect(screen.getByText('Wire to Kingdom Timber')).toBeOnTheScreen();
  expect(screen.getByText('$18,750.00')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: /^Wire to Kingdom Timber/ }));
  expect(await screen.findByText('Invoice 2217 paid in full')).toBeOnTheScreen();
  // Details that are opened from the account's history offer no approval.
  expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
});

test('recent wires are not requested if their feature flag is off', async () => {
  const { store } = await openAccount('ada-checking');
  await comesToRest(store, 'ada-checking');
  // `openAccount` uses the same institution as the test above, yet here no wires are expected: the
  // flag that is on doesn't cover this account.
  expect((await bank.requests()).map(({ path }) => path)).not.toContain('wires?account_uuid=ada-checking');
});

test('an unknown account shows a loading state, and then that it was not found', async () => {
  // The screen is opened as `ada`, whose accounts don't include this id.
  await openAccount('tom-checking');
  expect(screen.getByRole('progressbar', { name: 'Loading' })).toBeOnTheScreen();
  expect(await screen.findByText('We could not find this account.')).toBeOnTheScreen();
});

test('transactions that failed to load show an error, and a tap retries the request', async () => {
  const path = 'accounts/ada-savings/transactions/?q=+is%3Asettled&per_page=40';
  await bank.disturb({ path, answer: { status: 500 } });
  await openAccount('ada-savings');
  const notice = 'We cannot load your transactions. Please tap to try again.';
  // The test doesn't lift the disturbance itself. The rows expected below depend on the retry
  // being answered normally.
  await userEvent.press(await screen.findByRole('button', { name: notice }));
  expect((await screen.findAllByTestId('transaction-row')).length).toBeGreaterThan(1);
  expect(screen.queryByText(/We cannot load/)).toBeNull();
});

// The last value is the number of banners expected. A 403 means that the member may not see
// scheduled bills, so trying again would not help.
test.each([
  ['fails shows an error', 500, 1],
  ['is forbidden shows no error', 403, 0],
])('a request for scheduled bills that %s', async (_name, status, count) => {
  await bank.disturb({ path: 'payments/?category=scheduled', answer: { status } });
  const surroundings = { member: 'ada', institution: { features: { bill_pay: true } } };
  const { store } = await openScreen('Account', AccountScreen, { id: 'ada-savings' }, surroundings);
  await comesToRest(store, 'ada-savings');
  await waitFor(() => expect(store.getState().billPay.payees.isKnown).toBe(true));
  // A count of 0 is already met at the first attempt, so the waits above have to come first to let
  // the responses arrive.
  await waitFor(() => expect(screen.queryAllByText(/^We cannot load scheduled/)).toHaveLength(count));
});

test('a failed refresh in the background keeps the account’s data, and shows no error', async () => {
  const { store } = await openAccount('ada-savings');
  await comesToRest(store, 'ada-savings');
  // The paths are taken from the requests that the screen really sent, so that the same requests
  // fail when they are repeated.
  const paths = (await bank.requests())
    .map(({ path }) => path)
    .filter((path) => /transactions|holds|scheduled/.test(path));
  for (const path of paths) {
    await bank.disturb({ path, answer: { status: 500 } });
  }
  await act(async () => accountEventBus.refreshAll());
  // The expected result is that nothing changes, so there is no event to wait for, and a fixed
  // time has to pass instead.
  await waitOneSecond();
  expect(screen.getAllByTestId('transaction-row').length).toBeGreaterThan(1);
  expect(screen.queryByText(/We cannot load/)).toBeNull();
});

// The settled transactions still load in the first row, so the message says "some of" your
// transactions. Missing wires are reported by the banner above the sections instead.
test.each([
  [
    'pending transactions',
    'accounts/birch-operating/transactions/?q=+is%3Aunsettled&per_page=1000',
    /^We cannot load some of/,
  ],
  ['recent wires', 'wires?account_uuid=birch-operating', /^We cannot load scheduled transactions, holds and wires/],
])('an error is shown if only the %s fail to load', async (_name, path, notice) => {
  await bank.disturb({ path, answer: { status: 500 } });
  await openAccount('birch-operating', 'carl');
  await userEvent.press(await screen.findByText(notice));
  await waitFor(() => expect(screen.queryByText(notice)).toBeNull());
  expect(screen.getAllByTestId('transaction-row').length).toBeGreaterThan(1);
});

test('"No transactions yet" is not shown before the pending transactions have loaded', async () => {
  const pathOf = (state: string, count: number) =>
    `accounts/ada-savings/transactions/?q=+is%3A${state}&per_page=${count}`;
  await bank.disturb({ path: pathOf('settled', 40), answer: { status: 200, body: { transactions: [] } } });
  // The pending request stays open until `goOn` and then fails. In between, the settled list is
  // known to be empty, but the pending one is not known yet.
  await bank.disturb({ path: pathOf('unsettled', 1000), isHeld: true, answer: { status: 500 } });
  const { store } = await openAccount('ada-savings');
  await waitFor(() => expect(store.getState().transactions.accountsFetched).toHaveProperty(['ada-savings']));
  // The title appears only after the content above the history has loaded. Without this wait, the
  // check below could pass merely because the history is still hidden.
  await screen.findByText('Transaction history');
  expect(screen.queryByText('No transactions yet')).toBeNull();
  await bank.goOn();
  expect(await screen.findByText(/^We cannot load your transactions/)).toBeOnTheScreen();
});

test('opening another account on the same screen doesn’t wait for requests of the previous one', async () => {
  const pathOf = (id: string) => `accounts/${id}/transactions/?q=+is%3Asettled&per_page=40`;
  // This response is held for the rest of the test, so the second account's request must be sent
  // while the first is still open.
  await bank.disturb({ path: pathOf('ada-savings'), isHeld: true });
  await openScreen('Account', AccountScreen, { id: 'ada-savings' }, { member: 'ada' });
  await screen.findByTestId('headline-value');
  await act(async () => navigation.navigate('Account', { id: 'ada-card' }));
  await waitFor(async () => expect(await bank.requests(pathOf('ada-card'))).toHaveLength(1));
  expect((await screen.findAllByText('The Covered Bridge')).length).toBeGreaterThan(1);
});

/*
 * Opens the account list on a test store and checks what the member sees and what reaches the
 * practice bank. Tests of the display put accounts into the store with `open`, and compare the
 * visible texts from top to bottom with `readList`. Tests of fetching and saving use a signed-in
 * member, and change the replies of the bank with `bank.disturb`. A disturbance has to be set up
 * before the press that sends the request.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { waitOneSecond } from 'testing/waitOneSecond';
import { withTexts } from 'testing/withTexts';
import { type AccountRecord, type AccountSort, accountSortingActions, accountsActions } from '@/library';
import { selectHiddenAccountIds } from '@/store/selectors/accounts';
import { fetchAccounts } from '@/store/thunks/fetches';
import { AccountListScreen } from './AccountListScreen';

const bank = setupPracticeBank();

/**
 * Overrides for the defaults of `createAccount`, with `cents` as a shorthand that fills the three
 * balances at once.
 */
interface Seed extends Partial<AccountRecord> {
  cents?: number;
  product?: { type: string };
}

function createAccount(name: string, { cents, ...more }: Seed = {}): AccountRecord {
  // Amounts are in cents, so 1010 is shown as $10.10. Without an amount the balances stay empty,
  // and the row shows only its name, like "Market - 0001" in the first test.
  const balances = cents === undefined ? {} : { primary: cents, available: cents, ledger: cents };
  const product = { type: 'checking' };
  // The name is also the id, so two accounts in one test need different names. `more` is spread
  // last so that it can replace the defaults. The shared number is why the rows end in 0001.
  return { id: name, name, number: '990001', source: 'institution', type: 'deposit', product, balances, ...more };
}

function open(accounts: AccountRecord[], account_sorting: AccountSort[] = []) {
  const given = [accountsActions.receive({ accounts }), accountSortingActions.receive({ account_sorting })];
  return openScreen('AccountList', AccountListScreen, undefined, { given });
}

/** Returns all texts below the title, from top to bottom. */
function readList(): string[] {
  // The pattern skips texts that start with a symbol other than a dollar sign or underscore, and
  // the first match is dropped because it is the screen title.
  const [, ...texts] = screen.getAllByText(/^[\w$]/);
  // Runs of white space, including no-break spaces, become one plain space, so that the expected
  // texts can be typed normally.
  return texts.map(({ props }) => String(props.children).replace(/\s+/g, ' '));
}

const CARD = { type: 'credit', product: { type: 'credit_card' } } as const;
const LOAN = { type: 'credit', product: { type: 'loan' } } as const;
/**
 * Leaves `type` at "deposit", so a certificate counts towards the total of the favorites, unlike a
 * card or a loan.
 */
const CERTIFICATE = { product: { type: 'certificate_of_deposit' } };

// The totals are sums of the rows: 1010 + 2020 cents give $30.30, and 100050 + 200025 give
// $3,000.75. "Old" is a favorite too, but is listed only as hidden, and the external account is
// not listed.
test('accounts are listed in groups with totals, and the collapsible groups are last', async () => {
  await open([
    createAccount('Everyday', { cents: 1010 }),
    createAccount('Household', { cents: 2020 }),
    createAccount('Car', { cents: 100050, ...LOAN }),
    createAccount('Roof', { cents: 200025, ...LOAN }),
    createAccount('Market', { product: { type: 'Money Market' } }),
    createAccount('Certificate', { cents: 500000, ...CERTIFICATE }),
    createAccount('Old', { cents: 99, hidden: true, favorited: true }),
    createAccount('Elsewhere', { source: 'external' }),
  ]);
  // The collapsible groups are rendered only after the last row of the main groups, so their
  // appearance shows that the list is complete.
  await screen.findByText('Hidden');
  expect(readList()).toEqual([
    ...['Checking', '$30.30', 'Everyday - 0001', '$10.10', 'Household - 0001', '$20.20'],
    ...['Savings', '$0', 'Market - 0001'],
    ...['Loans', '$3,000.75', 'Car - 0001', '$1,000.50', 'Roof - 0001', '$2,000.25'],
    ...['CDs', '$5,000', 'Certificate - 0001', '$5,000.00'],
    'Hidden',
  ]);
  // Screen readers get the total as the value of the header. A total of whole dollars has no
  // cents, whereas the row below it shows $5,000.00.
  expect(screen.getByRole('header', { name: 'CDs', expanded: true })).toHaveAccessibilityValue({ text: '$5,000' });
  // The hidden group starts collapsed, so its rows are in the list only after a tap.
  await userEvent.press(screen.getByText('Hidden'));
  expect(readList().slice(-3)).toEqual(['Hidden', 'Old - 0001', '$0.99']);
});

test('the title of an account group is translated', async () => {
  const given = [accountsActions.receive({ accounts: [createAccount('Certificate', CERTIFICATE)] })];
  const wrapper = withTexts('account-section-header-group-cds = Certificados');
  await openScreen('AccountList', AccountListScreen, undefined, { given, wrapper });
  expect(await screen.findByText('Certificados')).toBeOnTheScreen();
});

// The boat and the certificate add up to 100000 + 1 cents, which is $1,000.01. The card with its
// 25000 cents must leave that total as it is, and only make the info button appear.
test('the total of the favorites excludes debts, and an info button explains it', async () => {
  const { store, opened } = await open([
    createAccount('Boat', { cents: 100000, favorited: true }),
    createAccount('Certificate', { cents: 1, favorited: true, ...CERTIFICATE }),
  ]);
  expect(readList().slice(0, 2)).toEqual(['Favorites', '$1,000.01']);
  expect(screen.queryByLabelText('More info')).toBeNull();
  const visa = createAccount('Visa', { cents: 25000, favorited: true, ...CARD });
  // Receiving the card adds it to the accounts in the store, so the two earlier favorites still
  // count.
  await act(async () => store.dispatch(accountsActions.receive({ accounts: [visa] })));
  expect(readList().slice(0, 2)).toEqual(['Favorites', '$1,000.01']);
  expect(screen.getByLabelText('More info')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Visa - 0001'));
  expect(opened).toMatchObject([{ name: 'Account', params: { id: 'Visa' } }]);
});

test('an account group has the sort order that the member has chosen', async () => {
  // The amounts are given in neither ascending nor descending order, so the test can't pass with
  // an unsorted list.
  const accounts = [100, 300, 200].map((cents) => createAccount(`Account ${cents}`, { cents }));
  await open(accounts, [{ group_name: 'checking', sort_by: 'by_balance', order: 'descending' }]);
  // The first two texts are the group title and its total.
  expect(readList().slice(2)).toEqual([
    ...['Account 300 - 0001', '$3.00'],
    ...['Account 200 - 0001', '$2.00'],
    ...['Account 100 - 0001', '$1.00'],
  ]);
});

// An external account belongs to no group in the list, so the screen has to treat the list as
// empty although the store is not.
test('the account list fetches all accounts if the store contains only an external one', async () => {
  const given = [accountsActions.receive({ accounts: [createAccount('Elsewhere', { source: 'external' })] })];
  await openScreen('AccountList', AccountListScreen, undefined, { member: 'ada', given });
  expect(await screen.findByText(/^Everyday Checking/)).toBeOnTheScreen();
});

/** Starts the edit mode for hidden accounts, as the header menu does. */
async function hideAccounts() {
  // Reads `setMode` from the element without rendering the header. This works only outside the
  // edit mode, because `headerRight` returns false during it.
  const { headerRight } = Object(navigation.getCurrentOptions());
  await act(async () => headerRight().props.setMode('hide'));
}

// The number in each case is how many requests are expected in addition to the first fetch.
test.each([
  ['are refreshed while it is focused', false, 1],
  ['are not refreshed while it is edited', true, 0],
])('the balances in the account list %s', async (_name, isEdited, count) => {
  const store = createTestStore();
  await signIn(store);
  await store.dispatch(fetchAccounts());
  // The fake timers start after the first fetch but before the screen opens, so that the refresh
  // timer of the screen is one that the test can advance.
  jest.useFakeTimers();
  await openScreen('AccountList', AccountListScreen, undefined, { store });
  if (isEdited) {
    await hideAccounts();
  }
  await act(async () => jest.advanceTimersByTime(13_000));
  // The pause needs real time. It lets a refresh reach the bank, and would also reveal an unwanted
  // one in the edited case.
  jest.useRealTimers();
  await waitOneSecond();
  expect(await bank.requests('accounts/')).toHaveLength(1 + count);
});

test('an account selected during a save is hidden by the next save, even if the response is lost', async () => {
  const { store } = await openScreen('AccountList', AccountListScreen, undefined, {
    member: 'ada',
    given: [fetchAccounts()],
  });
  const press = async (name: RegExp | string, role = 'checkbox') =>
    userEvent.press(await screen.findByRole(role, { name }));
  await hideAccounts();
  await press(/^Visa Platinum/);
  // The held response keeps the first save pending while the member selects the mortgage.
  await bank.disturb({ path: 'accounts/ada-card', method: 'PUT', isHeld: true });
  await press('Save changes', 'button');
  await press(/^Home Mortgage/);
  await bank.goOn();
  // The first save succeeds, but the edit mode goes on because the changes are no longer the ones
  // that were sent.
  expect(await screen.findByText('Changes saved')).toBeOnTheScreen();
  await bank.disturb({ path: 'accounts/ada-mortgage', method: 'PUT', connection: 'cut' });
  await press('Save changes', 'button');
  // The connection was cut during the second save, yet the account must end up hidden in the store
  // and the edit mode must end.
  await waitFor(() => expect(selectHiddenAccountIds(store.getState())).toContain('ada-mortgage'));
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('several accounts are hidden with one save, and an account whose request fails stays visible', async () => {
  // The list needs a screen below it, because the last step closes the list and expects to land
  // there.
  const surroundings = { member: 'ada', below: ['Feed' as const], given: [fetchAccounts()] };
  const { store } = await openScreen('AccountList', AccountListScreen, undefined, surroundings);
  const readHidden = () => selectHiddenAccountIds(store.getState());
  const press = async (name: RegExp | string, role = 'checkbox') =>
    userEvent.press(await screen.findByRole(role, { name }));

  await hideAccounts();
  await press(/^Visa Platinum/);
  // The second tap restores the stored value, which removes the change, so there is nothing to
  // save.
  await press(/^Visa Platinum/);
  expect(screen.getByRole('button', { name: 'Save changes' })).toBeDisabled();
  await press(/^Visa Platinum/);
  await press(/^Home Mortgage/);
  // The request for the mortgage fails once in each of the two saves below.
  await bank.disturb({ path: 'accounts/ada-mortgage', method: 'PUT', answer: { status: 500 }, times: 2 });
  await press('Save changes', 'button');
  expect(await screen.findByText(/^Not all changes could be saved/)).toBeOnTheScreen();
  // The holiday account isn't touched by this test. It was hidden from the start.
  expect(readHidden()).toEqual(['ada-holiday', 'ada-card']);

  // The partly successful save has ended the edit mode, so it has to be started again.
  await hideAccounts();
  await press(/^Home Mortgage/);
  await press('Save changes', 'button');
  expect(await screen.findByText(/^Changes could not be saved/)).toBeOnTheScreen();
  // A save that fails completely keeps the edit mode and the selection, so the member can try
  // again.
  expect(screen.getByRole('checkbox', { name: /^Home Mortgage/, checked: true })).toBeOnTheScreen();
  // The first "back" ends the edit mode, and the second closes the list.
  await act(async () => navigation.goBack());
  expect(await screen.findByRole('button', { name: /^Home Mortgage/ })).toBeOnTheScreen();
  await act(async () => navigation.goBack());
  expect(navigation.getCurrentRoute()?.name).toBe('Feed');
});

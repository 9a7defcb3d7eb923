/*
 * Tests the selectors and the account and card drawers by pressing what a member would press on a
 * rendered screen. `open` fills the store and renders a field, while small components such as
 * `Source` and `Day` hold the selected value like a form. Choices go to `report`, and the tests
 * compare the collected `reports` with the expected calls. The clock is fake, so a test has to
 * call `pass` before it checks that a drawer has closed.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { openScreen } from 'testing/openScreen';
import { SudoContext } from '@/hooks/session/SudoContext';
import { type AccountRecord, accountSortingActions, accountsActions, userActions } from '@/library';
import { actions as cardActions } from '@/store/slices/cardControls';
import { Button } from '@/ui/buttons/Button';
import { AddAccountContext, useAccountSelectionDrawer, useCardSelectionDrawer } from '@/ui/drawers';
import { TextComponent } from '@/ui/text/TextComponent';
import { SelectDate, SelectFrequency, SelectTransferSourceAccount } from '.';
import { findFirstAllowedDay } from './date/findFirstAllowedDay';

// March 8, 2024 is a Friday.
jest.useFakeTimers({ now: new Date(2024, 2, 8, 12) });
/**
 * Presses wait for timers, so the fake clock has to advance along with them.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

/**
 * Runs inside `act`, so that state changes caused by timers are rendered before the next check.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
/**
 * Fails unless exactly one element has this role and name, so each press also checks that its
 * target is there.
 */
const press = (name: string | RegExp, role = 'button') => user.press(screen.getByRole(role, { name }));

/**
 * Replaced before each test. `report` reads the variable on every call, so it writes to the
 * current array.
 */
let reports: unknown[];
const report = (value: unknown) => reports.push(value);
beforeEach(() => {
  reports = [];
});

/**
 * Builds an account that can be both source and destination of a transfer. `more` is spread last
 * and can replace any default. The number ends with the id: account 2222 gets 999902222 and is
 * shown as "Holidays - 2222".
 */
function createAccount(id: string, name: string, more: Partial<AccountRecord> = {}): AccountRecord {
  const features = ['transfer_source', 'transfer_destination'];
  const number = `99990${id}`;
  return { id, name, number, source: 'institution', verified: true, features, product: { type: 'checking' }, ...more };
}

/**
 * Balances are in cents, so 123456 is displayed as $1,234.56.
 */
const ACCOUNTS = [
  createAccount('1111', 'Everyday', { balances: { primary: 123456 } }),
  createAccount('2222', 'Holidays'),
  createAccount('3333', 'House', { product: { type: 'savings' } }),
];

/**
 * The second card has neither a name nor digits, which leaves only its type for the label.
 */
const CARDS = [
  { id: '1', name: 'Everyday debit', last_four_digits: '4417' },
  { id: '2', card_type: 'credit' },
];

/**
 * Each page has a text of its own, by which a test recognizes the page that has opened.
 */
const PAGES = {
  AddAccountButton: () => <TextComponent>Add an account</TextComponent>,
  AddAccountOptions: () => <TextComponent>Options</TextComponent>,
  AddAccountInstant: () => <TextComponent>Instantly</TextComponent>,
  AddAccountManual: () => <TextComponent>By its number</TextComponent>,
};

/**
 * Without these settings, a test gets the sample accounts, an institution with only a name, and a
 * member who doesn't complete the re-authentication.
 */
interface Surroundings {
  accounts?: AccountRecord[];
  /** True if the member completes the re-authentication. */
  isConfirmed?: boolean;
  institution?: Record<string, boolean>;
}

/**
 * Returns the store, so that a test can dispatch changes while the field or its drawer is on the
 * screen.
 */
async function open(
  field: ReactNode,
  { accounts = ACCOUNTS, institution = {}, isConfirmed = false }: Surroundings = {},
) {
  // Without a confirmation, the caller gets a function that does nothing, so the protected action
  // never runs.
  const handleCallback = <Given extends unknown[]>(action: (...given: Given) => void) =>
    isConfirmed ? action : () => {};
  // The context for adding accounts holds a function that returns the pages, not the pages
  // themselves.
  const wrapper = ({ children }: PropsWithChildren) => (
    <SudoContext value={{ prompting: false, handleCallback, establishSudo: async () => {} }}>
      <AddAccountContext value={() => PAGES}>{children}</AddAccountContext>
    </SudoContext>
  );
  const features = { ach: true, 'merlow.ExternalAccount_permission': '*' };
  const { store } = await openScreen('Transfer', () => field, undefined, {
    institution: { name: 'Maple River', ...institution },
    given: [
      accountsActions.receive({ accounts }, true),
      userActions.upsert({ id: 'ada', features }),
      cardActions.receive(CARDS),
    ],
    wrapper,
  });
  await pass(10);
  return store;
}

/**
 * An empty string means that no account is selected.
 */
function Source({ initial = '' }: { initial?: string }) {
  const [account, setAccount] = useState(initial);
  const select = (id: string) => {
    report(id);
    setAccount(id);
  };
  return <SelectTransferSourceAccount selected={account} onSelect={select} />;
}

test('selecting another account closes the drawer, and a double tap reports the account only once', async () => {
  await open(<Source initial="1111" />);
  await press('From');
  expect(screen.getByText('Balance: $1,234.56')).toBeOnTheScreen();
  await press(/Holidays/);
  // The row can still be found here, so the drawer hasn't gone yet. If this press counted,
  // `reports` would have a second entry.
  await press(/Holidays/);
  await pass(1000);
  expect(reports).toEqual(['2222']);
  expect(screen.getByText('Holidays - 2222')).toBeOnTheScreen();
  // House isn't selected, so its text could only come from an open drawer.
  expect(screen.queryByText('House - 3333')).toBeNull();
});

test('pressing the selected account again deselects it, and the drawer stays open', async () => {
  await open(<Source initial="1111" />);
  await press('From');
  await press(/Everyday/);
  await pass(1000);
  // The empty string is the deselection.
  expect(reports).toEqual(['']);
  expect(screen.getByText('House - 3333')).toBeOnTheScreen();
});

test('accounts sorted by balance keep their order in an open drawer when a balance changes', async () => {
  const store = await open(<Source />);
  // Both kinds of balance get the same amount, so the expected order doesn't depend on which one
  // is used for sorting.
  const withBalances = (first: number, second: number) => [
    createAccount('1111', 'Everyday', { balances: { available: first, primary: first } }),
    createAccount('2222', 'Holidays', { balances: { available: second, primary: second } }),
  ];
  const sorting = { group_name: 'checking', sort_by: 'by_balance', order: 'ascending' } as const;
  const readBalances = () => screen.getAllByText(/^Balance/).map(({ props }) => props.children);
  // Dispatched before the drawer opens, because the rows keep their places from then on.
  await act(async () => {
    store.dispatch(accountSortingActions.receive({ account_sorting: [sorting] }));
    store.dispatch(accountsActions.receive({ accounts: withBalances(100, 200) }, true));
  });
  await press('From');
  expect(readBalances()).toEqual(['Balance: $1.00', 'Balance: $2.00']);
  await act(async () => store.dispatch(accountsActions.receive({ accounts: withBalances(300, 200) }, true)));
  // Sorting again would put $2.00 before $3.00. The first account stays on top although its
  // balance is now the higher one.
  expect(readBalances()).toEqual(['Balance: $3.00', 'Balance: $2.00']);
});

const MAY_ADD = { ach_allows_pull: true };
/**
 * Includes the permission to add accounts, so the two tests that use it differ only in whether the
 * member confirms.
 */
const MUST_CONFIRM = { ...MAY_ADD, sudo_mode_required_for_add_external_account: true };

test.each<[string, Surroundings, seen: string[]]>([
  ['lists the accounts and a button to add one', { institution: MAY_ADD }, ['Everyday - 1111', 'Add an account']],
  ['opens "Add account" if there are no accounts', { accounts: [], institution: MAY_ADD }, ['By its number']],
  [
    'shows "No eligible accounts" if there are none and the member cannot add one',
    { accounts: [] },
    ['No eligible accounts'],
  ],
  [
    'opens "Add account" after a required re-authentication',
    { accounts: [], institution: MUST_CONFIRM, isConfirmed: true },
    ['By its number'],
  ],
  [
    'opens nothing if the member cancels the required re-authentication',
    { accounts: [], institution: MUST_CONFIRM },
    [],
  ],
])('the source account selector %s', async (_name, surroundings, seen) => {
  await open(<Source />, surroundings);
  await press('From');
  await pass(10);
  const texts = ['Everyday - 1111', 'Add an account', 'By its number', 'No eligible accounts'];
  // Looks for all four texts, so an unexpected one fails the test too. `seen` has to follow the
  // order of `texts`.
  expect(texts.filter((text) => screen.queryByText(text))).toEqual(seen);
});

/**
 * `date` is only the initial value, because the state replaces it after the spread. Other props,
 * such as a new `minDate`, reach the selector on every render.
 */
function Day(props: Partial<Parameters<typeof SelectDate>[0]>) {
  const [day, setDay] = useState(props.date);
  const select = (next: string) => {
    report(next);
    setDay(next);
  };
  return <SelectDate {...props} date={day} onSelect={select} />;
}

test('a date in another month can be selected, but past dates and holidays are disabled', async () => {
  await open(<Day disabledDates={['2024-04-01']} />);
  await press('Date');
  expect(screen.getByRole('button', { name: 'Thursday, March 7' })).toBeDisabled();
  // Today is March 8, so February has only past dates.
  expect(screen.getByRole('button', { name: 'Previous month' })).toBeDisabled();
  await press('Next month');
  expect(screen.getByRole('button', { name: 'Monday, April 1' })).toBeDisabled();
  await press('Tuesday, April 2');
  // Unlike in the account drawer, a second press before the drawer has closed counts, and the
  // later date is kept.
  await press('Wednesday, April 3');
  await pass(1000);
  expect(reports).toEqual(['2024-04-02', '2024-04-03']);
  expect(screen.getByText('4/3/2024')).toBeOnTheScreen();
  expect(screen.queryByText('April 2024')).toBeNull();
});

// March 9, 2024 is a Saturday, so without weekends the first allowed date is Monday, March 11. An
// allowed date isn't reported at all when the form opens.
test.each([
  ['stays unchanged if it is allowed', { date: '2024-03-20', minDate: '2024-03-12' }, []],
  [
    'changes to the first allowed date if it is too early',
    { date: '2024-03-08', minDate: '2024-03-09', disallowWeekends: true },
    ['2024-03-11'],
  ],
])('the initial date of a form %s', async (_name, props, expected) => {
  await open(<Day {...props} />);
  expect(reports).toEqual(expected);
});

/**
 * The buttons change only the minimum date, to today or tomorrow. Any change of the selected date
 * has to come from the selector itself.
 */
function Plan() {
  const [minDate, setMinDate] = useState('2024-03-08');
  return (
    <>
      <Day date="2024-03-08" minDate={minDate} />
      <Button label="Once" onPress={() => setMinDate('2024-03-08')} />
      <Button label="Monthly" onPress={() => setMinDate('2024-03-09')} />
    </>
  );
}

test('a date that was too early is restored once allowed, unless the member has selected another date', async () => {
  await open(<Plan />);
  await press('Monthly');
  await press('Once');
  // "Monthly" moves the date from March 8 to March 9, and "Once" brings March 8 back.
  expect(reports).toEqual(['2024-03-09', '2024-03-08']);
  await press('Monthly');
  await press('Date');
  await press('Tuesday, March 12');
  // March 9 is also the date that "Monthly" had set, but now the member has chosen it. "Once" must
  // therefore leave it alone.
  await press('Saturday, March 9');
  await pass(1000);
  await press('Once');
  expect(reports.at(-1)).toBe('2024-03-09');
});

// In the last case, the search starts on Saturday, March 9, skips the weekend and the disabled
// Monday, and ends on Tuesday, March 12.
test.each([
  ['today by default', {}, '2024-03-08'],
  ['today if the minimum date is in the past', { minDate: '2024-01-01' }, '2024-03-08'],
  [
    'the next business day after a weekend and a holiday',
    { minDate: '2024-03-09', disallowWeekends: true, disabledDates: ['2024-03-11'] },
    '2024-03-12',
  ],
])('the first allowed date is %s', (_name, rules, expected) => {
  expect(findFirstAllowedDay(rules)).toBe(expected);
});

test('a frequency that the institution disables is not listed, but still shown while it is selected', async () => {
  const institution = { disable_daily_transfer: true, disable_semimonthly_transfer: true };
  await open(<SelectFrequency choice="DAILY" excludedFrequencies={['Once']} onSelect={report} />, {
    institution,
  });
  expect(screen.getByText('Daily')).toBeOnTheScreen();
  await press('Frequency');
  // "Once" is missing because of `excludedFrequencies`, the daily and semimonthly choices because
  // of the institution.
  expect(screen.getAllByRole('menuitem').map((row) => row.props.accessibilityLabel)).toEqual([
    'Weekly',
    'Every two weeks',
    'Monthly',
    'Yearly',
  ]);
  // No frequency was pressed, so the selector has reported its initial choice by itself.
  expect(reports).toEqual(['DAILY']);
});

/**
 * If `multiSelect` is undefined, the drawer is a checklist for several accounts.
 */
function Accounts({ multiSelect }: { multiSelect?: boolean }) {
  const { open: openDrawer } = useAccountSelectionDrawer({ title: 'Accounts', multiSelect, onUpdate: report });
  return <Button label="Open" onPress={openDrawer} />;
}

test('the account checklist reports the latest selection first, and can select and clear all accounts', async () => {
  await open(<Accounts />);
  await press('Open');
  // The second press on Everyday clears it again.
  for (const name of [/Everyday/, /House/, /Everyday/]) {
    await press(name, 'checkbox');
  }
  await press('Quick select all accounts');
  await press('Quick clear all accounts');
  // The empty selection is reported before the first press. House then goes in front of Everyday,
  // whereas selecting all accounts reports them in the order of the list.
  expect(reports).toEqual([[], ['1111'], ['3333', '1111'], ['3333'], ['1111', '2222', '3333'], []]);
});

test('accounts keep their order in an open checklist when a response has them in another order', async () => {
  // The ids aren't numeric, because JavaScript objects sort numeric keys.
  const list = (...ids: string[]) => ids.map((id) => createAccount(id, id, { number: '' }));
  const store = await open(<Accounts />, { accounts: list('checking', 'savings') });
  await press('Open');
  const reply = { accounts: list('new', 'savings', 'checking') };
  await act(async () => store.dispatch(accountsActions.receive(reply, true)));
  const names = screen.getAllByRole('checkbox').map((row) => row.props.accessibilityLabel);
  // Known accounts keep their places, and the new one goes to the end although the response has it
  // first.
  expect(names).toEqual(['checking', 'savings', 'new']);
});

test('a drawer for selecting one account closes after the selection', async () => {
  await open(<Accounts multiSelect={false} />);
  await press('Open');
  await press(/House/, 'checkbox');
  await pass(1000);
  // Even a single account is reported as an array.
  expect(reports).toEqual([[], ['3333']]);
  expect(screen.queryByText('YOUR ACCOUNTS')).toBeNull();
});

function Cards() {
  return <Button label="Open" onPress={useCardSelectionDrawer({ title: 'Cards', onUpdate: report }).open} />;
}

test('a card is listed by name and last four digits, or by its type if the bank sends no name', async () => {
  await open(<Cards />);
  await press('Open');
  const names = screen.getAllByRole('checkbox').map((row) => row.props.accessibilityLabel);
  expect(names).toEqual(['Everyday debit - 4417', 'Credit card']);
});

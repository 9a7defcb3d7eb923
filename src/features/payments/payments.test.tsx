import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { TransferReview } from '@/features/transfers/review/TransferReview';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { SudoContext } from '@/hooks/session/SudoContext';
import { fetchAccounts } from '@/store/thunks/fetches';
import { BillPayScreen } from './bills/BillPayScreen';
import { M2MScreen } from './members/M2MScreen';

// The day before Thanksgiving, for the phone and the bank. Only the date stands still.
jest.useFakeTimers({
  now: new Date(2026, 10, 25, 12),
  doNotFake: [
    'hrtime',
    'nextTick',
    'performance',
    'queueMicrotask',
    'requestAnimationFrame',
    'cancelAnimationFrame',
    'requestIdleCallback',
    'cancelIdleCallback',
    'setImmediate',
    'clearImmediate',
    'setInterval',
    'clearInterval',
    'setTimeout',
    'clearTimeout',
  ],
});

const bank = setupPracticeBank();

const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** A member who is asked who they are, and leaves the question. */
function Unconfirmed({ children }: PropsWithChildren) {
  const sudo = { prompting: false, handleCallback: () => () => {}, establishSudo: () => Promise.reject() };
  return <SudoContext value={sudo}>{children}</SudoContext>;
}

async function opens(name: 'BillPay' | 'M2M', features: Record<string, unknown> = {}, screens = {}) {
  const Screen = name === 'BillPay' ? BillPayScreen : M2MScreen;
  const surroundings = {
    member: 'ada',
    institution: { features },
    given: [fetchAccounts()],
    wrapper: Unconfirmed,
    below: ['Feed' as const],
    screens,
  };
  const { opened } = await openScreen(name, Screen, undefined, surroundings);
  const getReview = () => opened.at(-1) as { params: ScreenParameters['TransferReview'] } | undefined;
  return { getReview, opened };
}

async function types(label: string, text: string) {
  await userEvent.clear(screen.getByLabelText(label));
  await userEvent.paste(screen.getByLabelText(label), text);
}

async function chooses(field: string, option: RegExp) {
  await userEvent.press(button(field));
  await userEvent.press(await screen.findByRole('menuitem', { name: option }));
  await waitFor(() => expect(screen.queryByRole('menuitem', { name: option })).toBeNull());
}

/** For what must not happen meanwhile. */
const passes = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

test('a bill is paid on the first day that its payee allows, and leaves in time before the holiday', async () => {
  const { getReview } = await opens('BillPay');
  await types('Amount', '$45.10');
  await chooses('To', /^Maple River Electric-6789/);
  await waitFor(() => expect(button('Date')).toHaveAccessibilityValue({ text: '11/30/2026' }));
  await userEvent.press(button('Review'));
  await waitFor(() => expect(getReview()).toBeDefined());
  const payload = {
    payee_id: 'payee-electric',
    amount: 4510,
    expected_arrival_date: '2026-11-30',
    send_date: '2026-11-25',
  };
  expect(getReview()?.params.runProps.action).toMatchObject({ url: 'payments/', options: { payload } });
});

test('a bill that was filled in before midnight is not asked for on the day before', async () => {
  const option = { date: '2026-11-25', transit_days: 0 };
  const payee = { id: 'payee-electric', type: 'business', name: 'Maple River Electric', delivery_options: [option] };
  const body = { payees: [payee], meta: { total: 1 } };
  await bank.disturb({ path: 'payees/?', times: 2, answer: { status: 200, body } });
  const { getReview } = await opens('BillPay');
  await types('Amount', '$45.10');
  await chooses('To', /^Maple River Electric/);
  const now = Date.now();
  jest.setSystemTime(new Date(2026, 10, 26, 0, 1));
  await userEvent.press(button('Review'));
  await waitFor(() => expect(button('Date')).toHaveAccessibilityValue({ text: '11/27/2026' }));
  expect(getReview()).toBeUndefined();
  await userEvent.press(button('Review'));
  await waitFor(() => expect(getReview()).toBeDefined());
  jest.setSystemTime(now);
  const payload = { expected_arrival_date: '2026-11-27' };
  expect(getReview()?.params.runProps.action.options).toMatchObject({ payload });
});

test('the site of the bill-pay service does not open for whoever has gone elsewhere meanwhile', async () => {
  const path = 'signed_urls/bill_pay/';
  await bank.disturb({ path, isHeld: true });
  const { opened } = await opens('BillPay');
  await userEvent.press(screen.getByText(/^View advanced/));
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(1));
  await act(() => navigation.navigate('Feed'));
  await bank.goOn();
  await passes(700);
  expect(opened).toEqual([]);
});

test('a payee that was added on the site of the bill-pay service can be paid on the way back', async () => {
  await opens('BillPay', {}, { Webview: () => null });
  await userEvent.press(screen.getByText(/^View advanced/));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Webview'));
  const payees = [{ id: 'payee-school', type: 'business', name: 'Sugarhouse School' }];
  await bank.disturb({ path: 'payees/?', answer: { status: 200, body: { payees, meta: { total: 1 } } } });
  await act(() => navigation.goBack());
  await chooses('To', /^Sugarhouse School/);
});

const NO_FRIENDS = { status: 200, body: { member_friends: [] } };

async function addsAMember(accountNumber: string) {
  await types('First name', 'Tom');
  // A keyboard puts a blank behind the word that it suggests.
  await types('Last name', 'Okafor ');
  await types('Account number', accountNumber);
  await types('Relationship (i.e. Landlord)', 'Brother');
  await userEvent.press(button('Add member'));
}

test('a member who pays nobody yet begins with adding somebody, who is chosen at once', async () => {
  await bank.disturb({ path: 'm2m', method: 'GET', answer: NO_FRIENDS });
  await opens('M2M', { olb_allow_add_member: true });
  await waitFor(async () => expect(await bank.requests('m2m')).toHaveLength(1));
  await userEvent.press(button('To'));
  await screen.findByText('Add a new member');
  await addsAMember('4410051120');
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
  await waitFor(() => expect(button('To')).toHaveAccessibilityValue({ text: 'Tom Okafor' }));
  const [, added] = await bank.requests('m2m');
  expect(added?.body).toEqual({
    amount: 0,
    from_account: expect.stringMatching(/^ada-/),
    to_account_number: '4410051120',
    beneficiary_name: 'Okafor',
    relationship: 'Brother',
  });
});

test('who could not be added can be corrected, and the member reads why', async () => {
  await opens('M2M', { olb_allow_add_member: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText('Add a member'));
  await addsAMember('99999999');
  expect(await screen.findByText('No member has this name and account number.')).toBeOnTheScreen();
  await waitFor(() => expect(button('Add member')).toBeEnabled());
  expect(screen.getByLabelText('First name')).toHaveDisplayValue('Tom');
  await types('Account number', '4410051120');
  await userEvent.press(button('Add member'));
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
  expect(screen.queryByText('No member has this name and account number.')).toBeNull();
  await waitFor(() => expect(button('To')).toHaveAccessibilityValue({ text: 'Tom Okafor' }));
});

test('nobody is said to have no payees while the bank can not tell', async () => {
  await bank.disturb({ path: 'payees/?', times: 2, answer: { status: 500 } });
  await opens('BillPay', { disable_billpay_create_person_payee: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText(/could not be loaded/));
  expect(await screen.findByRole('menuitem', { name: /^Maple River Electric/ })).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Add a payee'));
  expect(await screen.findByText(/^Make sure to enter the correct merchant/)).toBeOnTheScreen();
  // The numbers of businesses may hold letters.
  expect(screen.getByLabelText('Account number')).toHaveProp('keyboardType', 'numbers-and-punctuation');
});

async function beginsToAddTom() {
  await opens('M2M', { olb_allow_add_member: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText('Add a member'));
}

const seesNoDrawer = () => waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());

test('who was added late does not take the place of whom the member has chosen since', async () => {
  await bank.disturb({ path: 'm2m', method: 'POST', isHeld: true });
  await beginsToAddTom();
  await addsAMember('4410051120');
  await userEvent.press(button('Close drawer'));
  await seesNoDrawer();
  await chooses('To', /^Bea Marsh/);
  await bank.goOn();
  await screen.findByText('Member added');
  expect(button('To')).toHaveAccessibilityValue({ text: 'Bea Marsh' });
});

test('who was added while the others could not be loaded is not taken for the only one', async () => {
  await bank.disturb({ path: 'm2m', method: 'GET', times: 2, answer: { status: 500 } });
  await beginsToAddTom();
  await addsAMember('4410051120');
  await seesNoDrawer();
  await userEvent.press(button('To'));
  expect(await screen.findByRole('menuitem', { name: 'Bea Marsh' })).toBeOnTheScreen();
});

test('who was added without an answer is chosen as soon as the bank tells of them', async () => {
  await beginsToAddTom();
  await bank.disturb({ path: 'm2m', method: 'POST', connection: 'cut' });
  await addsAMember('4410051120');
  await seesNoDrawer();
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
  expect(button('To')).toHaveAccessibilityValue({ text: 'Tom Okafor' });
});

test('who may have been added is not said to be missing, and is found in the list', async () => {
  await beginsToAddTom();
  await bank.disturb({ path: 'm2m', method: 'POST', connection: 'cut' });
  await bank.disturb({ path: 'm2m', method: 'GET', answer: { status: 500 } });
  await addsAMember('4410051120');
  expect(await screen.findByText(/^This member may have been added/)).toBeOnTheScreen();
  await seesNoDrawer();
  await userEvent.press(button('To'));
  expect(await screen.findByRole('menuitem', { name: 'Tom Okafor' })).toBeOnTheScreen();
});

test('whoever would not say who they are finds what they have typed', async () => {
  const body = { id: 'sudo_authentication_failed', message: 'Please confirm that it is you.' };
  await bank.disturb({ path: 'm2m', method: 'POST', answer: { status: 401, body } });
  await beginsToAddTom();
  await addsAMember('4410051120');
  await waitFor(() => expect(button('Add member')).toBeEnabled());
  await passes(500);
  await userEvent.press(button('Add member'));
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
});

test.each([
  ['M2M', 'm2m', /^Bea Marsh/, { member_friends: [] }],
  ['BillPay', 'payees/?', /^Maple River Electric/, { payees: [], meta: { total: 0 } }],
] as const)('%s pays nobody who was removed elsewhere since they were chosen', async (name, path, receiver, body) => {
  await bank.disturb({ path, method: 'GET', isHeld: true, answer: { status: 200, body } });
  const { getReview } = await opens(name, { allow_billpay_from_account: true });
  await types('Amount', '$10.00');
  await userEvent.press(button('From'));
  await userEvent.press(await screen.findByText(/^Everyday Checking/));
  await seesNoDrawer();
  await chooses('To', receiver);
  await bank.goOn();
  await waitFor(() => expect(button('To')).toHaveTextContent(/Member|Payee/));
  await userEvent.press(button('Review'));
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  expect(getReview()).toBeUndefined();
});

test.each([
  ['M2M', 'm2m', 'm2m', /^Bea Marsh/, { member_friends: [] }],
  ['BillPay', 'payments/', 'payees/?', /^Maple River Electric/, { payees: [], meta: { total: 0 } }],
] as const)('%s does not offer again whom the bank no longer pays', async (name, path, list, receiver, body) => {
  await opens(name, { allow_billpay_from_account: true }, { TransferReview });
  await types('Amount', '$10.00');
  await userEvent.press(button('From'));
  await userEvent.press(await screen.findByText(/^Everyday Checking/));
  await seesNoDrawer();
  await chooses('To', receiver);
  await userEvent.press(button('Review'));
  await screen.findByText(/^Review your/);
  await bank.disturb({
    path,
    method: 'POST',
    answer: { status: 404, body: { id: 'gone', message: 'They are gone.' } },
  });
  await bank.disturb({ path: list, method: 'GET', answer: { status: 200, body } });
  await userEvent.press(button(/^Send/));
  expect(await screen.findByText('They are gone.')).toBeOnTheScreen();
  expect(button('To')).toHaveTextContent(/Member|Payee/);
});

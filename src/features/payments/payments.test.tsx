/*
 * Tests the bill-pay form and the form for paying members against a practice bank, from the first
 * tap to the request. `opens` renders a screen with its surroundings, and the small helpers press,
 * fill in and wait as a member would. `bank.disturb` changes, delays or breaks chosen replies, so
 * where it stands in a test decides which request it hits. The date is frozen while timers run, so
 * waiting takes real time.
 */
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

// The day before Thanksgiving, on the phone and on the server. Only the date is mocked, not the timers.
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

/** Cancels every re-authentication. */
function Unconfirmed({ children }: PropsWithChildren) {
  // The rejected promise stands for a member who dismisses the prompt.
  const sudo = { prompting: false, handleCallback: () => () => {}, establishSudo: () => Promise.reject() };
  return <SudoContext value={sudo}>{children}</SudoContext>;
}

/**
 * `features` are the institution's flags. `screens` adds further screens to the navigator for
 * tests that go beyond the form, such as the real review screen.
 */
async function opens(name: 'BillPay' | 'M2M', features: Record<string, unknown> = {}, screens = {}) {
  const Screen = name === 'BillPay' ? BillPayScreen : M2MScreen;
  // "Feed" lies below the tested screen, so that a test can leave for it.
  const surroundings = {
    member: 'ada',
    institution: { features },
    given: [fetchAccounts()],
    wrapper: Unconfirmed,
    below: ['Feed' as const],
    screens,
  };
  const { opened } = await openScreen(name, Screen, undefined, surroundings);
  // The last opened screen, or undefined if none was opened. The tests use the latter to prove
  // that the form held the payment back.
  const getReview = () => opened.at(-1) as { params: ScreenParameters['TransferReview'] } | undefined;
  return { getReview, opened };
}

/**
 * Clears the field first, because otherwise the pasted text would be combined with the old value,
 * for example when an account number is corrected.
 */
async function types(label: string, text: string) {
  await userEvent.clear(screen.getByLabelText(label));
  await userEvent.paste(screen.getByLabelText(label), text);
}

async function chooses(field: string, option: RegExp) {
  await userEvent.press(button(field));
  await userEvent.press(await screen.findByRole('menuitem', { name: option }));
  // Waits until the option is gone, so that the next step doesn't act on a drawer that is still
  // closing.
  await waitFor(() => expect(screen.queryByRole('menuitem', { name: option })).toBeNull());
}

/** Waits, to verify that nothing happens in the meantime. */
const passes = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

// Today is Wednesday, November 25. The payment leaves on that day and arrives on Monday the 30th.
test('a bill payment is sent before a holiday, and arrives on the payee’s first available day', async () => {
  const { getReview } = await opens('BillPay');
  await types('Amount', '$45.10');
  await chooses('To', /^Maple River Electric-6789/);
  // The date follows from the chosen payee, so the review has to wait for it.
  await waitFor(() => expect(button('Date')).toHaveAccessibilityValue({ text: '11/30/2026' }));
  await userEvent.press(button('Review'));
  await waitFor(() => expect(getReview()).toBeDefined());
  // The amount is in cents: $45.10 becomes 4510.
  const payload = {
    payee_id: 'payee-electric',
    amount: 4510,
    expected_arrival_date: '2026-11-30',
    send_date: '2026-11-25',
  };
  expect(getReview()?.params.runProps.action).toMatchObject({ url: 'payments/', options: { payload } });
});

// The only delivery option is today, without transit days, so the chosen date becomes invalid as
// soon as the day ends.
test('a bill payment’s date is updated before the review if it has passed since the form was filled in', async () => {
  const option = { date: '2026-11-25', transit_days: 0 };
  const payee = { id: 'payee-electric', type: 'business', name: 'Maple River Electric', delivery_options: [option] };
  const body = { payees: [payee], meta: { total: 1 } };
  await bank.disturb({ path: 'payees/?', times: 2, answer: { status: 200, body } });
  const { getReview } = await opens('BillPay');
  await types('Amount', '$45.10');
  await chooses('To', /^Maple River Electric/);
  const now = Date.now();
  // Months count from zero, so this is November 26, one minute after midnight. That day is
  // Thanksgiving, which is why the form moves on to the 27th.
  jest.setSystemTime(new Date(2026, 10, 26, 0, 1));
  await userEvent.press(button('Review'));
  await waitFor(() => expect(button('Date')).toHaveAccessibilityValue({ text: '11/27/2026' }));
  // The first press only corrects the date, so that the member sees the new one before going on.
  // The second press opens the review.
  expect(getReview()).toBeUndefined();
  await userEvent.press(button('Review'));
  await waitFor(() => expect(getReview()).toBeDefined());
  // The mocked time outlasts a test, so it is put back for those that follow.
  jest.setSystemTime(now);
  const payload = { expected_arrival_date: '2026-11-27' };
  expect(getReview()?.params.runProps.action.options).toMatchObject({ payload });
});

test('the bill-pay website doesn’t open if the member leaves the screen while its URL is loading', async () => {
  const path = 'signed_urls/bill_pay/';
  // The reply is held until `goOn`, which leaves time to leave the screen in between.
  await bank.disturb({ path, isHeld: true });
  const { opened } = await opens('BillPay');
  await userEvent.press(screen.getByText(/^View advanced/));
  // The request must have reached the bank before the member leaves; otherwise the test wouldn't
  // cover a reply that arrives late.
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(1));
  await act(() => navigation.navigate('Feed'));
  await bank.goOn();
  // Nothing is expected to happen, so there is no event to wait for. The pause gives a late
  // opening the time to show up.
  await passes(700);
  expect(opened).toEqual([]);
});

test('a payee who was added on the bill-pay website can be selected after returning', async () => {
  // An empty component takes the place of the website, since only leaving and returning matter.
  await opens('BillPay', {}, { Webview: () => null });
  await userEvent.press(screen.getByText(/^View advanced/));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Webview'));
  const payees = [{ id: 'payee-school', type: 'business', name: 'Sugarhouse School' }];
  // Set up while the website is open, so that the new payee can come only from a fetch after that
  // point.
  await bank.disturb({ path: 'payees/?', answer: { status: 200, body: { payees, meta: { total: 1 } } } });
  await act(() => navigation.goBack());
  await chooses('To', /^Sugarhouse School/);
});

const NO_FRIENDS = { status: 200, body: { member_friends: [] } };

/**
 * Expects the form for a new member to be open. It submits the form but doesn't wait for the
 * outcome, which differs between the tests.
 */
async function addsAMember(accountNumber: string) {
  await types('First name', 'Tom');
  // Keyboards add a space after a suggested word.
  await types('Last name', 'Okafor ');
  await types('Account number', accountNumber);
  await types('Relationship (i.e. Landlord)', 'Brother');
  await userEvent.press(button('Add member'));
}

test('if no members are saved yet, the drawer starts with the form, and the new member is selected', async () => {
  await bank.disturb({ path: 'm2m', method: 'GET', answer: NO_FRIENDS });
  await opens('M2M', { olb_allow_add_member: true });
  // The drawer starts with the form only once the list is known to be empty, so the test must not
  // open it before the reply.
  await waitFor(async () => expect(await bank.requests('m2m')).toHaveLength(1));
  await userEvent.press(button('To'));
  await screen.findByText('Add a new member');
  await addsAMember('4410051120');
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
  await waitFor(() => expect(button('To')).toHaveAccessibilityValue({ text: 'Tom Okafor' }));
  // The first request is the one for the list; the second adds the member.
  const [, added] = await bank.requests('m2m');
  // The name is sent without the trailing space that was typed, and consists of the last name
  // alone. The member is added with an amount of 0, so no money moves.
  expect(added?.body).toEqual({
    amount: 0,
    from_account: expect.stringMatching(/^ada-/),
    to_account_number: '4410051120',
    beneficiary_name: 'Okafor',
    relationship: 'Brother',
  });
});

test('a rejected recipient can be corrected after the bank’s error message', async () => {
  await opens('M2M', { olb_allow_add_member: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText('Add a member'));
  await addsAMember('99999999');
  expect(await screen.findByText('No member has this name and account number.')).toBeOnTheScreen();
  // The button is enabled again once the request has ended, and the form must still hold what was
  // typed.
  await waitFor(() => expect(button('Add member')).toBeEnabled());
  expect(screen.getByLabelText('First name')).toHaveDisplayValue('Tom');
  await types('Account number', '4410051120');
  await userEvent.press(button('Add member'));
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
  // The old error must not remain beside the message of success.
  expect(screen.queryByText('No member has this name and account number.')).toBeNull();
  await waitFor(() => expect(button('To')).toHaveAccessibilityValue({ text: 'Tom Okafor' }));
});

test('if loading the payees fails, the list shows an error and a tap retries', async () => {
  // The first two requests fail, so it is the tap on the error that brings the real list.
  await bank.disturb({ path: 'payees/?', times: 2, answer: { status: 500 } });
  // Without persons there is no screen for the type, so "Add a payee" leads straight to the
  // business form.
  await opens('BillPay', { disable_billpay_create_person_payee: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText(/could not be loaded/));
  expect(await screen.findByRole('menuitem', { name: /^Maple River Electric/ })).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Add a payee'));
  expect(await screen.findByText(/^Make sure to enter the correct merchant/)).toBeOnTheScreen();
  // Account numbers at businesses may contain letters.
  expect(screen.getByLabelText('Account number')).toHaveProp('keyboardType', 'numbers-and-punctuation');
});

/**
 * The practice bank already has saved members, so the drawer starts with the list and the form is
 * one tap away.
 */
async function beginsToAddTom() {
  await opens('M2M', { olb_allow_add_member: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText('Add a member'));
}

const seesNoDrawer = () => waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());

// The reply arrives when the member has already chosen someone else, and that later choice must
// win.
test('a recipient who is saved after the drawer was closed doesn’t replace the selected one', async () => {
  await bank.disturb({ path: 'm2m', method: 'POST', isHeld: true });
  await beginsToAddTom();
  await addsAMember('4410051120');
  await userEvent.press(button('Close drawer'));
  await seesNoDrawer();
  await chooses('To', /^Bea Marsh/);
  await bank.goOn();
  // The toast shows that the reply has been handled. Without this wait, the check below could pass
  // too early.
  await screen.findByText('Member added');
  expect(button('To')).toHaveAccessibilityValue({ text: 'Bea Marsh' });
});

test('if the saved members couldn’t be loaded, the complete list is fetched after adding a new member', async () => {
  // Both attempts to load the list fail, so the store knows no members when the new one is added.
  // If the new member alone counted as a loaded list, Bea Marsh would be missing below.
  await bank.disturb({ path: 'm2m', method: 'GET', times: 2, answer: { status: 500 } });
  await beginsToAddTom();
  await addsAMember('4410051120');
  await seesNoDrawer();
  await userEvent.press(button('To'));
  expect(await screen.findByRole('menuitem', { name: 'Bea Marsh' })).toBeOnTheScreen();
});

test('a new recipient is selected despite a lost response if the bank’s list contains them', async () => {
  await beginsToAddTom();
  // Set up after the form is open, so that it hits the request that adds the member. The bank
  // carries it out, but its reply is lost.
  await bank.disturb({ path: 'm2m', method: 'POST', connection: 'cut' });
  await addsAMember('4410051120');
  await seesNoDrawer();
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
  expect(button('To')).toHaveAccessibilityValue({ text: 'Tom Okafor' });
});

test('if adding a recipient has an unknown outcome, the list is fetched again when it is opened', async () => {
  await beginsToAddTom();
  await bank.disturb({ path: 'm2m', method: 'POST', connection: 'cut' });
  // This one failure is used up by the lookup that follows the lost reply, so the outcome stays
  // unknown. The fetch on reopening the drawer gets a normal answer and finds the new member.
  await bank.disturb({ path: 'm2m', method: 'GET', answer: { status: 500 } });
  await addsAMember('4410051120');
  expect(await screen.findByText(/^This member may have been added/)).toBeOnTheScreen();
  await seesNoDrawer();
  await userEvent.press(button('To'));
  expect(await screen.findByRole('menuitem', { name: 'Tom Okafor' })).toBeOnTheScreen();
});

test('after a cancelled re-authentication, the form keeps its values and can be sent again', async () => {
  const body = { id: 'sudo_authentication_failed', message: 'Please confirm that it is you.' };
  // The bank asks for a confirmation once, and `Unconfirmed` cancels it. The second attempt is
  // answered normally.
  await bank.disturb({ path: 'm2m', method: 'POST', answer: { status: 401, body } });
  await beginsToAddTom();
  await addsAMember('4410051120');
  await waitFor(() => expect(button('Add member')).toBeEnabled());
  // Gives the drawer time to close by mistake, before the form is sent again without typing
  // anything anew.
  await passes(500);
  await userEvent.press(button('Add member'));
  expect(await screen.findByText('Member added')).toBeOnTheScreen();
});

// The rows give the screen, the path of its list, a recipient to choose and an empty list as the
// bank would return it.
test.each([
  ['M2M', 'm2m', /^Bea Marsh/, { member_friends: [] }],
  ['BillPay', 'payees/?', /^Maple River Electric/, { payees: [], meta: { total: 0 } }],
] as const)('%s: the form rejects a recipient removed on another device', async (name, path, receiver, body) => {
  // The empty list is held back until the recipient has been chosen, so it arrives like news of a
  // removal on another device.
  await bank.disturb({ path, method: 'GET', isHeld: true, answer: { status: 200, body } });
  // The flag adds the source account to the bill-pay form, so that both rows can go through the
  // same steps.
  const { getReview } = await opens(name, { allow_billpay_from_account: true });
  await types('Amount', '$10.00');
  await userEvent.press(button('From'));
  await userEvent.press(await screen.findByText(/^Everyday Checking/));
  await seesNoDrawer();
  await chooses('To', receiver);
  await bank.goOn();
  // The placeholder is back, which shows that the held reply has reached the store. Only then does
  // the review button test the validation.
  await waitFor(() => expect(button('To')).toHaveTextContent(/Member|Payee/));
  await userEvent.press(button('Review'));
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  expect(getReview()).toBeUndefined();
});

// Here the list is still in order when the review opens, and the removal shows only when the
// payment is sent. The rows therefore name two paths: one for the payment and one for the list.
test.each([
  ['M2M', 'm2m', 'm2m', /^Bea Marsh/, { member_friends: [] }],
  ['BillPay', 'payments/', 'payees/?', /^Maple River Electric/, { payees: [], meta: { total: 0 } }],
] as const)('%s: a recipient whom the bank rejects is deselected', async (name, path, list, receiver, body) => {
  // The real review screen is needed, because the payment is sent from there.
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
  // A failed payment makes the app fetch the list again. The recipient is missing from it, so the
  // field falls back to its placeholder.
  await bank.disturb({ path: list, method: 'GET', answer: { status: 200, body } });
  await userEvent.press(button(/^Send/));
  expect(await screen.findByText('They are gone.')).toBeOnTheScreen();
  expect(button('To')).toHaveTextContent(/Member|Payee/);
});

import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { RouteParameters } from '@/hooks/navigation/routes';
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

async function opens(name: 'BillPay' | 'M2M', features: Record<string, unknown> = {}) {
  const Screen = name === 'BillPay' ? BillPayScreen : M2MScreen;
  const surroundings = { member: 'ada', institution: { features }, given: [fetchAccounts()] };
  const { opened } = await openScreen(name, Screen, undefined, surroundings);
  const getReview = () => opened.at(-1) as { params: RouteParameters['TransferReview'] } | undefined;
  return { getReview };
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

const NO_FRIENDS = { status: 200, body: { member_friends: [] } };

async function addsAMember(accountNumber: string) {
  await types('First name', 'Tom');
  await types('Last name', 'Okafor');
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

test('who could not be added is not chosen, and the member reads why', async () => {
  await opens('M2M', { olb_allow_add_member: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText('Add a member'));
  await addsAMember('99999999');
  expect(await screen.findByText('No member has this name and account number.')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Add a new member')).toBeNull());
  expect(button('To')).toHaveTextContent(/Member/);
});

test('nobody is said to have no payees while the bank can not tell', async () => {
  await bank.disturb({ path: 'payees/?', times: 2, answer: { status: 500 } });
  await opens('BillPay', { disable_billpay_create_person_payee: true });
  await userEvent.press(button('To'));
  await userEvent.press(await screen.findByText(/could not be loaded/));
  expect(await screen.findByRole('menuitem', { name: /^Maple River Electric/ })).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Add a payee'));
  expect(await screen.findByText(/^Make sure to enter the correct merchant/)).toBeOnTheScreen();
});

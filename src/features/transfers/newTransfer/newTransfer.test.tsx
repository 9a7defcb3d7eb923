/*
 * Runs the transfer flow from the first step to the receipt against a practice bank, mostly
 * through the controls that a member would use. `openFlow` renders the screens and waits for the
 * limits, then `press`, `typeAmount` and `reach` drive the steps. Re-authentication is replaced by
 * a context that keeps the pending action in `confirm`, so a test decides whether and when it
 * completes. The tests of the review make the bank hold, reject or cut off requests.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { answerDuplicateQuestion, navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { SudoContext } from '@/hooks/session/SudoContext';
import type { AppStore } from '@/store/setupStore';
import { fetchAccounts } from '@/store/thunks/fetches';
import { AccountSelect } from './accounts/AccountSelect';
import { TransferFundsDetails } from './details/TransferFundsDetails';
import { TransferReview } from './review/TransferReview';

const bank = setupPracticeBank();

/** Completes the re-authentication. Undefined until one is requested. */
let confirm: (() => void) | undefined;
const sudo: ContextType<typeof SudoContext> = {
  prompting: false,
  establishSudo: async () => {},
  handleCallback:
    (action) =>
    (...given) => {
      // Stores the action instead of running it. A defined `confirm` thus shows that `proceed` has
      // asked for re-authentication.
      confirm = () => action(...given);
    },
};

beforeEach(() => {
  // An action left over from the previous test would satisfy the checks that wait for `confirm`.
  confirm = undefined;
});

/**
 * The given features are spread over `ach: true`, so a test only names those that it adds or
 * changes.
 */
async function openFlow(params: ScreenParameters['TransferFundsHome'], features: Record<string, boolean> = {}) {
  const { store } = await openScreen('TransferFundsHome', AccountSelect, params, {
    member: 'ada',
    institution: { ach_allows_push: true, features: { ach: true, ...features } },
    given: [fetchAccounts()],
    below: ['BottomTabNavigator'],
    screens: { TransferFundsDetails, TransferFundsReview: TransferReview },
    wrapper: ({ children }) => <SudoContext value={sudo}>{children}</SudoContext>,
  });
  // Continue compares the amount with the limits, so they must be in the store before a test goes
  // on.
  await waitFor(() => expect(store.getState().limits.data).toHaveProperty('fednow_send'));
  return store;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const typeAmount = (amount: string) => fireEvent.changeText(screen.getByTestId('loan-amount-input'), amount);
const reach = (name: string) => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(name));

const CHECKING = { id: 'ada-checking' };
const SAVINGS = { id: 'ada-savings' };
const MORTGAGE = { id: 'ada-mortgage' };
const ELSEWHERE = { id: 'ada-champlain' };

const WITH_LOANS = { enable_loans_in_transfer_flow: true };

// `filledIn` holds the account texts expected on the screen. An empty list means that neither
// selector shows an account.
test.each<[string, ScreenParameters['TransferFundsHome'], features: Record<string, boolean>, filledIn: string[]]>([
  ["the account in the route's parameters", { fromAccount: CHECKING }, {}, ['Everyday Checking - 3817']],
  ["no account that can't be the source of a transfer", { fromAccount: { id: 'ada-certificate' } }, {}, []],
  ['no loan if payments to loans are disabled', { toAccount: MORTGAGE }, {}, []],
  ['a loan if payments to loans are enabled', { toAccount: MORTGAGE }, WITH_LOANS, ['Home Mortgage - 0046']],
])('the first step of a transfer preselects %s', async (_name, params, features, filledIn) => {
  await openFlow(params, features);
  // Finds texts that end in a hyphen and four digits, and reduces each run of whitespace to one
  // space, so that the comparison doesn't depend on the kind of space used.
  const accounts = screen.queryAllByText(/ - \d{4}$/).map(({ props }) => props.children.replace(/\s+/g, ' '));
  expect(accounts).toEqual(filledIn);
});

test('an amount above the limit for external transfers shows an error', async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE });
  await typeAmount('$5,000.01');
  await press('Continue');
  expect(
    await screen.findByText('Transfer exceeds your available balance or remaining transfer limits.'),
  ).toBeOnTheScreen();
  // One cent less is accepted, so an amount equal to the limit is still allowed.
  await typeAmount('$5,000.00');
  await press('Continue');
  await reach('TransferFundsDetails');
});

test('an amount above the limit for instant transfers can only be sent as a standard transfer', async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE }, { fednow_send: true });
  // This amount lies below the $5,000.00 that the previous test sends, so the first step lets it
  // through and the error comes from the second.
  await typeAmount('$1,000.01');
  await press('Continue');
  const choose = async (speed: RegExp) => fireEvent.press(await screen.findByRole('radio', { name: speed }));
  await choose(/instantly/);
  await press('Continue');
  expect(await screen.findByText(/^Transfer exceeds/)).toBeOnTheScreen();
  // The limit is checked before the re-authentication, so nothing may be pending yet.
  expect(confirm).toBeUndefined();
  await choose(/business days/);
  // Choosing the other speed must also clear the error, which sits on the `instant` field.
  await waitFor(() => expect(screen.queryByText(/^Transfer exceeds/)).toBeNull());
  await press('Continue');
  await waitFor(() => expect(confirm).toBeDefined());
});

test("the review doesn't open if the member goes back during the re-authentication", async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE });
  await typeAmount('$19.99');
  await press('Continue');
  await reach('TransferFundsDetails');
  await press('Continue');
  await waitFor(() => expect(confirm).toBeDefined());
  await act(async () => navigation.goBack());
  // Completes the re-authentication after the details screen has gone. The stored action must then
  // leave the member on the first step.
  await act(async () => confirm?.());
  expect(navigation.getCurrentRoute()?.name).toBe('TransferFundsHome');
});

describe('on the review screen', () => {
  /** Waits for the receipt, and for the requests that refresh the data with it. */
  async function receives(store: AppStore) {
    expect(await screen.findByText('Transfer receipt')).toBeOnTheScreen();
    await waitFor(() => expect(store.getState().limits.data).toHaveProperty('wire'));
  }

  async function openReview() {
    // `proceed` treats this pair as an internal transfer, so the review opens without `confirm`.
    const store = await openFlow({ fromAccount: CHECKING, toAccount: SAVINGS });
    await typeAmount('$19.99');
    await press('Continue');
    await reach('TransferFundsDetails');
    await press('Continue');
    await reach('TransferFundsReview');
    return store;
  }

  test("two quick presses send one transfer, and the member can't go back before the receipt", async () => {
    const store = await openReview();
    // Holds the answer, so that the transfer is still in progress during the second press and the
    // attempt to go back.
    await bank.disturb({ path: 'transfers/', isHeld: true });
    const { onClick } = screen.getByRole('button', { name: 'Send money' }).props;
    await act(async () => {
      // Both calls use the handler of the same render within one `act`, so a button that is
      // disabled by the next render can't be what stops the second one.
      onClick();
      onClick();
    });
    await act(async () => navigation.goBack());
    expect(navigation.getCurrentRoute()?.name).toBe('TransferFundsReview');
    await bank.goOn();
    await receives(store);
    expect(await act(() => bank.transfers())).toHaveLength(1);

    // The phone's back button closes the receipt without an event of the drawer.
    await act(async () => navigation.goBack());
    await reach('BottomTabNavigator');
    // Closing the receipt must also clear the state of the transfer, so that its outcome isn't
    // carried into the next one.
    expect(store.getState().transfers.transferState).toBeUndefined();
  });

  test('a rejected transfer can be sent again with a new idempotency key', async () => {
    const store = await openReview();
    const body = { errors: [{ code: 'closed', description: 'We are closed.' }], warnings: [] };
    // Only the first request gets this answer, as the second press leads to the receipt.
    await bank.disturb({ path: 'transfers/', answer: { status: 400, body } });
    await press('Send money');
    expect(await screen.findByText('We are closed.')).toBeOnTheScreen();
    await press('Send money');
    await receives(store);
    const keys = (await act(() => bank.requests('transfers/'))).map(({ headers }) => headers['idempotency-key']);
    // A reused key would appear once in the set and give a size of 1.
    expect(new Set(keys).size).toBe(2);
  });

  test('an accepted warning reappears if the member cancels the question about a possible duplicate', async () => {
    const store = await openReview();
    // Without an answer, the app can't tell whether the bank received the transfer. Later attempts
    // therefore ask about a duplicate.
    await bank.disturb({ path: 'transfers/', connection: 'cut' });
    await press('Send money');
    await screen.findByText(/may have already been posted/);
    // Leaving the review and returning to it must not make the app forget the unanswered attempt.
    await act(async () => navigation.goBack());
    await press('Continue');
    await reach('TransferFundsReview');

    const warning = { code: 'unusual', description: 'This is an unusual amount.' };
    await bank.disturb({ path: 'transfers/', answer: { status: 400, body: { errors: [], warnings: [warning] } } });
    await press('Send money');
    await answerDuplicateQuestion('Yes, I am trying again');
    await screen.findByText(warning.description);
    // This press accepts the warning on the screen, but the question about a duplicate comes first
    // and hides it.
    await press('Send money');
    await screen.findByText(/look for it in your account first/);
    expect(screen.queryByText(warning.description)).toBeNull();
    await press('Cancel');
    expect(await screen.findByText(warning.description)).toBeOnTheScreen();

    await press('Send money');
    await answerDuplicateQuestion('Send this payment');
    await receives(store);
    const requests = await act(() => bank.requests('transfers/'));
    // The accepted warning must be sent along, although the attempt in between was cancelled.
    expect(requests.at(-1)?.body).toHaveProperty('ignore_warnings', [warning]);
    // These are the request that was cut off, the one answered with the warning and the final one.
    // The cancelled attempt sent none.
    expect(requests).toHaveLength(3);
  });
});

/*
 * Runs the account services against a practice bank and checks what the member sees, which screen
 * is open, what the store holds and which requests the bank received. Most tests open a service
 * above the account screen with `openService`, then act as the member would. `bank.disturb` has to
 * come before the step whose request it should cut, hold or fail. The test of thousands separators
 * renders the stop payment history on its own instead.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { answerDuplicateQuestion, navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { withTexts } from 'testing/withTexts';
import { fetchAccounts } from '@/store/thunks/fetches';
import { ORGANISATION } from '../../../../practice-bank/areas/members/records';
import { ServicesNavigator } from './ServicesNavigator';
import { StopHistory } from './stopPayments/StopHistory';

const bank = setupPracticeBank();

/**
 * Waits for the element to appear, so it can directly follow a step that opens a screen or loads
 * data.
 */
const press = async (name: string, role = 'button') => userEvent.press(await screen.findByRole(role, { name }));

/**
 * The account screen lies below the service, so that there is a screen to return to. The accounts
 * are fetched beforehand, because services such as `EditAccountName` read theirs from the store.
 */
const openService = (service: string, id = 'ada-checking', member = 'ada') =>
  openScreen(
    'AccountServices',
    ServicesNavigator,
    { screen: service, params: { id } },
    { member, below: ['Account'], given: [fetchAccounts()] },
  );

const getScreenName = () => navigation.getCurrentRoute()?.name;

test('an account is renamed even if the response is lost, and keeps its name after an error response', async () => {
  const { store } = await openService('EditAccountName');
  const field = await screen.findByLabelText('Account name');
  const getName = () => store.getState().accounts.byId['ada-checking']?.nickname;
  await userEvent.clear(field);
  await press('Save');
  expect(screen.getByText('Must not be blank')).toBeOnTheScreen();
  await userEvent.type(field, 'Everything');
  await bank.disturb({ path: 'accounts/ada-checking', method: 'PUT', connection: 'cut' });
  await press('Save');
  // Unlike a payment, a rename whose response was lost is reported as a plain success, without an
  // "unknown" message.
  expect(await screen.findByText('Account name changed')).toBeOnTheScreen();
  expect([getScreenName(), getName()]).toEqual(['Account', 'Everything']);

  await bank.disturb({ path: 'accounts/ada-checking', method: 'PUT', answer: { status: 500 } });
  await act(async () =>
    navigation.navigate('AccountServices', { screen: 'EditAccountName', params: { id: 'ada-checking' } }),
  );
  // Typing adds to the prefilled name. "Everything!" differs from the stored name and so passes
  // validation, and the request reaches the failing bank.
  await userEvent.type(await screen.findByLabelText('Account name'), '!');
  await press('Save');
  expect(await screen.findByText('Account name could not be changed')).toBeOnTheScreen();
  // "Everything" without the exclamation mark shows that the rejected name did not stay in the
  // store.
  expect([getScreenName(), getName()]).toEqual(['Account', 'Everything']);
});

test('a late response to renaming an account doesn’t close another screen after the member went back', async () => {
  await openService('EditAccountName');
  // The response is held until `goOn`, by which time the member has already left the form.
  await bank.disturb({ path: 'accounts/ada-checking', method: 'PUT', isHeld: true });
  await userEvent.type(await screen.findByLabelText('Account name'), '!');
  await press('Save');
  await act(async () => navigation.goBack());
  await bank.goOn();
  expect(await screen.findByText('Account name changed')).toBeOnTheScreen();
  // If the late success went back without checking the focus, it would close the account screen.
  expect(getScreenName()).toBe('Account');
});

test('retrying a cashier’s check after a lost response reuses the idempotency key', async () => {
  const path = 'accounts/ada-checking/withdrawals';
  await bank.disturb({ path, connection: 'cut' });
  const { store } = await openService('RequestCashiersCheck');
  expect(await screen.findByText(/8 Sugarhouse Lane, .*VT 05/)).toBeOnTheScreen();
  // The amount is still empty, so validation stops this attempt. The count of two requests at the
  // end confirms that nothing was sent.
  await press('Request check');
  expect(screen.getByText('Must be filled in')).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText('Amount'), '4200');
  await press('Request check');
  expect(await screen.findByText(/^Your check may have been requested/)).toBeOnTheScreen();
  // The message would be shown again after the next sign-in.
  expect(Object.values(store.getState().paymentJournal)).toMatchObject([
    { message: expect.stringMatching(/^Your check/) },
  ]);

  await act(async () =>
    navigation.navigate('AccountServices', { screen: 'RequestCashiersCheck', params: { id: 'ada-checking' } }),
  );
  // The same amount for the same account makes this look like a repetition of the unresolved
  // request, which is why the question about a duplicate follows.
  await userEvent.type(await screen.findByLabelText('Amount'), '4200');
  await press('Request check');
  await answerDuplicateQuestion('Yes, I am trying again');
  expect(await screen.findByText("Cashier's check requested")).toBeOnTheScreen();
  const requests = await bank.requests(path);
  const keys = requests.map(({ headers }) => headers['idempotency-key']);
  // Two requests with one distinct key. A new key for the retry would give [2, 2], and the bank
  // could not tell the retry from an order for a second check.
  expect([requests.length, new Set(keys).size]).toEqual([2, 1]);
});

test('a cashier’s check is mailed to the business if its user has no address', async () => {
  // Set up before the screen opens, because the address of the business is fetched as soon as the
  // screen finds that the member has none.
  await bank.disturb({ path: `organizations/${ORGANISATION.org_uuid}`, answer: { status: 500 } });
  await openService('RequestCashiersCheck', 'birch-operating', 'carl');
  await userEvent.press(await screen.findByText('We cannot load your address. Please tap to try again.'));
  expect(await screen.findByText(/ 2 Sawmill Road, Maple River, VT 05401$/)).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText('Amount'), '4200');
  await press('Request check');
  expect(await screen.findByText("Cashier's check requested")).toBeOnTheScreen();
});

test('a rejected stop payment for a range of checks keeps the form values, and can be corrected', async () => {
  const { store } = await openService('StopPayment');
  expect(await screen.findByText('From check-1050 to check-1059')).toBeOnTheScreen();
  await press('Range of checks', 'radio');
  await userEvent.type(screen.getByLabelText('First check number in range'), '1070');
  const last = screen.getByLabelText('Second check number in range');
  // The range runs backwards. The form checks each number only by itself, so the request is sent
  // and then rejected.
  await userEvent.type(last, '1060');
  await press('Request stop payment');
  expect(await screen.findByText('Unable to place stop payment.')).toBeOnTheScreen();
  expect(last).toHaveDisplayValue('1060');
  await userEvent.clear(last);
  await userEvent.type(last, '1079');
  await press('Request stop payment');
  expect(await screen.findByText('Stop payment requested.')).toBeOnTheScreen();
  // The new stop is expected at the top of the list, which may be updated only after the message
  // has appeared.
  await waitFor(() =>
    expect(store.getState().stopPayments.byId['ada-checking']?.stops[0]).toMatchObject({ max_check_number: '1079' }),
  );
});

test('after a lost response, a stop payment is listed, and a retry reuses its idempotency key', async () => {
  const path = 'accounts/ada-checking/stops';
  const { store } = await openService('StopPayment');
  await screen.findByText('From check-1050 to check-1059');
  await userEvent.type(screen.getByLabelText('Check number'), '1071');
  // The digits are entered as cents: 4200 is listed as $42.00 below.
  await userEvent.type(screen.getByLabelText('Amount'), '4200');
  await bank.disturb({ path, method: 'POST', connection: 'cut' });
  await press('Request stop payment');
  expect(await screen.findByText(/^Your stop payment may have been placed/)).toBeOnTheScreen();
  // Comes from the list that `StopPayment` fetches again when the outcome is unknown.
  expect(await screen.findByText('Check-1071 for $42.00')).toBeOnTheScreen();
  // The form is still open with its values, so pressing the button again repeats the same stop
  // payment.
  await press('Request stop payment');
  expect(await screen.findByText('Stop payment requested.')).toBeOnTheScreen();
  // The range from 1050 to 1059 was there before. Check 1071 adds just one entry, although it was
  // requested twice.
  expect(store.getState().stopPayments.byId['ada-checking']?.stops).toHaveLength(2);
  const keys = (await bank.requests(path)).flatMap(({ method, headers }) =>
    method === 'POST' ? headers['idempotency-key'] : [],
  );
  // Passes only for exactly two POST requests with the same key. The first entry must be a string,
  // so that two missing headers would not count as equal.
  expect(keys).toEqual([expect.any(String), keys[0]]);
});

test('the check number of a stop payment has no thousands separators', async () => {
  // A translated text takes its values from the parameters, whereas the English fallback has them
  // already filled in. Only the former would show a separator added to a number.
  const wrapper = withTexts(
    'account-service-list-label-single-stop-check = Cheque { $minCheckNumber } por { $amount }',
  );
  await render(<StopHistory stops={[{ min_check_number: 10502, amount: 4200 }]} />, { wrapper });
  expect(screen.getByText('Cheque 10502 por $42.00')).toBeOnTheScreen();
});

test('going back from a loan payoff opens the calendar, and then the account', async () => {
  await openService('LoanCalculator', 'ada-mortgage');
  await press('Calculate');
  expect(await screen.findByText('Total payment')).toBeOnTheScreen();
  await press('Choose another date');
  await waitFor(() => expect(getScreenName()).toBe('LoanCalculator'));
  // This second step back must reach the account, which proves that only one calculator was on the
  // stack.
  await act(async () => navigation.goBack());
  expect(getScreenName()).toBe('Account');
});

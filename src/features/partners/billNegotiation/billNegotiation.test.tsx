/*
 * Tests the wizard, the history and the details of a bill through what a member sees and presses,
 * with a practice bank answering the requests. The helpers lead through the wizard up to a filled
 * form, and the tests then disturb chosen responses with refusals, lost connections or delays.
 * Besides the texts on the screen, they check the requests that were sent and the errors that were
 * reported.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { ActionSheetIOS } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { crashReporting } from '@/platform/crashReporting';
import type { BillsharkBill } from '@/store/older/records';
import { fetchBillsharkBillsIfNeeded } from '@/store/thunks/fetches';
import { BillsharkScreen } from './BillsharkScreen';
import { BillsharkStatusDetailScreen } from './BillsharkStatusDetailScreen';
import { BillsharkStatusScreen } from './BillsharkStatusScreen';

/**
 * Index of the option that the mocked action sheet picks at once, as no native sheet can open in a
 * test.
 */
const CHOOSE = 1;

const bank = setupPracticeBank();

let report: jest.SpyInstance;
// The empty implementation keeps reports from going anywhere, while the spy still records them for
// the assertions.
beforeEach(() => {
  report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, onChoose) => onChoose(CHOOSE));
});
// Restoring the spy lets each test start from zero calls, on which the exact counts of reports
// depend.
afterEach(() => report.mockRestore());

/**
 * Waits for the button to appear, so it can directly follow a step that changes the view. In
 * contrast, write expects its field to be on the screen already.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const write = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);

const GOOD = '4242424242424242';
const DECLINED = '4000000000000002';

/**
 * Starts at the information form. It needs the "Link card" button, which is there only while no
 * card is linked, so it can be called again after a failure but not after a success.
 */
async function linkCard(number: string) {
  await press('Link card');
  await write('CARD NUMBER', number);
  await write('EXPIRY', '0935');
  await write('CVC/CVV', '123');
  await press('Link');
}

/**
 * Goes through the wizard to the information form and fills in just the two fields that aren't
 * optional. No card is linked yet; that is left to the tests.
 */
async function fillIn() {
  const opened = await openScreen('Billshark', BillsharkScreen, undefined, { member: 'ada', below: ['Insurance'] });
  await press('Got it');
  await press('OK');
  await press('Lake Cable');
  await press('Take photo or upload bill');
  await press('Continue');
  await write('Date of birth', '01311990');
  await write('Last 4 of SSN or TIN', '0131');
  return opened;
}

/**
 * Filters and maps in one pass: flatMap drops the empty array and keeps the path. The order of the
 * requests is preserved, which the first test relies on.
 */
const listPosts = async () =>
  (await bank.requests()).flatMap(({ method, path }) =>
    method === 'POST' && path.startsWith('billshark') ? path : [],
  );

test('a bill can’t be submitted before a card is linked, and the card number isn’t stored or reported', async () => {
  const { store } = await fillIn();
  // The declined card comes first, to show that a failure leaves the submission disabled and that
  // a second attempt can still succeed.
  await linkCard(DECLINED);
  expect(await screen.findByText('Your card could not be linked. Please try again.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Please link a credit card' })).toBeDisabled();
  await linkCard(GOOD);
  await press('Submit for Negotiation');
  expect(await screen.findByText('Bill In Review')).toBeOnTheScreen();
  // The order matters as well as the number: the member is registered before the payment card is
  // sent, and the bill comes last.
  expect(await listPosts()).toEqual(['billshark/user/', 'billshark/payment/', 'billshark/bills/']);
  // Searches the store, the error reports and the requests in one string. Spaces are removed
  // first, because a number kept in groups, such as "4242 4242 4242 4242", would otherwise go
  // unnoticed.
  const kept = JSON.stringify([store.getState(), report.mock.calls, await bank.requests()]).replaceAll(' ', '');
  expect(kept).not.toContain(GOOD);
  expect(kept).not.toContain(DECLINED);
});

test('after Billshark has rejected a card, a member who is already registered can link another card', async () => {
  const refuse = (path: string, message: string) =>
    bank.disturb({ path, method: 'POST', answer: { status: 422, body: { message } } });
  await fillIn();
  await linkCard(GOOD);
  // Only the payment is refused. The registration before it succeeds, so the next submission comes
  // from a member who already exists.
  await refuse('billshark/payment/', 'We don’t take this card.');
  await press('Submit for Negotiation');
  expect(await screen.findByText('We don’t take this card.')).toBeOnTheScreen();
  // Works only because the refusal has undone the linked state; otherwise there would be no "Link
  // card" button to press.
  await linkCard(GOOD);
  await press('Submit for Negotiation');
  expect(await screen.findByText('Bill In Review')).toBeOnTheScreen();
});

test.each([
  ['with the same values submits the bill once', false, 'Bill In Review'],
  ['with an added PIN explains how to continue', true, /^Billshark has this bill from an earlier try/],
])('after a lost response, a retry %s', async (_name, isEdited, outcome) => {
  const path = 'billshark/bills/';
  await fillIn();
  await linkCard(GOOD);
  // The connection is cut instead of answered with an error, so the app can't know whether the
  // bill was received. That is why its message says "may already have".
  await bank.disturb({ path, connection: 'cut' });
  await press('Submit for Negotiation');
  await screen.findByText(/^Your bill may already have reached Billshark/);
  if (isEdited) {
    await write('Account pin', '1234');
  }
  await press('Submit for Negotiation');
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(2));
  expect(await screen.findByText(outcome)).toBeOnTheScreen();
  // The retry must carry the key of the first request, even after the form was edited. This lets
  // the server recognize the same bill instead of taking it as another one.
  const [first, second] = (await bank.requests(path)).map(({ headers }) => headers['idempotency-key']);
  expect(first).toEqual(expect.any(String));
  expect(second).toBe(first);
});

test('if submitting a bill fails after the member has left the screen, a toast shows the error', async () => {
  await fillIn();
  await linkCard(GOOD);
  // Held back so that the member can leave the screen while the request is still running. goOn
  // releases the response later.
  await bank.disturb({ path: 'billshark/bills/', isHeld: true, answer: { status: 500 } });
  await press('Submit for Negotiation');
  await act(async () => navigation.goBack());
  await bank.goOn();
  expect(await screen.findByText(/^Your bill may not have reached Billshark/)).toBeOnTheScreen();
});

/**
 * Has no start time and no savings. Tests override single fields of it, mostly the stage.
 */
const BILL: BillsharkBill = {
  bill_id: '1',
  provider_name: 'Lake Cable',
  modified_date_time: '2026-12-28T12:00:00Z',
  stage: 'New',
};

// The first row has an empty start time and expects the 28 from the date of the last change. The
// 404 in the second row stands for a member without any bills, so it has to lead to the empty
// state and not to the error.
test.each([
  [{ status: 200, body: { bills: [{ ...BILL, negotiation_start_time: '' }] } }, '28'],
  [{ status: 404, body: { id: 'no_service_user' } }, /any negotiation history/],
  [{ status: 500 }, 'Your bills could not be loaded. Tap to try again.'],
])('the negotiation history shows the bills, an empty state or an error for the response %j', async (answer, text) => {
  await bank.disturb({ path: 'billshark/bills/', answer });
  await openScreen('BillsharkStatus', BillsharkStatusScreen, undefined, { member: 'ada' });
  expect(await screen.findByText(text)).toBeOnTheScreen();
  // A text that ends with a colon would be a label whose value is missing.
  expect(screen.queryByText(/:$/)).toBeNull();
});

test('a failed request for the bills shows an error, even if the previous response was empty', async () => {
  const path = 'billshark/bills/';
  await bank.disturb({ path, answer: { status: 200, body: { bills: [] } } });
  await bank.disturb({ path, answer: { status: 500 } });
  // This earlier fetch uses up the empty response, so the screen's own request meets the 500. An
  // empty list from before must not pass for a current one.
  const given = [fetchBillsharkBillsIfNeeded()];
  await openScreen('BillsharkStatus', BillsharkStatusScreen, undefined, { member: 'ada', given });
  expect(await screen.findByText('Your bills could not be loaded. Tap to try again.')).toBeOnTheScreen();
});

// Stages are case-sensitive: "new" is reported although "New" is a stage. "constructor" is a name
// that plain objects inherit, so a careless lookup would find something for it. "Bill Unreadable"
// shows that an unknown stage can still count as unsuccessful.
test.each([
  ['On Hold', 'Negotiation In Progress', 0],
  ['new', 'Negotiation In Progress', 1],
  ['constructor', 'Negotiation In Progress', 1],
  ['Duplicate', 'Negotiation Unsuccessful', 0],
  ['Bill Unreadable', 'Negotiation Unsuccessful', 1],
])('a bill in the stage "%s" shows "%s", and is reported as an error %i times', async (stage, title, reports) => {
  await openScreen('BillsharkStatusDetail', BillsharkStatusDetailScreen, { billsharkBill: { ...BILL, stage } });
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(report).toHaveBeenCalledTimes(reports);
});

test('answering a second question from Billshark while the first answer is being sent shows an error', async () => {
  const asked = { ...BILL, stage: 'Missing Information' };
  const answer = async () => {
    await userEvent.type(await screen.findByLabelText('Your answer'), '1234');
    await press('Submit');
  };
  await openScreen(
    'BillsharkStatusDetail',
    BillsharkStatusDetailScreen,
    { billsharkBill: asked },
    { member: 'ada', below: ['BillsharkStatus'] },
  );
  // Keeps the first answer under way while the second bill is opened and answered.
  await bank.disturb({ path: 'billshark/bills/1/', isHeld: true, answer: { status: 200, body: {} } });
  await answer();
  await act(async () => {
    navigation.goBack();
    navigation.navigate('BillsharkStatusDetail', { billsharkBill: { ...asked, bill_id: '2' } });
  });
  await answer();
  // The second answer must not be dropped silently: the member sees an error and can try again.
  expect(await screen.findByText('An error has occurred, try again later')).toBeOnTheScreen();
  await bank.goOn();
  // Waits until the first answer has been dealt with. Checking the route sooner could pass merely
  // because nothing had happened yet.
  await waitFor(async () => expect(await bank.requests('billshark/bills/')).toHaveLength(1));
  // The form of the first bill is gone by now, so its late success must not close the screen of
  // the second one.
  expect(navigation.getCurrentRoute()).toMatchObject({ params: { billsharkBill: { bill_id: '2' } } });
});

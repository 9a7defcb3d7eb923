/*
 * Drives the review screen against a practice bank and compares what the member sees with what the
 * bank has recorded. Several tests fill in the older form with startsTransfer and then press the
 * send button with confirms; others open the review directly with prepared parameters. A
 * disturbance has to be registered before the press whose request it should affect. Counting the
 * bank's transfers, and not only reading the messages, is what shows that a payment was made once.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { answerDuplicateQuestion, navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderAppHook } from 'testing/renderApp';
import { translateToEnglish } from 'testing/translateToEnglish';
import { API } from '@/hooks/scheduledTransfers/api';
import { accountsActions, cents } from '@/library';
import { selectAccount } from '@/store/selectors/accounts';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { days } from '@/ui/drawers';
import type { Disturbance } from '../../../../practice-bank/control/disturbances';
import { TransferScreen } from '../olderTransfer/TransferScreen';
import { useBuildTransferReviewProps } from './builders/transferReview';
import { buildWireReviewScreen } from './builders/wireReview';
import { TransferReview } from './TransferReview';

// The review acts on a result only when the loader's animation has ended, so the animation's speed
// affects how long tests wait. Jest hoists this call above the imports, which is why the factory
// loads its helper itself.
jest.mock('react-native-reanimated', () => jest.requireActual('testing/animations.cjs').mockAnimations({ speed: 20 }));

/**
 * Shared by all tests here. They expect exact numbers of transfers, so each has to start without
 * those of the test before.
 */
const bank = setupPracticeBank();

/**
 * Waits for the review's heading, so that callers can press its buttons at once.
 */
async function opensReview() {
  await userEvent.press(screen.getByRole('button', { name: 'Review' }));
  await screen.findByText('Review your transfer');
}

/** Opens the older form from an account, fills it in and continues to the review. */
async function startsTransfer(amount: string, from = 'ada-household') {
  // The default account matters: $10.00 from Household Checking triggers the low balance warning.
  // Tests that don't want this warning pass 'ada-savings'.
  const preset = { fromAccount: { id: from }, toAccount: { id: 'ada-checking' } };
  // The account screen lies below the form, so there is a screen to return to after the payment.
  // TransferReview is registered because the form navigates to it.
  const { store } = await openScreen('Transfer', TransferScreen, preset, {
    member: 'ada',
    given: [fetchAccounts()],
    below: ['Account'],
    screens: { TransferReview },
  });
  // Cleared first, so that the pasted text is the whole amount.
  await userEvent.clear(screen.getByLabelText('Amount'));
  await userEvent.paste(screen.getByLabelText('Amount'), amount);
  await opensReview();
  return store;
}

/**
 * The same button sends the payment and, when pressed again, accepts the warnings shown above it.
 */
const confirms = () => userEvent.press(screen.getByRole('button', { name: 'Send money' }));

/**
 * Has to equal the bank's warning in full, because the accepted warning is sent back as a whole
 * object, not just as a code.
 */
const LOW_BALANCE = { code: 'low_balance', description: 'This leaves $20.90 in Household Checking.' };

test('a transfer with a warning is made once, after the member has accepted the warning', async () => {
  await startsTransfer('$10.00');
  await confirms();
  expect(await screen.findByText(LOW_BALANCE.description)).toBeOnTheScreen();
  // The first request brought only the warning; no money has moved yet.
  expect(await bank.transfers()).toEqual([]);
  await confirms();
  expect(await screen.findByText('Transfer sent')).toBeOnTheScreen();
  // The rating prompt opens above the account screen, from which the transfer was started.
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['Account', 'Drawer']);
  expect(await bank.transfers()).toHaveLength(1);
  const [first, second] = await bank.requests('transfers');
  // Spreading the first body proves that the accepted warning is the only addition. As the body
  // has changed, the request needs a new idempotency key.
  expect(second?.body).toEqual({ ...(first?.body as object), ignore_warnings: [LOW_BALANCE] });
  expect(second?.headers['idempotency-key']).not.toBe(first?.headers['idempotency-key']);
});

// The warning has only a code, so describeWarnings finds no description to join and falls back to
// its generic text.
test('a warning without a description shows a generic text', async () => {
  await startsTransfer('$1.00', 'ada-savings');
  const body = { errors: [], warnings: [{ code: 'unusual' }] };
  await bank.disturb({ path: 'transfers', method: 'POST', answer: { status: 400, body } });
  await confirms();
  expect(await screen.findByText('Please check everything once more before you confirm.')).toBeOnTheScreen();
});

// The account disappears after the form was filled in but before the review is requested. The form
// has to notice this itself: the empty list of opened screens shows that it didn't navigate.
test('a transfer to an account that was removed on another device shows an error', async () => {
  const preset = { fromAccount: { id: 'ada-household' }, toAccount: { id: 'ada-champlain' } };
  const { store, opened } = await openScreen('Transfer', TransferScreen, preset, {
    member: 'ada',
    given: [fetchAccounts()],
  });
  await userEvent.paste(screen.getByLabelText('Amount'), '$10.00');
  await act(async () => store.dispatch(accountsActions.unlink({ accounts: [{ id: 'ada-champlain' }] })));
  await userEvent.press(screen.getByRole('button', { name: 'Review' }));
  expect(await screen.findByText('Choose an account')).toBeOnTheScreen();
  expect(opened).toEqual([]);
});

/**
 * Without a description, the reason is an empty text, and the screen's own error message is
 * expected instead.
 */
const error = (code: string, description = '') => ({ errors: [{ code, description }], warnings: [] });
/**
 * Marks the rows with an unknown outcome. The test below also compares against this very object to
 * decide whether the duplicate question will appear.
 */
const MAY_BE_POSTED = /may have already been posted/;

// There are two kinds of outcome. After a clear rejection, even one inside a 200 response, nothing
// was posted and the member can simply send again. After a used idempotency key or a lost
// response, the payment may exist, so the member is asked before the second attempt. Either way,
// the bank must end up with one transfer.
test.each<[string, Partial<Disturbance>, notice: string | RegExp]>([
  ['a rejection with a reason', { answer: { status: 400, body: error('closed', 'It is closed.') } }, 'It is closed.'],
  ['a rejection without a reason', { answer: { status: 400, body: error('closed') } }, 'Transfer could not be sent'],
  ['a rejection with an empty body', { answer: { status: 400, body: {} } }, 'Transfer could not be sent'],
  [
    'a rejection with an unreadable reason',
    { answer: { status: 400, body: { message: { payload: { amount: ['Too much.'] } } } } },
    'Transfer could not be sent',
  ],
  [
    'a failed transfer in a 200 response',
    { answer: { status: 200, body: { transfer: { state: 'failed' } } } },
    'Transfer could not be sent',
  ],
  ['a rejected idempotency key', { answer: { status: 409, body: error('idempotency_used', 'No.') } }, MAY_BE_POSTED],
  ['a lost response', { connection: 'cut' }, MAY_BE_POSTED],
])('after %s, the form reopens and a second attempt makes one transfer', async (_name, disturbance, notice) => {
  await startsTransfer('$1.00', 'ada-savings');
  await bank.disturb({ path: 'transfers', method: 'POST', ...disturbance });
  await confirms();
  expect(await screen.findByText(notice)).toBeOnTheScreen();
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$1.00');
  await opensReview();
  await confirms();
  if (notice === MAY_BE_POSTED) {
    // Only the row with the rejected key has an answer here, so it is sent as a separate payment.
    // The lost response has none, so the member says that this is a retry, which must not add a
    // transfer.
    await answerDuplicateQuestion(disturbance.answer ? 'Send this payment' : 'Yes, I am trying again');
  }
  expect(await screen.findByText('Transfer sent')).toBeOnTheScreen();
  expect(await bank.transfers()).toHaveLength(1);
});

test('a lost response after an accepted warning updates the balances, and a retry makes no second transfer', async () => {
  const store = await startsTransfer('$10.00');
  await confirms();
  await screen.findByText('This leaves $20.90 in Household Checking.');
  // Registered after the warning has arrived, so that it hits the second request, the one that
  // accepts the warning.
  await bank.disturb({ path: 'transfers', method: 'POST', connection: 'cut' });
  await confirms();
  await screen.findByText(MAY_BE_POSTED);
  // The bank has made the transfer although its response was lost: 2090 cents are the $20.90 that
  // the warning announced. The balance arrives with a later fetch, hence the waiting.
  await waitFor(() =>
    expect(selectAccount(store.getState(), 'ada-household')?.balances).toMatchObject({ available: 2090 }),
  );
  await opensReview();
  await confirms();
  await answerDuplicateQuestion('Yes, I am trying again');
  expect(await screen.findByText('Transfer sent')).toBeOnTheScreen();
  expect(await bank.transfers()).toHaveLength(1);
});

// The date is today, so only the weekly frequency can make this a scheduled transfer.
test('a recurring transfer that starts today has the success message of a scheduled transfer', async () => {
  const { result } = await renderAppHook(useBuildTransferReviewProps);
  const accounts = { sourceAccountId: 'ada-savings', destinationAccountId: 'ada-checking' };
  const review = result.current({ ...accounts, amount: cents(517), frequency: 'WEEKLY', date: days.today(), memo: '' });
  expect(review.messaging?.success).toBe('Transfer scheduled');
});

/**
 * Built outside a component, where no hook can supply the translation, so the translate function
 * is passed in. The tests find the button by the label 'Submit for approval'.
 */
const WIRE = {
  ...buildWireReviewScreen(
    {
      amount: 100,
      displayAccount: 'Business Operating',
      wireReason: 'Rent',
      name: 'Winooski Mill',
      displayAddress: '1 Mill Street',
      displayRoutingNumber: '011600062',
      displayAccountNumber: '1',
      isDualApprovalRequired: true,
      termsUrl: '',
    },
    translateToEnglish,
  ),
  runProps: { action: { url: 'wires', options: { method: 'POST', payload: { amount: 100 } } } },
};

async function submitsWire() {
  // An empty list of users means that nobody else can approve the wire. It is set before the
  // screen opens, so it applies whenever the list is fetched.
  await bank.disturb({
    path: 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/users',
    answer: { status: 200, body: { organization_users: [] } },
  });
  const { store } = await openScreen('TransferReview', TransferReview, WIRE, { member: 'carl', below: ['Account'] });
  await userEvent.press(screen.getByRole('button', { name: 'Submit for approval' }));
  return store;
}

test('after a lost response to a scheduled transfer, the scheduled transfers are fetched again', async () => {
  const accounts = { sourceAccountId: 'ada-savings', destinationAccountId: 'ada-checking' };
  const action = API.submit({ ...accounts, amount: cents(517), frequency: 'MONTHLY', date: days.tomorrow(), memo: '' });
  await bank.disturb({ path: 'transfers/scheduled', method: 'POST', connection: 'cut' });
  // Keeps the wire's texts and replaces only the request, which is why the button still says
  // 'Submit for approval' for a scheduled transfer.
  const params = { ...WIRE, runProps: { action } };
  const { store } = await openScreen('TransferReview', TransferReview, params, { member: 'ada', below: ['Account'] });
  await userEvent.press(screen.getByRole('button', { name: 'Submit for approval' }));
  // The response with the new transfer was cut off, so the amount of 517 can reach the store only
  // through another fetch.
  await waitFor(() =>
    expect(Object.values(store.getState().scheduledTransfers.byId)).toContainEqual(
      expect.objectContaining({ amount: 517 }),
    ),
  );
});

const NOBODY_APPROVES = /until another user has approval permissions/;

test('a submitted wire shows a warning if no other user can approve it', async () => {
  await bank.disturb({ path: 'wires', answer: { status: 200, body: { wire: {} } } });
  await submitsWire();
  expect(await screen.findByText('Wire submitted for approval')).toBeOnTheScreen();
  expect(await screen.findByText(NOBODY_APPROVES)).toBeOnTheScreen();
});

test("the warning about missing approvers doesn't appear after the session has ended", async () => {
  await bank.disturb({ path: 'wires', answer: { status: 200, body: { wire: {} } } });
  const store = await submitsWire();
  // Locks only after the success message, so that the session ends between the payment and the
  // warning.
  await screen.findByText('Wire submitted for approval');
  await act(async () => store.dispatch(lock()));
  // Passes by timing out: the search has to fail for the full six seconds. The empty object stands
  // in for the matcher options, so that the timeout lands in the waiting options.
  await expect(screen.findByText(NOBODY_APPROVES, {}, { timeout: 6000 })).rejects.toThrow();
});

test("two quick presses send one payment, and the member can't go back while it is being sent", async () => {
  await startsTransfer('$1.00', 'ada-savings');
  // Holds the response back until goOn, which keeps the payment under way during the checks.
  await bank.disturb({ path: 'transfers', method: 'POST', isHeld: true });
  const button = screen.getByRole('button', { name: 'Send money' });
  // Both presses happen in one act, before React renders the button as disabled. The flow itself
  // therefore has to ignore the second one.
  await act(async () => {
    button.props.onClick?.();
    button.props.onClick?.();
  });
  expect(screen.getByRole('progressbar', { name: 'Sending' })).toBeOnTheScreen();
  // Called directly because the header has no back button while the payment is being sent.
  await act(async () => navigation.goBack());
  // The review is still mounted, but hidden from screen readers.
  expect(screen.queryByRole('button', { name: 'Send money' })).toBeNull();
  expect(screen.getByText('Review your transfer', { includeHiddenElements: true })).toBeOnTheScreen();
  await bank.goOn();
  expect(await screen.findByText('Transfer sent')).toBeOnTheScreen();
  // Counts requests rather than transfers, since a repeated request that the bank had recognized
  // would not show up as a second transfer.
  expect(await bank.requests('transfers')).toHaveLength(1);
});

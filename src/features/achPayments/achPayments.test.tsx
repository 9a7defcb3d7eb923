/*
 * Runs the ACH payment screens against a practice bank, from the form through the review to the
 * receipt. Helpers bring a test to a certain step; the test then disturbs a response, changes the
 * store or navigates, and checks both the screen and the requests that arrived. Much of it is
 * about idempotency keys: a repeated payment must keep its key, and a different one needs a new
 * key. The order matters throughout, because a disturbance has to be set before the press that
 * causes the request.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren, type ReactElement, useEffect } from 'react';
import { answerDuplicateQuestion, navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { setInstitution } from 'testing/renderApp';
import { SudoContext } from '@/hooks/session/SudoContext';
import { accountsActions, cents, entities, formatUtils, modules } from '@/library';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { SudoProvider } from '../auth/sudo/SudoProvider';
import { ACHPaymentAdditionalDetails } from './additionalDetails/ACHPaymentAdditionalDetails';
import { PaymentDetails } from './details/PaymentDetails';
import { Review } from './review/Review';

const bank = setupPracticeBank();

const MILL = {
  id: 'recipient-mill',
  name: 'Winooski Mill',
  ach_destination: { account_number: '7700481516', routing_number: '011600033' },
};

/**
 * Waits for the button to appear, so it also waits for the screen that contains it. Fields need a
 * pattern such as `/^From/`, because their names go on after the label.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

/** Selects the recipient of the payment, and provides the re-authentication. */
function ChoosesTheMill({ children }: PropsWithChildren) {
  const { setFieldValue } = entities.recipients.ACHPaymentRecipientForm.useForm();
  // The recipient is set through its form, because these tests start after the step in which a
  // member would choose it.
  useEffect(() => {
    setFieldValue('selectedRecipientId', MILL.id);
  }, [setFieldValue]);
  return <SudoProvider>{children}</SudoProvider>;
}

const SIMPLE = { features: { allowed_std_ent_cls_codes: ['CCD'] }, sudo_mode_required_for_ach_payments: true };
/**
 * Takes over the features only, not `sudo_mode_required_for_ach_payments`. The re-authentication
 * test with this institution therefore brings it about with a 401 response.
 */
const PLANNING = { features: { ...SIMPLE.features, ach_payments_scheduled: true } };

async function choosesAmount(institution: object) {
  // `below` puts the home screen under the form, so that going back from the form has a
  // destination.
  const { store } = await openScreen('ACHPaymentDetails', PaymentDetails, undefined, {
    member: 'carl',
    institution,
    given: [fetchAccounts(), entities.recipients.actions.setMany([MILL])],
    screens: { ACHPaymentAdditionalDetails, ACHPaymentReview: Review },
    below: ['ACHPaymentsHome'],
    wrapper: ChoosesTheMill,
  });
  await press(/^From/);
  await press(/^Business Operating/);
  // Typed digits count as cents: "12050" becomes $120.50.
  await userEvent.type(await screen.findByLabelText('Amount'), '12050');
  return store;
}

async function chooses(field: RegExp, name: string) {
  await press(field);
  await userEvent.press(await screen.findByRole('menuitem', { name }));
  // The menu must be gone before the next press, which could otherwise meet it while it closes.
  await waitFor(() => expect(screen.queryByRole('menuitem')).toBeNull());
}

/** Fills in the payment form without scheduling, which has only one screen. */
async function fillsIn() {
  const store = await choosesAmount(SIMPLE);
  await chooses(/^SEC Code/, 'CCD');
  await press('Continue');
  return store;
}

async function reachesReview() {
  const store = await fillsIn();
  await screen.findByText('Review your payment');
  return store;
}

async function reviewsMonthlyPayment() {
  // With scheduling, the SEC code is on a second screen, "Additional details", so there are two
  // presses on "Continue" before the review.
  const store = await choosesAmount(PLANNING);
  await userEvent.press(await screen.findByRole('switch', { name: 'Repeat payment' }));
  await chooses(/^Frequency/, 'Monthly');
  await press('Continue');
  await screen.findByText('Additional details');
  await chooses(/^SEC Code/, 'CCD');
  await press('Continue');
  await screen.findByText('Review your payment');
  return store;
}

/**
 * Returns one key per request, in the order in which the tests unpack them. Repeated keys are
 * kept, so the length also tells how many requests arrived.
 */
const readKeys = async (path = 'ach_payments/') => {
  const requests = await bank.requests(path);
  return requests.map(({ headers }) => headers['idempotency-key']);
};

test('an ACH payment above the remaining limit is rejected, even if the limits loaded only on retry', async () => {
  // This limit is in dollars, as the message with $100.00 shows. The payment of $120.50 exceeds
  // it.
  const limits = { organization_user_unverified_ach_push: { amount_available: 100 } };
  await bank.disturb({ path: 'limits', answer: { status: 500 } });
  await choosesAmount(PLANNING);
  await press(/ACH limits/);
  // Replaces the failure before the retry, so that the second request gets the limits.
  await bank.disturb({ path: 'limits', answer: { status: 200, body: { limits } } });
  await press(/^We cannot load your limits/);
  await waitFor(() => expect(screen.queryByText(/^We cannot load your limits/)).toBeNull());
  // Returns from the limits to the form, which must now know the limit although its first request
  // failed.
  await act(async () => navigation.goBack());
  await press('Continue');
  expect(await screen.findByText(/exceeds your remaining ACH payment limit of \$100\.00/)).toBeOnTheScreen();
});

test('a rejected ACH payment can be edited, and is sent with a new idempotency key', async () => {
  await reachesReview();
  const refusal = { errors: [{ code: 'limit', description: 'This is too much.' }], warnings: [] };
  // A 400 is a definite refusal: the bank has not taken the payment. That is why the next attempt
  // may use a new key.
  await bank.disturb({ path: 'ach_payments/', answer: { status: 400, body: refusal } });
  await press('Make payment');
  expect(await screen.findByText('This is too much.')).toBeOnTheScreen();
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('ACHPaymentDetails'));
  // The member returns to the form with the entries intact, and has only to continue.
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$120.50');
  await press('Continue');
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  const [refused, accepted] = await readKeys();
  expect(accepted).not.toBe(refused);
});

function offersWayBack() {
  // Without a `headerLeft`, the navigator shows its own back button. A custom one counts as a way
  // back only if it has an `onPress`.
  const { headerLeft } = navigation.getCurrentOptions() as { headerLeft?: () => ReactElement<object> };
  return headerLeft === undefined || 'onPress' in headerLeft().props;
}

test('an ACH payment with an unknown outcome is retried from the review, with the same idempotency key', async () => {
  await reachesReview();
  // `isHeld` keeps the request open until `goOn`, which gives the test time to look at the screen
  // while the payment is being sent. The cut connection then leaves the outcome unknown.
  await bank.disturb({ path: 'ach_payments/', connection: 'cut', isHeld: true });
  await press('Make payment');
  expect(offersWayBack()).toBe(false);
  // Has to be without effect: the error below must still appear on the review.
  navigation.goBack();
  await bank.goOn();
  expect(await screen.findByText(/may have already been posted/)).toBeOnTheScreen();
  expect(offersWayBack()).toBe(true);
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  const [lost, repeated] = await readKeys();
  // The bank may have received the first request. With the same key, it can recognize the second
  // as a repetition and not pay twice.
  expect(repeated).toBe(lost);
});

const CHANGED = /^Somebody else has just changed the recipient’s account/;

/** Sets the next response for the recipients, in which a colleague has changed the account. */
function tellNewAccount() {
  // Only the account number differs; the routing number and the name stay the same.
  const ach_destination = { ...MILL.ach_destination, account_number: '5512009' };
  return bank.disturb({
    path: 'recipients/',
    answer: { status: 200, body: { results: [{ ...MILL, ach_destination }] } },
  });
}

test('a recipient’s changed account is shown before the payment is sent with a new idempotency key', async () => {
  await reachesReview();
  await bank.disturb({ path: 'ach_payments/', connection: 'cut' });
  await press('Make payment');
  expect(await screen.findByText(/may have already been posted/)).toBeOnTheScreen();
  await tellNewAccount();
  await press('Make payment');
  expect(await screen.findByText(CHANGED)).toBeOnTheScreen();
  expect(screen.getByText('5512009')).toBeOnTheScreen();
  // Still the one request from the first attempt: the changed account stopped the second before it
  // was sent.
  expect(await readKeys()).toHaveLength(1);
  // The prepared answer serves a single response, so it is needed again for the next check of the
  // recipient.
  await tellNewAccount();
  await press('Make payment');
  await answerDuplicateQuestion('Send this payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  // The payment into the new account is a different payment, so it must not reuse the key of the
  // lost one.
  expect(new Set(await readKeys()).size).toBe(2);
});

test('no payment is sent if a colleague has undone the member’s own change of the recipient’s account', async () => {
  const store = await reachesReview();
  const ach_destination = { ...MILL.ach_destination, account_number: '5512009' };
  // Stands for the member's own edit, which the review shows. The bank then answers with the
  // original account, so the two differ although the bank's data looks unchanged since the start.
  await act(async () => store.dispatch(entities.recipients.actions.updateOne({ ...MILL, ach_destination })));
  await bank.disturb({ path: 'recipients/', answer: { status: 200, body: { results: [MILL] } } });
  await press('Make payment');
  expect(await screen.findByText(CHANGED)).toBeOnTheScreen();
  expect(await readKeys()).toEqual([]);
});

test('no payment is sent if the recipient’s account changes while a duplicate warning is shown', async () => {
  const store = await reachesReview();
  await bank.disturb({ path: 'ach_payments/', connection: 'cut' });
  await press('Make payment');
  expect(await screen.findByText(/may have already been posted/)).toBeOnTheScreen();
  // An unchanged payment would be repeated with its old key and without a question. The new
  // business description makes it differ from the lost one, which leads to the duplicate question.
  setInstitution(store, { ...SIMPLE, ach_business_description: 'Looms' });
  await press('Make payment');
  const another = await screen.findByRole('button', { name: /^No, this is another one/ });
  // Set after the question has appeared, so the account that was checked before the question is
  // outdated when the member answers.
  await tellNewAccount();
  await userEvent.press(another);
  expect(await screen.findByText(CHANGED)).toBeOnTheScreen();
  expect(await readKeys()).toHaveLength(1);
  // The journal still has just the lost payment. The stopped one must not leave an entry, or a
  // later attempt could be taken for its duplicate.
  expect(Object.values(store.getState().paymentJournal)).toHaveLength(1);
});

test('no payment is sent if the recipient’s account changes during the re-authentication', async () => {
  // The account changes at the moment of the re-authentication, after the first request and before
  // its repetition.
  const establishSudo = () => tellNewAccount();
  const sudo = { prompting: false, handleCallback: <Action,>(action: Action) => action, establishSudo };
  const { store } = await openScreen('ACHPaymentReview', Review, undefined, {
    member: 'carl',
    institution: PLANNING,
    given: [fetchAccounts(), entities.recipients.actions.setMany([MILL])],
    // The inner `SudoContext` takes precedence over the `SudoProvider` that `ChoosesTheMill` adds
    // further out.
    wrapper: ({ children }) => (
      <PaysIn2099>
        <SudoContext value={sudo}>{children}</SudoContext>
      </PaysIn2099>
    ),
  });
  const path = 'ach_payments/scheduled';
  // The refusal makes the app ask for re-authentication, and thus call `establishSudo`.
  await bank.disturb({ path, answer: { status: 401, body: { id: 'sudo_authentication_failed' } } });
  await press('Make payment');
  expect(await screen.findByText(CHANGED)).toBeOnTheScreen();
  // Waits for the attempt to finish. Checking at once for a missing error would also succeed if
  // the error came a moment later.
  await waitFor(() => expect(screen.queryByRole('button', { busy: true })).toBeNull());
  expect(screen.queryByText(/could not process/)).toBeNull();
  expect(await readKeys(path)).toHaveLength(1);
  // The 401 means that nothing was paid, so no entry may remain that suggests an unknown outcome.
  expect(store.getState().paymentJournal).toEqual({});
  // The next attempt pays into the account that the screen now shows.
  await tellNewAccount();
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
});

// `step` is the route expected in the end: without the recipient the member is back at the home
// screen, while a missing account can be replaced in the form.
test.each([
  ['a recipient', 'ACHPaymentsHome', entities.recipients.actions.setMany([])],
  ['an account', 'ACHPaymentDetails', accountsActions.unlink({ accounts: [{ id: 'birch-operating' }] })],
] as const)('the ACH form rejects %s that was removed on another device', async (_name, step, removal) => {
  const store = await choosesAmount(SIMPLE);
  await chooses(/^SEC Code/, 'CCD');
  // Removes the entry after the form is filled in, so the form still refers to something that the
  // store no longer has.
  await act(async () => store.dispatch(removal));
  await press('Continue');
  expect(await screen.findByText(/^Please check that/)).toBeOnTheScreen();
  await press('Continue');
  expect(navigation.getCurrentRoute()?.name).toBe(step);
});

test('a business without an ACH company gets an error before the review', async () => {
  await bank.disturb({ path: 'ach_companies/', answer: { status: 200, body: { results: [] } } });
  await fillsIn();
  expect(await screen.findByText(/has no company for ACH payments/)).toBeOnTheScreen();
  expect(navigation.getCurrentRoute()?.name).toBe('ACHPaymentDetails');
});

test('retrying a recurring payment schedules it once, even if its first day has changed since', async () => {
  const store = await reviewsMonthlyPayment();
  // The schedule request may have reached the bank, so the retry has to be recognizable as the
  // same one.
  await bank.disturb({ path: 'ach_payments/scheduled', connection: 'cut' });
  await press('Make payment');
  expect(await screen.findByText(/may have been scheduled/)).toBeOnTheScreen();
  const firstDay = formatUtils.americanDate(new Date());
  // Shown as the start date and as the send date. The pending approval doesn't change the dates.
  expect(screen.getAllByText(firstDay)).toHaveLength(2);
  // The cutoff is in seconds, hence the division by 1000. Moving it to 24 hours from now changes
  // the first possible day, and the old date disappears from the review.
  setInstitution(store, { ...PLANNING, ach_next_cutoff: Date.now() / 1000 + 24 * 60 * 60 });
  await waitFor(() => expect(screen.queryByText(firstDay)).toBeNull());
  await press('Make payment');
  await answerDuplicateQuestion('Yes, I am trying again');
  expect(await screen.findByText(/^The bank already knows your earlier try/)).toBeOnTheScreen();
  // A set of size 1 means that the attempts shared their key, despite the different start date.
  expect(new Set(await readKeys('ach_payments/scheduled')).size).toBe(1);
});

test('a recurring payment is still scheduled if the institution disables scheduling during the review', async () => {
  const store = await reviewsMonthlyPayment();
  // The payment was planned while scheduling was allowed. It must not turn into a single immediate
  // payment, so the request has to go to the scheduling path.
  setInstitution(store, SIMPLE);
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  expect(await bank.requests('ach_payments/scheduled')).toHaveLength(1);
});

test.each(['ach_companies/', 'sudo'])('going back during the request to %s keeps the review closed', async (path) => {
  // Held before the form is filled in, because its last "Continue" starts the requests that
  // precede the review.
  await bank.disturb({ path, isHeld: true });
  await fillsIn();
  // Going back earlier would prove nothing, since the request might not have started yet.
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(1));
  expect(screen.getByRole('button', { busy: true })).toBeOnTheScreen();
  navigation.goBack();
  await bank.goOn();
  // Nothing is expected to happen, so there is no event to wait for. The pause gives a late
  // navigation time to show up.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(navigation.getCurrentRoute()?.name).toBe('ACHPaymentsHome');
});

test('an error about the ACH company isn’t shown after the session has ended', async () => {
  await bank.disturb({ path: 'ach_companies/', isHeld: true });
  const store = await fillsIn();
  await waitFor(async () => expect(await bank.requests('ach_companies/')).toHaveLength(1));
  // The session ends while the request is still held, so its answer arrives after the lock.
  store.dispatch(lock());
  await bank.goOn();
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(screen.queryByText(/company/)).toBeNull();
});

/** Fills in the payment. `ChoosesTheMill` selects its recipient. */
function PaysIn2099({ children }: PropsWithChildren) {
  const { setValues } = modules.achPayments.ACHPaymentForm.useForm();
  useEffect(() => {
    const payment = { fromAccount: 'birch-operating', amount: cents(12050), secCode: 'CCD', startDate: '2099-01-15' };
    // The updater keeps the form's other values and replaces only those of the payment.
    setValues((values) => ({ ...values, ...payment }));
  }, [setValues]);
  return <ChoosesTheMill>{children}</ChoosesTheMill>;
}

test('the review and the receipt of a one-time ACH payment show its scheduled date', async () => {
  // Opens the review directly, with the wrapper in place of the form. The date in 2099 lies far
  // ahead, so the payment is a scheduled one.
  await openScreen('ACHPaymentReview', Review, undefined, {
    member: 'carl',
    institution: PLANNING,
    given: [fetchAccounts(), entities.recipients.actions.setMany([MILL])],
    wrapper: PaysIn2099,
  });
  expect(await screen.findByText('1/15/2099')).toBeOnTheScreen();
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  expect(screen.getByText('1/15/2099')).toBeOnTheScreen();
});

/** Fills in a recurrence whose end date is before its first payment. */
function PlansNothing({ children }: PropsWithChildren) {
  const { setValues } = modules.achPayments.ACHPaymentForm.useForm();
  useEffect(() => {
    // Payments fall on the 1st and the 15th. From January 5 to January 10 there is neither, so the
    // first possible payment, on January 15, comes after the end date.
    const recurringRule = {
      isVisible: true,
      frequency: '1st and 15th',
      ends: 'on',
      untilDate: '2099-01-10',
      count: '',
    } as const;
    setValues((values) => ({ ...values, startDate: '2099-01-05', recurringRule }));
  }, [setValues]);
  return <ChoosesTheMill>{children}</ChoosesTheMill>;
}

test('the end date of recurring payments can’t be before the first payment', async () => {
  const surroundings = { member: 'carl', institution: PLANNING, wrapper: PlansNothing };
  await openScreen('ACHPaymentDetails', PaymentDetails, undefined, surroundings);
  // One payment remains instead of none, and the screen shows January 15 although the rule ends on
  // January 10.
  expect(await screen.findByText('1 payment total')).toBeOnTheScreen();
  expect(screen.getByText('1/15/2099')).toBeOnTheScreen();
});

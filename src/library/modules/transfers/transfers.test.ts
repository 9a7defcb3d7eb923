/*
 * Checks transfers from the form to the bank's books. The first tests cover the fee, the
 * validation and the recurrence rule without a bank. The rest run the real hooks against a
 * practice bank, whose connection and responses can be disturbed, and compare three things: what
 * the member is told, which idempotency keys were sent, and how many transfers were booked. Their
 * central rule is that a payment with an unknown outcome is retried with its old key, while a
 * settled one that the member has seen counts as finished.
 */
import { act, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { inEachTimeZone } from 'testing/timeZones';
import type { AppStore } from '@/store/setupStore';
import { selectToasts, actions as toastActions } from '@/store/slices/toasts';
import { deleteTokenAndLogout, lock } from '@/store/thunks/session';
import { getInstantFee, INSTANT_FEES } from '../../../../practice-bank/areas/transfers/instant';
import type { Disturbance } from '../../../../practice-bank/control/disturbances';
import { useFetchAccounts } from '../../entities/accounts/hooks';
import { hashUserId } from '../../entities/transfers/paymentJournal';
import { type InstantFeeRecord, actions as transferActions } from '../../entities/transfers/slice';
import { userActions } from '../../entities/user/slice';
import type { Action } from '../../requests/action';
import { createIdempotencyKey } from '../../requests/idempotency';
import { currency } from '../../utils/moneyText';
import {
  initialValues,
  TransferForm,
  type TransferFundsFormValues,
  transformTransferFundsFormFieldsToApiFields,
  validationSchema,
} from './form';
import { useBasicBalanceLimitCheck, useIsInstantEligible, useReceiptReady, useSubmittedTransferState } from './hooks';
import { calculateInstantFee } from './instantFee';
import { getUnknownOutcomeText } from './paymentEndings';
import {
  useCheckDestinationInstantEligibility,
  useGetDownstreamInstantPayment,
  useGetInstantTransferFees,
} from './requests';
import { useNotifyOfPaymentOutcomes } from './useNotifyOfPaymentOutcomes';
import { usePaymentRequest } from './usePaymentRequest';
import { useSubmitTransfer } from './useSubmitTransfer';

/**
 * The translator returns the English text, so the tests compare with the message that is shown
 * without a translation.
 */
const MAY_BE_POSTED = getUnknownOutcomeText((_id, english) => english, 'transfer');
const REJECTED = { kind: 'error', message: 'Transfer rejected' };

/**
 * A valid internal transfer of 19.99 dollars. Tests override single fields, so a failure points to
 * the field that was changed.
 */
const FILLED: TransferFundsFormValues = {
  ...initialValues,
  fromAccount: 'ada-checking',
  toAccount: 'ada-savings',
  amount: 1999,
};

/**
 * `percent` is a fraction here: 0.015 × 12345 cents / 100 = 1.85175 dollars. The minimum applies
 * up to 3333 cents, and the maximum from 33334 cents.
 */
const PERCENT = { kind: 'percent', percent: 0.015, min: 0.5, max: 5 };

// In the last two cases for `PERCENT` that have a minimum, 100 cents would give 0.015 dollars and
// is raised to 0.5, while 999999 cents would give almost 150 and is cut to 5.
test.each<[string, InstantFeeRecord | undefined, amount: number, fee: number]>([
  ['is 0 until the fees have been loaded', undefined, 12345, 0],
  ['is 0 for the kind "free"', { kind: 'free', max: 3 }, 12345, 0],
  ['is the maximum for the kind "fixed"', { kind: 'fixed', max: 2.5 }, 1, 2.5],
  ['is a percentage of the amount for the kind "percent"', PERCENT, 12345, 1.85175],
  ['is the minimum if the percentage is lower', PERCENT, 100, 0.5],
  ['is the maximum if the percentage is higher', PERCENT, 999999, 5],
  ['is 0 for a percentage without a minimum', { ...PERCENT, min: null }, 12345, 0],
  ['is 0 for an unknown kind', { kind: 'haggle', max: 3 }, 12345, 0],
])('the fee for an instant transfer %s', (_name, fees, amount, fee) => {
  // Ten digits allow for floating-point error, but would still reveal a fee that was rounded to
  // cents.
  expect(calculateInstantFee(fees, amount)).toBeCloseTo(fee, 10);
});

test('the fee for an instant transfer, rounded to cents, equals the fee that the bank charges', () => {
  // Covers each whole cent amount from 0.01 to 500 dollars, because a rounding difference may show
  // up at a few amounts only.
  const amounts = Array.from({ length: 50_000 }, (_, index) => index + 1);
  const write = (amount: number) => currency(calculateInstantFee(INSTANT_FEES, amount), { hasDecimal: true });
  // Compares formatted texts, since that is where the rounding happens. The filter keeps the
  // amounts that differ, so a failure lists them.
  expect(amounts.filter((amount) => write(amount) !== currency(getInstantFee(amount)))).toEqual([]);
});

// Amounts are whole cents, so 1.5 is reported like a text that isn't a number. The memo is one
// character over the limit of 128.
test.each<[Partial<TransferFundsFormValues>, message: string]>([
  [{ amount: 0 }, 'Please enter a positive amount.'],
  [{ amount: 1.5 }, 'Please enter a number.'],
  [{ memo: 'm'.repeat(129) }, 'Cannot be more than 128 characters.'],
  [{ agreement: false }, 'Must agree to transfer terms.'],
  [{ toAccount: '' }, 'Required'],
])('a transfer with %j is rejected with the error "%s"', async (values, message) => {
  await expect(validationSchema.validate({ ...FILLED, ...values })).rejects.toThrow(message);
});

inEachTimeZone(() => {
  beforeEach(() => {
    // Half an hour before local midnight on 5 March (months count from 0), the date in UTC is
    // already 6 March in zones west of it. A calculation with UTC dates would fail there. The
    // functions in `doNotFake` stay real, so that asynchronous code can go on.
    jest.useFakeTimers({ now: new Date(2026, 2, 5, 23, 30), doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] });
  });
  afterEach(() => jest.useRealTimers());

  // The frequencies are given both as keys ("ONCE") and as labels ("Weekly"), because the form
  // accepts either. A weekly transfer from today still needs a rule, unlike a single one. The
  // start date 2026-03-04 is before today, so the rule starts on 20260305.
  test.each<[string, Partial<TransferFundsFormValues>, rule: string | undefined]>([
    ['for today has no recurrence rule', { frequency: 'ONCE', date: '2026-03-05' }, undefined],
    [
      'for tomorrow has a recurrence rule with a single payment',
      { frequency: 'ONCE', date: '2026-03-06' },
      'DTSTART:20260306\nRRULE:FREQ=DAILY;COUNT=1',
    ],
    [
      'that repeats weekly has a weekly recurrence rule',
      { frequency: 'Weekly', date: '2026-03-05' },
      'DTSTART:20260305\nRRULE:FREQ=WEEKLY;INTERVAL=1',
    ],
    [
      'with a past start date starts today',
      { frequency: 'Weekly', date: '2026-03-04' },
      'DTSTART:20260305\nRRULE:FREQ=WEEKLY;INTERVAL=1',
    ],
    [
      'that is instant ignores date and frequency',
      { instant: true, frequency: 'MONTHLY', date: '2026-04-01' },
      undefined,
    ],
    ['for today without a frequency has no recurrence rule', { date: '2026-03-05' }, undefined],
  ])('a transfer %s', (_name, values, rule) => {
    const fields = transformTransferFundsFormFieldsToApiFields({ ...FILLED, ...values });
    // Compares the whole object, so a recurrence rule that shouldn't be there also fails the test.
    expect(fields).toEqual({
      amount: 1999,
      from_account_id: 'ada-checking',
      to_account_id: 'ada-savings',
      agreement: true,
      instant: values.instant ?? false,
      memo: '',
      ...(rule && { recurring_rule: rule }),
    });
  });
});

test('an instant transfer that is created without a state has a receipt once the payment is posted', async () => {
  const { store, result } = await renderAppHook(useReceiptReady);
  // `useReceiptReady` returns false without a stored state, so the slice must not leave this null
  // in place.
  const transfer = { payment_identification: '1', state: null };
  await act(async () => {
    store.dispatch(transferActions.setInstantTransferCreated({ transfer }));
    store.dispatch(transferActions.setFedNowPayment({ state: 'posted' }));
  });
  expect(result.current).toBe(true);
});

const SENT = { kind: 'success', message: 'Transfer sent' } as const;

/**
 * Fixed for the whole file, so that a test can recognize the key of a first attempt.
 */
const REVIEW_KEY = createIdempotencyKey();

/** Waits until the member has seen the outcomes of all payments. */
const hasRead = (store: AppStore) =>
  waitFor(() => expect(Object.values(store.getState().paymentJournal).filter(({ isUntold }) => isUntold)).toEqual([]));

/**
 * Calls the hooks in one component, so that they share one form and store as on a real screen.
 * Read `result.current` anew after each step, because a render replaces it.
 */
function useTransfer() {
  return {
    form: TransferForm.useForm(),
    accounts: useFetchAccounts(),
    eligibility: useCheckDestinationInstantEligibility(),
    fees: useGetInstantTransferFees(),
    isEligible: useIsInstantEligible(),
    isWithinLimits: useBasicBalanceLimitCheck(),
    submit: useSubmitTransfer(REVIEW_KEY),
    payment: useGetDownstreamInstantPayment(),
    state: useSubmittedTransferState(),
    isReady: useReceiptReady(),
  };
}

describe('with the practice bank', () => {
  // Registered before `setupPracticeBank`, which closes the bank after each test.
  afterEach(async () => {
    // Runs after each test in this block, so a test that passes its own checks still fails if the
    // bank's totals differ or it lists anything faulty.
    const { held, received, faulty } = await bank.books();
    expect([held, faulty]).toEqual([received, []]);
  });
  const bank = setupPracticeBank();

  // The order matters: the feature must be enabled and the accounts loaded before a destination
  // can be recognized as external. `submit` looks up `result.current` at each call and so uses the
  // latest form values.
  async function fillIn(values: Partial<TransferFundsFormValues> = {}) {
    const store = createTestStore();
    await signIn(store);
    store.dispatch(userActions.upsert({ id: 'member-ada', features: { fednow_send: true } }));
    const { result } = await renderAppHook(useTransfer, store);
    await act(async () => result.current.accounts.send());
    await waitFor(() => expect(result.current.accounts.loading).toBe(false));
    await act(() => result.current.form.setValues({ ...FILLED, ...values }));
    const submit = () => act(async () => result.current.submit.submitTransfer());
    const toasts = () => Object.values(selectToasts(store.getState())).map(({ message }) => message);
    return { result, submit, toasts, store };
  }

  // The path must match the one the request used: the form sends to `transfers/`, while
  // `openReviews` uses `transfers` without a slash.
  const keysSent = async (path = 'transfers/') =>
    (await bank.requests(path)).map(({ headers }) => headers['idempotency-key']);

  test('after a lost response, the outcome of a transfer is unknown, and a retry doesn’t book it twice', async () => {
    const { submit, toasts, result, store } = await fillIn();
    // The bank receives and books this transfer, but its response is lost.
    await bank.disturb({ path: 'transfers/', connection: 'cut' });
    expect(await submit()).toEqual({ error: { message: MAY_BE_POSTED } });
    expect([toasts(), result.current.isReady]).toEqual([[MAY_BE_POSTED], false]);
    expect(await submit()).toHaveProperty('data');
    expect([result.current.state, result.current.isReady]).toEqual(['processed', true]);
    // The member hasn't seen the outcome yet, so the same transfer counts as a retry.
    await submit();
    expect(await bank.transfers()).toHaveLength(1);

    // After the member has seen the outcome, the same transfer counts as new. A different amount always does.
    const reads = async () => {
      // The empty function stands for a screen that shows the outcome itself, so the member counts
      // as informed without a toast.
      await result.current.submit.tell(() => {});
      await hasRead(store);
    };
    await reads();
    await submit();
    await reads();
    // Unlike a cut connection, a refused one leaves nothing at the bank. This attempt appears
    // neither among the bookings nor as a further key.
    await bank.disturb({ path: 'transfers/', connection: 'refused' });
    await submit();
    await act(() => result.current.form.setFieldValue('amount', 820));
    await submit();
    expect((await bank.transfers()).map(({ amount }) => amount)).toEqual([1999, 1999, 820]);
    const keys = await keysSent();
    // Three keys for three bookings: `REVIEW_KEY` for the first transfer and its retries, one for
    // the same transfer made again, and one for the amount of 820.
    expect([keys[0], new Set(keys).size]).toEqual([REVIEW_KEY, 3]);
  });

  // Returns a function that opens a new review for each call. The hook is rendered afresh, but the
  // store stays, so only the journal can connect a review with an earlier one.
  async function openReviews() {
    const store = createTestStore();
    await signIn(store);
    return async (action: Action) => {
      const { result } = await renderAppHook(usePaymentRequest, store);
      const ending = await act(async () =>
        result.current.send({ action, texts: { success: 'Sent', error: 'Failed' } }),
      );
      // Without this, the outcome would stay untold, and the next review would count as a retry
      // even after a success.
      ending?.tell();
      await hasRead(store);
      return ending?.message;
    };
  }

  const PAYLOAD = { amount: 29, from_account_id: 'ada-checking', to_account_id: 'ada-savings', agreement: true };

  test('a new review of the same payment reuses the idempotency key if the first response was lost', async () => {
    const review = await openReviews();
    const keys = [createIdempotencyKey(), createIdempotencyKey(), createIdempotencyKey()];
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    for (const idempotencyKey of keys) {
      await review({ url: 'transfers', options: { method: 'POST', payload: PAYLOAD, idempotencyKey } });
    }
    // The second review brings its own key but sends the first one, because the outcome was
    // unknown. It succeeds and is seen, so the third review is a new payment with its own key.
    // That makes two bookings from three requests.
    expect(await keysSent('transfers')).toEqual([keys[0], keys[0], keys[2]]);
    expect(await bank.transfers()).toHaveLength(2);
  });

  test('after the member has been removed from the device, a retry still doesn’t book their transfer twice', async () => {
    const { submit, store, result } = await fillIn();
    const owner = hashUserId('member-ada');
    await bank.disturb({ path: 'transfers/', connection: 'cut' });
    await submit();
    // The member has seen the message, but the outcome is still unknown. Being told doesn't turn
    // such a payment into a finished one.
    await result.current.submit.tell(() => {});
    await hasRead(store);
    await act(() => store.dispatch(deleteTokenAndLogout()));
    // Removing the member must also remove the hash that links journal entries to them. The retry
    // below has to be recognized without it.
    expect(JSON.stringify(store.getState().paymentJournal)).not.toContain(owner);

    await act(() => signIn(store));
    // Fills in the same values again, because a retry is recognized by the payment's data.
    await act(() => result.current.form.setValues({ ...FILLED }));
    expect(await submit()).toHaveProperty('data');
    expect(await bank.transfers()).toHaveLength(1);
  });

  test('the outcome of a transfer that ended in the background is shown after the same member’s next sign-in', async () => {
    const { submit, store, toasts } = await fillIn();
    // Overwrites the property directly and notifies no listeners, so code that reads the state
    // sees the change but gets no event.
    const look = (currentState: string) => Object.assign(AppState, { currentState });
    look('background');
    await submit();
    // Ends the session before the outcome could be shown, so it has to wait in the journal.
    store.dispatch(lock());
    look('active');
    await signIn(store, 'carl');
    const { rerender } = await renderAppHook(() => useNotifyOfPaymentOutcomes(true), store);
    // A missing toast can't be waited for, so this gives the hook 1.5 seconds to show one by
    // mistake. Another member is signed in and must not see this outcome.
    await act(async () => new Promise((resolve) => setTimeout(resolve, 1500)));
    expect(toasts()).toEqual([]);
    store.dispatch(lock());
    await signIn(store);
    await rerender(undefined);
    await waitFor(() => expect(toasts()).toEqual(['Transfer sent']));
    await hasRead(store);
    // Once its owner has seen the outcome, the entry is deleted.
    expect(store.getState().paymentJournal).toEqual({});
  });

  test('the outcome of a transfer is shown in the next session if the response arrives then', async () => {
    const { result, store, toasts } = await fillIn();
    await bank.disturb({ path: 'transfers/', isHeld: true });
    await act(async () => {
      // Not awaited, because the bank holds the response back and the promise would stay pending.
      result.current.submit.submitTransfer();
    });
    // Waits for the journal entry before the session ends, because the outcome is later delivered
    // by way of it.
    await waitFor(() => expect(Object.values(store.getState().paymentJournal)).toHaveLength(1));
    store.dispatch(lock());
    await signIn(store);
    await renderAppHook(() => useNotifyOfPaymentOutcomes(true), store);
    await bank.goOn();
    await waitFor(() => expect(toasts()).toEqual(['Transfer sent']));
  });

  test('a toast is still visible when the application returns from the background', async () => {
    const { submit, store, toasts, result } = await fillIn();
    const listeners = new Set<(state: string) => void>();
    const { addEventListener } = AppState;
    // Replaces the registration of listeners, so that `look` can send the events that the platform
    // would send.
    Object.assign(AppState, {
      addEventListener: (_type: string, listener: (state: string) => void) => {
        listeners.add(listener);
        return { remove: () => listeners.delete(listener) };
      },
    });
    const look = (currentState: string) => {
      Object.assign(AppState, { currentState });
      // Iterates over a copy, because a listener may remove or add listeners while it runs. A
      // `Set` would also visit those added during the loop.
      for (const listener of [...listeners]) {
        listener(currentState);
      }
    };
    await submit();
    // Starts after the transfer has been submitted, because the exchange with the bank needs real
    // timers. From here on, `setTimeout` is faked too.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
    await act(async () => result.current.submit.tell(() => store.dispatch(toastActions.throwToast(SENT))));
    look('background');
    // A minute is far longer than a toast is shown, yet time in the background must not use it up.
    await act(async () => jest.advanceTimersByTime(60_000));
    look('active');
    await act(async () => jest.advanceTimersByTime(100));
    // The entry must stay in the journal as long as the toast is visible, and go once it has
    // disappeared. Otherwise an outcome could be lost before the member has read it.
    const back = [toasts(), Object.keys(store.getState().paymentJournal).length];
    await act(async () => jest.advanceTimersByTime(6000));
    const later = [toasts(), Object.keys(store.getState().paymentJournal).length];
    // Restores the timers and `AppState` before the assertion, so that a failure here doesn't
    // affect later tests.
    jest.useRealTimers();
    Object.assign(AppState, { addEventListener });
    expect([back, later]).toEqual([
      [[SENT.message], 1],
      [[], 0],
    ]);
  });

  const say = (status: number, body: unknown) => ({ answer: { status, body } });
  // These responses say something about the retry at best, and nothing about the first attempt,
  // which the bank has booked. Even a 2xx status proves nothing if its body isn't a transfer
  // reply. Treating one of them as a rejection would invite the member to pay twice.
  test.each<[string, Partial<Disturbance>]>([
    ['is rejected with status 429', say(429, { message: 'Too many requests' })],
    ['receives the 404 page of a gateway', say(404, '<h1>Not found</h1>')],
    ['is rejected with status 400 by a gateway', say(400, { message: 'Bad request' })],
    ['is rejected because of invalid credentials', say(401, { id: 'invalid_credentials', message: 'Who are you?' })],
    ['receives the sign-in page of a public Wi-Fi', say(200, '<h1>Welcome to our café</h1>')],
    ['receives an empty response', say(200, 'null')],
    ['times out at the gateway', say(504, { message: 'Endpoint request timed out' })],
    [
      'arrives while the first attempt is in progress',
      say(400, { errors: [{ code: 'idempotency_in_progress', description: 'Wait.' }] }),
    ],
  ])('after a lost response, the outcome of a transfer stays unknown if the retry %s', async (_name, disturbance) => {
    const { submit, toasts, result } = await fillIn();
    await bank.disturb({ path: 'transfers/', connection: 'cut' });
    await submit();
    await bank.disturb({ path: 'transfers/', ...disturbance });
    await submit();
    // Two attempts leave a single toast, because the message is the same. The state stays
    // undefined, so there is no receipt.
    expect([toasts(), result.current.state]).toEqual([[MAY_BE_POSTED], undefined]);
    // The third attempt gets through undisturbed, and the bank still has one booking.
    await submit();
    expect(await bank.transfers()).toHaveLength(1);
  });

  test.each([
    ['failed', 'declined'],
    // An unknown state must not count as rejected, because the member would send the money again.
    ['completed', 'processed'],
  ])('a transfer that the bank accepts with the state "%s" is shown as "%s"', async (word, state) => {
    const { submit, result } = await fillIn();
    await bank.disturb({ path: 'transfers/', ...say(200, { transfer: { state: word } }) });
    await submit();
    expect([result.current.state, result.current.isReady]).toEqual([state, true]);
  });

  // An object is enough for a success, even without a transfer or with an id that isn't a string.
  // A body of "null" or an HTML page isn't, as the retries above show.
  test.each(['{}', '{"transfer":{"payment_identification":7}}'])(
    'a transfer with the 200 response %s counts as processed',
    async (body) => {
      const { submit, result } = await fillIn();
      await bank.disturb({ path: 'transfers/', ...say(200, body) });
      await submit();
      expect([result.current.state, result.current.isReady]).toEqual(['processed', true]);
    },
  );

  test('a transfer that is declined in a 2xx response is reported as rejected after the next sign-in', async () => {
    const { submit, result, store } = await fillIn();
    const transfer = { payment_identification: 'payment', state: 'declined' };
    await bank.disturb({ path: 'transfers/', ...say(200, { transfer }) });
    await submit();
    expect([result.current.state, result.current.isReady]).toEqual(['declined', true]);
    // Locks before anyone has called `tell`, so the rejection is still untold and is reported in
    // the next session.
    store.dispatch(lock());
    await signIn(store);
    await renderAppHook(() => useNotifyOfPaymentOutcomes(true), store);
    await waitFor(() => expect(Object.values(selectToasts(store.getState()))).toMatchObject([REJECTED]));
  });

  // `times` is the number of requests that get this response. One submission uses up both for the
  // missing re-authentication, since the next one succeeds. In both cases the bank hasn't booked
  // anything, so the message may say so.
  test.each([
    ['because of a rejected access token', 'invalid_credentials', 1, 'Nothing was sent. Please try again.'],
    [
      'because of missing re-authentication',
      'sudo_authentication_failed',
      2,
      'Nothing was sent. Please confirm that it is you and try again.',
    ],
  ])('a transfer that fails %s shows that nothing was sent', async (_name, id, times, message) => {
    const { submit } = await fillIn();
    await bank.disturb({ path: 'transfers/', ...say(401, { id, message: 'Who are you?' }), times });
    expect(await submit()).toEqual({ error: { message } });
    await submit();
    expect(await bank.transfers()).toHaveLength(1);
  });

  test('two quick presses send only one transfer', async () => {
    const { result } = await fillIn();
    // Takes the function once, so both calls come from the same render, as with two presses before
    // the screen has updated.
    const { submitTransfer } = result.current.submit;
    const results = await act(() => Promise.all([submitTransfer(), submitTransfer()]));
    // The second call fails without sending anything, and it must not disturb the state of the
    // first: the receipt is still ready.
    expect(results).toEqual([{ data: expect.anything() }, { error: expect.anything() }]);
    expect(result.current.isReady).toBe(true);
    expect(await bank.transfers()).toHaveLength(1);
  });

  test('a rejected transfer shows the bank’s error message, and the next attempt has a new idempotency key', async () => {
    const { submit, toasts } = await fillIn({ amount: 99999999 });
    const message = 'There is not enough money in Everyday Checking.';
    expect(await submit()).toEqual({ error: { message } });
    await submit();
    expect(toasts()).toEqual([message]);
    // A rejection settles the attempt, so a new try is a new payment. With the old key, it
    // couldn't be told apart from a repetition of the rejected one.
    expect(new Set(await keysSent()).size).toBe(2);
  });

  test.each<[string, amount: number, state: string, isReadyAtOnce: boolean]>([
    ['is accepted has a receipt once the payment is posted', 10000, 'processed', false],
    ['is declined has a receipt immediately', 60000, 'declined', true],
  ])('an instant transfer that %s', async (_name, amount, state, isReadyAtOnce) => {
    const { result, submit, toasts } = await fillIn({ toAccount: 'ada-champlain', instant: true, amount });
    // Eligibility and fees are loaded separately, and both are needed before the transfer counts
    // as instant.
    await act(async () => result.current.eligibility.checkDestinationInstantEligibility());
    await waitFor(() => expect(result.current.eligibility.loading).toBe(false));
    // Undefined until the fees have been loaded, and false after their request has failed.
    expect(result.current.isEligible).toBeUndefined();
    // Failed fees make the transfer ineligible instead of free of charge. Loading them again makes
    // up for it.
    await bank.disturb({ path: 'transfers/instant/fees/', answer: { status: 500 } });
    await act(async () => result.current.fees.getInstantTransferFees());
    await waitFor(() => expect(result.current.isEligible).toBe(false));
    await act(async () => result.current.fees.getInstantTransferFees());
    await waitFor(() => expect(result.current.isEligible).toBe(true));
    await submit();
    expect([result.current.state, result.current.isReady, toasts()]).toEqual([state, isReadyAtOnce, []]);
    // After a declined transfer there is nothing to follow, so the loop is empty. Otherwise the
    // first request finds the payment still under way, and the second finds it finished.
    for (const isReady of isReadyAtOnce ? [] : [false, true]) {
      await act(async () => result.current.payment.getInstantPayment());
      await waitFor(() => expect(result.current.payment.loading).toBe(false));
      expect(result.current.isReady).toBe(isReady);
    }
  });

  test('the response to an eligibility check for instant transfers is ignored after the member has selected another account', async () => {
    const { result, submit } = await fillIn({ toAccount: 'ada-champlain', instant: true });
    // Holds the first response back until another account has been selected, which forces the
    // order that the check has to withstand.
    await bank.disturb({ path: 'transfers/instant/eligibility/011600062/', isHeld: true });
    await act(async () => result.current.eligibility.checkDestinationInstantEligibility());
    expect(result.current.isEligible).toBeUndefined();
    await act(() => result.current.form.setFieldValue('toAccount', 'ada-savings'));
    await bank.goOn();
    // The new account is internal, so this sends no request and sets the eligibility to false at
    // once. The late response must not change it back.
    await act(async () => result.current.eligibility.checkDestinationInstantEligibility());
    await waitFor(() => expect(result.current.eligibility.loading).toBe(false));
    expect(result.current.isEligible).toBe(false);
    await submit();
    // The form still says `instant: true`, but the request must follow the eligibility of the
    // account that is selected now.
    expect((await bank.requests('transfers/'))[0]?.body).toMatchObject({ instant: false });
  });
});

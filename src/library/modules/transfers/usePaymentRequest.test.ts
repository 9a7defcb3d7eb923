/*
 * Runs the payment hook, and in places the `pay` thunk, against a practice bank to check that a
 * payment with a lost answer isn't booked twice and that its outcome stays in the store until the
 * member has seen it. A typical test signs in, tells the bank how to disturb the next request,
 * sends a payment, and then compares what the bank received or booked with `paymentJournal`. The
 * disturbance has to be set before the payment it is meant for, and one request uses it up. The
 * store outlives the rendered screens, so a second screen knows about an earlier attempt only
 * through the journal.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, createWrapper, renderAppHook, signIn } from 'testing/renderApp';
import { fetchApi } from '@/api/fetchApi';
import { SudoContext } from '@/hooks/session/SudoContext';
import { type AppStore, setupStore } from '@/store/setupStore';
import { type BillPaymentsReply, actions as billPayActions } from '@/store/slices/billPay';
import { actions as sessionActions } from '@/store/slices/session';
import { pay } from '@/store/thunks/pay';
import { sendSigned } from '@/store/thunks/sendSigned';
import { lock, removeProfile } from '@/store/thunks/session';
import type { Disturbance } from '../../../../practice-bank/control/disturbances';
import { paymentJournalActions } from '../../entities/transfers';
import type { Action } from '../../requests/action';
import { clearPossibleDuplicatesOf } from './doubts';
import { getUnknownOutcomeText, type PaymentTexts } from './paymentEndings';
import { type AskAboutDuplicate, DuplicatePaymentPromptContext, type DuplicateQuestion } from './paymentQuestion';
import { usePaymentRequest } from './usePaymentRequest';

/**
 * The translation function passed here returns the English default, so the tests compare with the
 * text that the application itself builds for a transfer.
 */
const MAY_BE_POSTED = getUnknownOutcomeText((_id, english) => english, 'transfer');
const MINUTE_MS = 60 * 1000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** Fakes only the date, not the timers. */
const REAL: Parameters<typeof jest.useFakeTimers>[0] = {
  doNotFake: [
    ...(['nextTick', 'queueMicrotask', 'performance', 'hrtime'] as const),
    ...(['setImmediate', 'clearImmediate', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const),
  ],
};

/**
 * All tests share this bank and compare complete lists of its requests and bookings. They
 * therefore rely on those lists being empty when a test starts.
 */
const bank = setupPracticeBank();

/**
 * There is no memo here, so a booking of this payload appears as `undefined` in `listMemos`, while
 * the variant with a memo appears as 'Rent'.
 */
const PAYLOAD = { amount: 29, from_account_id: 'ada-checking', to_account_id: 'ada-savings', agreement: true };
const TRANSFER: Action = { url: 'transfers', options: { method: 'POST', payload: PAYLOAD } };

/**
 * The rejected promise is created only when `establishSudo` is called. A promise rejected in
 * advance would be an unhandled rejection in the tests that don't re-authenticate.
 */
const CANCELLED_SUDO = { prompting: false, handleCallback: () => () => {}, establishSudo: () => Promise.reject() };

/**
 * Returns a wrapper in which `ask` answers the question about a possible duplicate. Without `ask`, an identical payment
 * counts as a retry. The member cancels each re-authentication.
 */
function createAskingWrapper(store: AppStore, ask?: AskAboutDuplicate) {
  // Created once per wrapper, outside the returned component. A component type created during
  // rendering would differ from one render to the next, and React would then remount the hook and
  // lose its state.
  const Application = createWrapper(store);
  return ({ children }: PropsWithChildren) =>
    createElement(
      Application,
      null,
      createElement(
        SudoContext,
        { value: CANCELLED_SUDO },
        ask ? createElement(DuplicatePaymentPromptContext, { value: ask }, children) : children,
      ),
    );
}

/** Sends the payment from a new review screen, waits until the member has seen the outcome, and closes the screen. */
async function review(store: AppStore, action = TRANSFER, texts?: Partial<PaymentTexts>, ask?: AskAboutDuplicate) {
  // A new hook instance has no memory of earlier attempts. If a second `review` reuses the
  // idempotency key, the key must have come from the store.
  const { result, unmount } = await renderHook(usePaymentRequest, { wrapper: createAskingWrapper(store, ask) });
  const ending = await act(async () =>
    result.current.send({ action, texts: { success: 'Sent', error: 'Failed', ...texts } }),
  );
  // `send` resolves to `undefined` if the member cancels the question about a duplicate. There is
  // no outcome to mark as seen then, and `review` returns an undefined outcome.
  ending?.tell();
  // Telling can take effect after a delay, so this waits for the journal instead of reading it
  // once. It looks at all entries, so an unseen outcome of an earlier payment would also make
  // `review` time out.
  await waitFor(() =>
    expect(Object.values(store.getState().paymentJournal).filter(({ isUntold }) => isUntold)).toEqual([]),
  );
  const { status } = result.current;
  await unmount();
  return { outcome: ending?.outcome, message: ending?.message, status };
}

/**
 * Names the first doubt as the payment to repeat. If the list of doubts were empty, `again` would
 * be undefined, and the answer would name no payment to repeat.
 */
const isAgain: AskAboutDuplicate = async ({ doubts: [again] }) => ({ again });

/** Sends the payment, as a retry if it is a possible duplicate. The caller has to show the outcome. */
async function sendUnread(store: AppStore, action = TRANSFER) {
  // The hook stays mounted and `tell` isn't called, so the entry keeps `isUntold` until the caller
  // calls `tell()` on the returned ending.
  const { result } = await renderHook(usePaymentRequest, { wrapper: createAskingWrapper(store, isAgain) });
  return act(async () => result.current.send({ action, texts: { success: 'Sent', error: 'Failed' } }));
}

/**
 * Lists what arrived at the bank, whether or not it was booked. A request whose answer was cut off
 * or is still held counts too.
 */
const listSent = async (path = 'transfers') =>
  (await bank.requests(path)).map(({ headers, body }) => ({ key: headers['idempotency-key'], body }));

/**
 * One key for two requests means that the second was sent as a retry, which the bank can
 * recognize. Two keys mean two separate payments.
 */
const countKeys = async () => new Set((await listSent()).map(({ key }) => key)).size;

describe('a device without storage space', () => {
  /** Creates a store whose device storage can be full. */
  async function openPhone() {
    const entries = new Map<string, string>();
    // The flag is a property of an object because `set` reads it at each write. A test can thus
    // fill or empty the storage after the store has been created.
    const phone = { isFull: false };
    const storage = {
      get: (name: string) => entries.get(name),
      remove: (name: string) => entries.delete(name),
      set(name: string, text: string) {
        // Throws before the map changes, so a failed write leaves the earlier value in place.
        // Reading and removing still work while the storage is full.
        if (phone.isFull) {
          throw new Error('There is no room left.');
        }
        entries.set(name, text);
      },
    };
    const { store } = setupStore(storage);
    // The sign-in happens while there is still room, so the tests that follow limit only what is
    // written for the payment.
    await signIn(store);
    const report = jest.spyOn(console, 'error').mockImplementation();
    return { phone, store, report };
  }

  test('without storage space, no payment is sent, and a message reports this', async () => {
    const { phone, store } = await openPhone();
    phone.isFull = true;
    const notSent = { outcome: 'unsent', status: 'error', message: expect.stringMatching(/^Nothing was sent/) };
    expect(await review(store)).toEqual(notSent);
    // The journal has to stay empty as well as the bank's list. A leftover entry would make the
    // next attempt look like a retry of a payment that was not sent.
    expect([await listSent(), store.getState().paymentJournal]).toEqual([[], {}]);
    phone.isFull = false;
    expect(await review(store)).toMatchObject({ outcome: 'done', status: 'success' });
    expect(await bank.transfers()).toHaveLength(1);
  });

  test('a payment with an unknown outcome isn’t booked twice if the storage is full during the first retry', async () => {
    const { phone, store } = await openPhone();
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    phone.isFull = true;
    // Nothing is sent by this attempt, but the outcome is 'unknown' and not 'unsent', because the
    // first attempt may have been booked. The entry has to survive the failed write, since the
    // third attempt needs its key to avoid a second booking.
    expect(await review(store)).toMatchObject({ outcome: 'unknown', message: expect.stringContaining(MAY_BE_POSTED) });
    phone.isFull = false;
    await review(store);
    expect(await bank.transfers()).toHaveLength(1);
  });
});

describe('a wrong device clock', () => {
  const START = new Date('2026-03-05T12:00:00Z').getTime();
  beforeEach(() => {
    // Timers stay real because the requests to the bank and `waitFor` need them to make progress.
    // Only the date has to be under the test's control.
    jest.useFakeTimers(REAL);
  });
  afterEach(() => jest.useRealTimers());

  /** Sets the bank's clock to `trueMs`, and the device's clock `wrongMs` ahead of it. */
  async function setClocks(trueMs: number, wrongMs: number) {
    jest.setSystemTime(trueMs + wrongMs);
    await bank.setClock(new Date(trueMs));
  }

  // The expected result follows the bank's clock, not the device's. In the second row the device
  // shows 10:00 and then 12:05, although only five minutes have passed at the bank, so one key is
  // expected. In the last row the device shows 12:00 both times, because 31 days forward and 31
  // days back cancel out, yet the bank is a month further, so two keys are expected.
  test.each<[string, wrongBefore: number, passed: number, wrongAfter: number, keys: number]>([
    ['a retry isn’t booked twice after the device clock has jumped an hour ahead', 0, 5 * MINUTE_MS, HOUR_MS, 1],
    ['a retry isn’t booked twice after a slow device clock was corrected', -2 * HOUR_MS, 5 * MINUTE_MS, 0, 1],
    ['a retry isn’t booked twice after a fast device clock was corrected', 2 * HOUR_MS, 5 * MINUTE_MS, 0, 1],
    [
      'the same payment a month later counts as new, even if the device clock was years ahead before',
      1000 * DAY_MS,
      31 * DAY_MS,
      0,
      2,
    ],
    [
      'the same payment a month later counts as new, even if the device clock was set back by a month',
      0,
      31 * DAY_MS,
      -31 * DAY_MS,
      2,
    ],
  ])('%s', async (_name, wrongBefore, passed, wrongAfter, keys) => {
    const store = createTestStore();
    await setClocks(START, wrongBefore);
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    await setClocks(START + passed, wrongAfter);
    await signIn(store);
    await review(store);
    // The cut connection loses only the answer, so the first payment is already booked. One
    // booking therefore means that the retry was recognized, and two mean that the second payment
    // was added.
    expect([await countKeys(), (await bank.transfers()).length]).toEqual([keys, keys]);
  });

  test('a cached response with an old date doesn’t change the stored bank time', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    // The date lies two hours back and `age` is 7200 seconds, which is the same two hours.
    // Together they describe a response that was created earlier and is still consistent with the
    // present time.
    const headers = { date: new Date(Date.now() - 2 * HOUR_MS).toUTCString(), age: '7200' };
    await bank.disturb({ path: 'holidays', answer: { status: 200, body: {}, headers } });
    // The old response has to arrive between the two payments. If its date were taken as the
    // bank's current time, the first attempt would seem to lie in the future when the second one
    // is judged.
    await fetchApi('holidays');
    await review(store);
    expect(await bank.transfers()).toHaveLength(1);
  });
});

// Covers both ways to pay, the hook and the `pay` thunk, because both have to record the payment
// even though no request leaves the device.
test.each<[string, (store: AppStore) => Promise<unknown>]>([
  [
    'a review screen',
    async (store) => {
      const { result } = await renderAppHook(usePaymentRequest, store);
      // The session is moved back only after the screen has been rendered, so the expiry has to be
      // noticed when the payment is sent and not when the screen opens.
      store.dispatch(sessionActions.restartSession(Date.now() - HOUR_MS));
      await act(async () => result.current.send({ action: TRANSFER, texts: { success: 'Sent', error: 'Failed' } }));
    },
  ],
  [
    'a partner’s form',
    async (store) => {
      store.dispatch(sessionActions.restartSession(Date.now() - HOUR_MS));
      return store.dispatch(pay('transfers', PAYLOAD)).catch(() => {});
    },
  ],
])('a payment from %s is recorded as not sent if the session has expired', async (_name, send) => {
  const store = createTestStore();
  await signIn(store);
  await send(store);
  expect(await listSent()).toEqual([]);
  // `toMatchObject` also compares the length of an array, so this demands exactly one entry.
  // Unlike the case of full storage, the attempt does leave a record here.
  expect(Object.values(store.getState().paymentJournal)).toMatchObject([{ outcome: 'unsent' }]);
});

// 'Failed' is the generic text that `sendUnread` passes as `texts.error`. The rows show that the
// form of the response decides whether its text is shown: a 402 message appears even without an
// id, a 403 message without an id doesn't, and an entry in `errors` does. Even with an id, a text
// that merely repeats the HTTP status is replaced.
test.each<[string, status: number, body: object, message: string]>([
  ['the bank’s error message', 402, { id: 'declined', message: 'Your card was declined.' }, 'Your card was declined.'],
  [
    'the bank’s error message without an error id',
    402,
    { message: 'Your card was declined.' },
    'Your card was declined.',
  ],
  [
    'the bank’s description of an error with status 403',
    403,
    { errors: [{ code: 'frozen', description: 'Your account is frozen.' }] },
    'Your account is frozen.',
  ],
  [
    'the bank’s reason for a 401 response',
    401,
    { id: 'locked', message: 'Your online credentials are locked. Please call us.' },
    'Your online credentials are locked. Please call us.',
  ],
  [
    'that nothing was sent if the access token has expired',
    401,
    { errors: [{ code: 'token_expired', description: 'Signature has expired.' }] },
    'Nothing was sent. Please try again.',
  ],
  ['a generic message instead of a gateway’s message', 403, { message: 'Your address is blocked.' }, 'Failed'],
  ['a generic message instead of the status text', 429, { id: 'throttled', message: 'Too Many Requests' }, 'Failed'],
  [
    'a generic message instead of a stack trace',
    400,
    { errors: [{ code: '1', description: 'KeyError: "Bob"\n  File "a.py"' }] },
    'Failed',
  ],
])('a rejected payment shows %s', async (_name, status, body, message) => {
  const store = createTestStore();
  await signIn(store);
  await bank.disturb({ path: 'transfers', answer: { status, body } });
  expect(await sendUnread(store)).toMatchObject({ message });
});

test('a warning for a check deposit has to be accepted again after the amount has changed', async () => {
  const store = createTestStore();
  await signIn(store);
  // Both deposits carry the same images in `unique` and differ in the amount and the accepted
  // warnings. They can therefore be recognized as the same check although their payloads differ.
  const deposit = (amount: number, accepted?: object): Action => {
    const unique = { front: '/9j/abcd', back: '/9j/abcd' };
    const payload = { account_id: 'ada-household', amount, ...unique, ...accepted };
    return { url: 'deposits/', options: { method: 'POST', payload }, unique };
  };
  await bank.disturb({ path: 'deposits/', connection: 'refused' });
  await review(store, deposit(123400, { ignore_warnings: [{ code: 'large_check' }] }));
  // No disturbance is left for this request, so the warning is the practice bank's own response to
  // the new amount. An acceptance carried over from the first attempt would have suppressed it.
  expect(await review(store, deposit(234500))).toMatchObject({ outcome: 'warned' });
});

test('after all members have been removed from the device, the payment journal contains no personal data but still prevents duplicates', async () => {
  const store = createTestStore();
  await signIn(store);
  await bank.disturb({ path: 'transfers', connection: 'cut' });
  await review(store);
  store.dispatch(paymentJournalActions.forget());
  const journal = JSON.stringify(store.getState().paymentJournal);
  // Searching for 'ada' covers both account ids of the payload. The check for 'unknown' makes sure
  // that the entry was stripped and not deleted, because without it the next payment would get a
  // new key and be booked again.
  expect([journal, journal.includes('ada')]).toEqual([expect.stringContaining('unknown'), false]);
  await review(store);
  expect(await bank.transfers()).toHaveLength(1);
});

const post = (url: string, payload: object): Action => ({ url, options: { method: 'POST', payload } });
/**
 * Differs from `TRANSFER` only in the memo. It is similar enough to raise the question about a
 * duplicate, but not identical, so it doesn't count as a retry without an answer from the member.
 */
const ANOTHER = post('transfers', { ...PAYLOAD, memo: 'Rent' });

/** Returns the outcomes that are shown after the next sign-in. */
const listUntold = (store: AppStore) =>
  Object.values(store.getState().paymentJournal).flatMap(({ isUntold, outcome }) => (isUntold ? outcome : []));

describe('the outcome after a 401 response', () => {
  const UNAUTHORIZED = { status: 401, body: { id: 'invalid_credentials' } };
  // Calls `tell()` without waiting for its effect, as a screen does that shows the message just
  // before the session ends. `payPartner` has no such ending to tell.
  const payMember = async (store: AppStore, action = TRANSFER) => (await sendUnread(store, action))?.tell();
  const payPartner = (store: AppStore) => store.dispatch(pay('transfers', PAYLOAD)).catch(() => {});

  test.each<[string, send: (store: AppStore) => Promise<unknown>, body: object, isRetry: boolean]>([
    ['to a payment', payMember, UNAUTHORIZED.body, false],
    ['with the bank’s reason', payMember, { id: 'locked', message: 'Your credentials are locked.' }, false],
    ['to a retry', payMember, UNAUTHORIZED.body, true],
    ['to a payment from a partner’s form', payPartner, UNAUTHORIZED.body, false],
  ])('%s is shown again if the session ends within a second', async (_name, send, body, isRetry) => {
    const store = createTestStore();
    await signIn(store);
    if (isRetry) {
      await bank.disturb({ path: 'transfers', connection: 'cut' });
      await send(store);
    }
    await bank.disturb({ path: 'transfers', answer: { status: 401, body } });
    await send(store);
    // Stays below one second on purpose: `tell()` has been called, but the outcome must not yet
    // count as seen. A retry is expected as 'unknown' and not 'unsent', because the 401 response
    // says nothing about the first attempt.
    await new Promise((resolve) => setTimeout(resolve, 700));
    expect(listUntold(store)).toEqual([isRetry ? 'unknown' : 'unsent']);
  });

  test('isn’t shown again if the member has cancelled the re-authentication', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', answer: { status: 401, body: { id: 'sudo_authentication_failed' } } });
    await payMember(store);
    // The limit is above the default of one second for `waitFor`, since an outcome after a 401
    // response isn't marked as seen at once.
    await waitFor(() => expect(listUntold(store)).toEqual([]), { timeout: 2000 });
  });

  test('counts as seen after ten seconds', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', answer: UNAUTHORIZED });
    const ending = await sendUnread(store);
    // The order matters here. The payment is sent with real timers, because the request needs
    // them, and `tell()` runs after the switch, so that the timer it starts is a fake one that can
    // be advanced by ten seconds.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
    ending?.tell();
    jest.advanceTimersByTime(10_000);
    jest.useRealTimers();
    expect(listUntold(store)).toEqual([]);
  });

  test('counts as seen as soon as the member sends another payment', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', answer: UNAUTHORIZED });
    await payMember(store);
    await payMember(store, ANOTHER);
    // Sending the second payment settles the first one's 'unsent' immediately. The second outcome
    // is still listed because this reads the journal right after `tell()`, before that call has
    // taken effect.
    expect(listUntold(store)).toEqual(['done']);
  });
});

describe('a possible duplicate', () => {
  // The answer to the question has three forms: an object with `again` repeats that payment, an
  // empty object sends a new one, and `undefined` cancels.
  const isNew: AskAboutDuplicate = async () => ({});
  const isNone: AskAboutDuplicate = async () => undefined;
  const KNOWN = /^The bank already knows your earlier try\. Nothing was sent now\./;

  beforeEach(() => {
    jest.useFakeTimers(REAL);
  });
  afterEach(() => jest.useRealTimers());

  // Returns a signed-in store with one payment whose outcome is unknown and already seen. With
  // 'cut' the bank has booked it, with 'refused' it hasn't, but the application can't tell the two
  // apart.
  async function loseAnswer(action = TRANSFER, connection: Disturbance['connection'] = 'cut') {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: action.url, connection });
    await review(store, action);
    return store;
  }

  // Moves the clocks of the device and the bank by the same amount, so only the age of the payment
  // changes. Then it signs in again, as the next payment needs a session.
  async function letPass(store: AppStore, ms: number) {
    const now = new Date(Date.now() + ms);
    jest.setSystemTime(now);
    await bank.setClock(now);
    await signIn(store);
  }

  const listMemos = async () => (await bank.transfers()).map(({ memo }) => memo);

  // The memos show which version was booked. With 'refused' and a retry, only 'Rent' exists,
  // because the key was still new to the bank. With 'cut', the bank already knows the key from the
  // payload without a memo, so the changed retry adds nothing and the outcome stays unknown.
  test.each<[string, Disturbance['connection'], AskAboutDuplicate, outcome: string | undefined, memos: unknown[]]>([
    ['a retry is sent as reviewed if the first attempt never reached the bank', 'refused', isAgain, 'done', ['Rent']],
    [
      'a retry with a new memo is not booked if the bank has received the first attempt',
      'cut',
      isAgain,
      'unknown',
      [undefined],
    ],
    ['a payment that is not a retry is booked in addition to the first one', 'cut', isNew, 'done', [undefined, 'Rent']],
    [
      'nothing is sent if the member cancels the question about a possible duplicate',
      'cut',
      isNone,
      undefined,
      [undefined],
    ],
  ])('%s', async (_name, connection, answer, outcome, memos) => {
    const store = await loseAnswer(TRANSFER, connection);
    const ask = jest.fn(answer);
    const ending = await review(store, ANOTHER, {}, ask);
    expect(ask.mock.calls).toMatchObject([[{ canRepeat: true, doubts: [{ message: MAY_BE_POSTED }] }]]);
    expect([ending.outcome, await listMemos()]).toEqual([outcome, memos]);
  });

  test('after a failed retry with a new memo, the member has to check the history and can then send a new payment', async () => {
    const store = await loseAnswer();
    expect(await review(store, ANOTHER, {}, isAgain)).toMatchObject({ message: expect.stringMatching(KNOWN) });
    const ask = jest.fn(isNew);
    expect(await review(store, ANOTHER, {}, ask)).toMatchObject({ outcome: 'done' });
    expect(ask.mock.calls).toMatchObject([[{ canRepeat: false }]]);
    await review(store, ANOTHER, {}, ask);
    // The third payment raises no question: the member has already decided about the old doubt,
    // and the second payment has a known outcome. Both are booked, hence two entries with 'Rent'.
    expect(ask).toHaveBeenCalledTimes(1);
    expect(await listMemos()).toEqual([undefined, 'Rent', 'Rent']);
  });

  test.each<[string, hours: number, canRepeat: boolean]>([
    ['a payment with an unknown outcome can be retried for 23 hours', 22, true],
    ['after 23 hours, the member has to check the history instead of retrying the payment', 23.5, false],
  ])('%s', async (_name, hours, canRepeat) => {
    const store = await loseAnswer();
    await letPass(store, hours * HOUR_MS);
    const ask = jest.fn(isAgain);
    // `ask` only records the question here. The retry is chosen while `canRepeat` holds, and
    // otherwise a new payment is sent, which gives one booking after 22 hours and two after 23.5.
    await review(store, TRANSFER, {}, async (question) =>
      (await ask(question)) && question.canRepeat ? isAgain(question) : {},
    );
    expect(ask.mock.calls).toMatchObject([[{ canRepeat }]]);
    expect(await bank.transfers()).toHaveLength(canRepeat ? 1 : 2);
  });

  test('a member who retries a recent payment still has to check the history for an older, similar payment', async () => {
    const store = await loseAnswer();
    await letPass(store, 22 * HOUR_MS);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store, TRANSFER, {}, isNew);
    await letPass(store, 2 * HOUR_MS);
    const ask = jest.fn(async (question: DuplicateQuestion) => (question.canRepeat ? isAgain(question) : undefined));
    await review(store, TRANSFER, {}, ask);
    // When the third payment is sent, the second is 2 hours old and the first 24. The recent one
    // is asked about first and can be repeated, but the first is past the limit of 23 hours and
    // raises its own question. Cancelling that one sends nothing, so the bank has only two
    // requests.
    expect(ask.mock.calls).toMatchObject([[{ canRepeat: true }], [{ canRepeat: false }]]);
    expect(await listSent()).toHaveLength(2);
  });

  const WIRE = { from_account: 'ada-checking', amount: 500, beneficiary_name: 'Otter Creek Boats' };
  // The rows show what separates two payments of the same kind: the target account, the
  // beneficiary's name or the template. An added account number doesn't separate them if the name
  // is the same. The template payloads contain no amount, so `amountCents` supplies it beside the
  // request.
  test.each<[string, first: Action, second: Action, isAsked: boolean]>([
    [
      'is not shown for a transfer to another account',
      TRANSFER,
      post('transfers', { ...PAYLOAD, to_account_id: 'ada-household' }),
      false,
    ],
    [
      'is not shown for a wire to another beneficiary',
      post('wires', WIRE),
      post('wires', { ...WIRE, beneficiary_name: 'Kingdom Timber' }),
      false,
    ],
    [
      'is shown for a wire to another account number of the same beneficiary',
      post('wires', WIRE),
      post('wires', { ...WIRE, to_account_number: '2' }),
      true,
    ],
    [
      'is not shown for a wire from another template',
      { ...post('wires/fedwire_templates/', { fedwire_template: 'boats' }), amountCents: 500 },
      { ...post('wires/fedwire_templates/', { fedwire_template: 'timber' }), amountCents: 500 },
      false,
    ],
  ])('the question about a possible duplicate %s', async (_name, first, second, isAsked) => {
    const store = await loseAnswer(first, 'refused');
    const ask = jest.fn(isNew);
    await bank.disturb({ path: second.url, connection: 'refused' });
    await review(store, second, {}, ask);
    expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  });

  const MONTHLY = 'DTSTART:20990101\nRRULE:FREQ=MONTHLY;INTERVAL=1';
  // `change` alters the deleted plan compared with the one sent, and `isSure` tells whether the
  // deletion is confirmed. `canRepeat` has one value per question asked, so an empty list means
  // that the doubt is gone. Only a confirmed deletion of a matching plan achieves that; in the
  // other rows the doubt remains but can no longer be retried.
  test.each<[string, change: object, isSure: boolean, canRepeat: boolean[]]>([
    ['a scheduled payment is no longer a possible duplicate after the member has deleted it', {}, true, []],
    [
      'a payment with an unknown outcome can’t be retried after the member has deleted a similar one',
      { memo: 'Rent' },
      true,
      [false],
    ],
    ['a scheduled payment can’t be retried if the outcome of its deletion is unknown', {}, false, [false]],
  ])('%s', async (_name, change, isSure, canRepeat) => {
    const url = 'transfers/scheduled';
    const plan = post(url, { ...PAYLOAD, recurring_rule: MONTHLY });
    const store = await loseAnswer(plan);
    const made = (await bank.plans()).find(({ amount }) => amount === PAYLOAD.amount);
    // The deleted plan is passed as the bank lists it, and the address has a query that the sent
    // one lacked. Both have to be matched with the journal entry despite these differences.
    clearPossibleDuplicatesOf(store, `${url}?offset=0`, { ...made, ...change }, isSure);
    const ask = jest.fn(isNone);
    await review(store, plan, {}, ask);
    expect(ask.mock.calls.map(([question]) => question.canRepeat)).toEqual(canRepeat);
  });

  const BILLS = 'payments/?category=scheduled';
  test('a deleted bill payment is no longer a possible duplicate, even if the bank listed it with a `recurring_rule` that was not sent', async () => {
    const timing = { send_date: '2099-01-06', expected_arrival_date: '2099-01-08' };
    const bill = { payee_id: 'payee-electric', from_account_id: 'ada-checking', amount: 777, ...timing };
    const store = await loseAnswer(post('payments/', bill));
    const reply = await store.dispatch(sendSigned<BillPaymentsReply>({ url: BILLS }));
    const { payments } = billPayActions.receivePayments(reply).payload;
    const made = payments.find(({ amount }) => amount === bill.amount);
    // Secures the premise of the test. If the listed payment lacked the additional property, the
    // comparison with the sent payload would succeed trivially.
    expect(made).toHaveProperty('recurring_rule');
    clearPossibleDuplicatesOf(store, BILLS, { ...made }, true);
    expect(store.getState().paymentJournal).toEqual({});
  });

  test('a transfer is still a possible duplicate after a similar scheduled transfer has been deleted', async () => {
    const store = await loseAnswer();
    // The accounts and the amount are the same, but a scheduled transfer is a different kind of
    // payment. Its deletion must not remove the doubt or the possibility to retry.
    clearPossibleDuplicatesOf(store, 'transfers/scheduled', { ...PAYLOAD, recurring_rule: MONTHLY }, true);
    const ask = jest.fn(isNone);
    await review(store, TRANSFER, {}, ask);
    expect(ask.mock.calls).toMatchObject([[{ canRepeat: true }]]);
  });

  test('the outcome of a payment stays unknown if a gateway rejects the retry', async () => {
    const store = await loseAnswer();
    const body = { id: 'maintenance', message: 'We are closed.' };
    await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
    expect(await review(store)).toMatchObject({ outcome: 'unknown', message: `We are closed. ${MAY_BE_POSTED}` });
    // This retry succeeds with the original key and ends the doubt. Without it, the last part of
    // the test would still run as a retry and couldn't show how the same response is treated for a
    // first attempt.
    await review(store);
    expect(await bank.transfers()).toHaveLength(1);
    // Without an earlier attempt, the same response counts as a rejection.
    await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
    expect(await review(store)).toMatchObject({ outcome: 'refused', message: 'We are closed.' });
  });

  test.each([
    ['a changed payload', ANOTHER],
    ['an unchanged payload', TRANSFER],
  ])('the outcome of a payment stays unknown if the bank rejects the retry with %s', async (_name, action) => {
    const store = await loseAnswer();
    const body = { errors: [{ code: 'invalid_memo', description: 'No such memo.' }], warnings: [] };
    await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
    expect(await review(store, action, {}, isAgain)).toMatchObject({ outcome: 'refused', message: 'No such memo.' });
    const ask = jest.fn(isNone);
    await review(store, TRANSFER, {}, ask);
    // The member sees the refusal of the retry, yet the first attempt may still be booked. The
    // doubt therefore stays in the journal, but the payment can't be repeated any more.
    expect(ask.mock.calls).toMatchObject([[{ canRepeat: false }]]);
  });

  test('the outcome of a payment stays unknown if the bank responds to the retry with a warning', async () => {
    const store = await loseAnswer();
    const body = { errors: [], warnings: [{ code: 'low_balance' }] };
    await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
    expect(await review(store, ANOTHER, {}, isAgain)).toMatchObject({ outcome: 'warned' });
    const ask = jest.fn(isNone);
    await review(store, ANOTHER, {}, ask);
    expect(ask.mock.calls).toMatchObject([[{ canRepeat: false }]]);
  });

  describe('after a rejected retry', () => {
    const body = { errors: [{ code: 'invalid_memo', description: 'No such memo.' }], warnings: [] };

    test('an unknown outcome is reported after the next sign-in, unless the member has seen that the retry was rejected', async () => {
      const store = await loseAnswer();
      await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
      const refusal = await sendUnread(store, ANOTHER);
      // The entry stands for the first attempt, so it is listed as 'unknown' and not 'refused'.
      // The member had already seen that outcome, but the rejected retry makes it unseen again
      // until `tell()` is called.
      expect(listUntold(store)).toEqual(['unknown']);
      refusal?.tell();
      await waitFor(() => expect(listUntold(store)).toEqual([]));
      expect(Object.values(store.getState().paymentJournal)).toMatchObject([{ outcome: 'unknown' }]);
    });

    test('an unknown outcome isn’t shown again if the member has seen it after an earlier retry', async () => {
      const store = await loseAnswer();
      for (const answer of [{ status: 401 }, { status: 400, body }]) {
        await bank.disturb({ path: 'transfers', answer });
        (await sendUnread(store, TRANSFER))?.tell();
      }
      await waitFor(() => expect(listUntold(store)).toEqual([]));
    });

    test.each([
      ['before', false],
      ['during', true],
    ])('a payment is reported as made if its response arrives %s a rejected retry', async (_name, isLate) => {
      const store = await loseAnswer();
      const [idempotencyKey = ''] = Object.keys(store.getState().paymentJournal);
      // Stands in for the late response to the first attempt by writing its outcome directly to
      // the journal, under the key that both attempts share.
      const learnOfFirst = () =>
        store.dispatch(paymentJournalActions.answer({ idempotencyKey, outcome: 'done', message: 'Sent' }));
      await bank.disturb({ path: 'transfers', isHeld: true, answer: { status: 400, body } });
      if (!isLate) {
        learnOfFirst();
      }
      const refused = sendUnread(store, ANOTHER);
      // Waits until the held retry has reached the bank. Only then does the late outcome arrive
      // during the retry and not before it.
      await waitFor(async () => expect(await listSent()).toHaveLength(2));
      if (isLate) {
        learnOfFirst();
      }
      await bank.goOn();
      (await refused)?.tell();
      // Gives `tell()` time to take effect. It belongs to the refusal, so it must not mark the
      // success of the first attempt as seen.
      await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
      expect(listUntold(store)).toEqual(['done']);
    });
  });

  test('the question about a possible duplicate is not repeated after the bank has responded with a warning', async () => {
    const store = await loseAnswer();
    const ask = jest.fn(isNew);
    // One hook instance sends both times, unlike `review`, which opens a new screen. The member's
    // answer has to last from the warning to the second attempt on the same screen.
    const { result } = await renderHook(usePaymentRequest, { wrapper: createAskingWrapper(store, ask) });
    const texts = { success: 'Sent', error: 'Failed' };
    const warning = { errors: [], warnings: [{ code: 'low_balance' }] };
    await bank.disturb({ path: 'transfers', answer: { status: 400, body: warning } });
    for (const outcome of ['warned', 'done']) {
      expect(await act(async () => result.current.send({ action: ANOTHER, texts }))).toMatchObject({ outcome });
    }
    expect(ask).toHaveBeenCalledTimes(1);
  });
});

test('a late response to a payment is ignored after a successful retry', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(usePaymentRequest, store);
  await bank.disturb({ path: 'transfers', isHeld: true });
  // The promise of `send` isn't awaited, because the bank holds its response until `goOn`.
  // Awaiting it here would block the test.
  await act(async () => {
    result.current.send({ action: TRANSFER, texts: { success: 'Sent', error: 'Failed' } });
  });
  await waitFor(async () => expect(await listSent()).toHaveLength(1));
  store.dispatch(lock());
  await signIn(store);
  await review(store);
  // Releases the first response only after the retry has succeeded and its entry has left the
  // journal. The short wait that follows lets the response arrive, and it must not bring the entry
  // back.
  await bank.goOn();
  await act(async () => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(store.getState().paymentJournal).toEqual({});
});

test('removing a profile from the device deletes only the payments of that member from the journal', async () => {
  const store = createTestStore();
  for (const member of ['ada', 'carl']) {
    await signIn(store, member);
    const { result } = await renderAppHook(usePaymentRequest, store);
    // The outcome isn't shown, so the payment stays in the journal.
    await act(async () =>
      result.current.send({ action: post('transfers', {}), texts: { success: 'Sent', error: member } }),
    );
  }
  store.dispatch(removeProfile('member-ada'));
  expect(Object.values(store.getState().paymentJournal)).toMatchObject([{ message: 'carl', isUntold: true }]);
});

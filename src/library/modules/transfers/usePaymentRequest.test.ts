import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, createWrapper, renderAppHook, signIn } from 'testing/renderApp';
import { fetchApi } from '@/api/fetchApi';
import { sha256Base64 } from '@/platform/digests';
import { type AppStore, setupStore } from '@/store/setupStore';
import { actions as sessionActions } from '@/store/slices/session';
import { pay } from '@/store/thunks/pay';
import { sendSigned } from '@/store/thunks/sendSigned';
import type { Disturbance } from '../../../../practice-bank/control/disturbances';
import { paymentJournalActions } from '../../entities/transfers';
import type { Action } from '../../requests/action';
import { createIdempotencyKey } from '../../requests/idempotency';
import { identifyOwner } from './beginPayment';
import { describeUnknown, type PaymentTexts } from './paymentEndings';
import { type AskAboutPayment, PaymentQuestionContext } from './paymentQuestion';
import { usePaymentRequest } from './usePaymentRequest';

const MAY_BE_POSTED = describeUnknown((_id, english) => english, 'transfer');
const MINUTE_MS = 60 * 1000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** Only the date is the phone's own. */
const REAL: Parameters<typeof jest.useFakeTimers>[0] = {
  doNotFake: [
    ...(['nextTick', 'queueMicrotask', 'performance', 'hrtime'] as const),
    ...(['setImmediate', 'clearImmediate', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const),
  ],
};

const bank = setupPracticeBank();

const PAYLOAD = { amount: 29, from_account_id: 'ada-checking', to_account_id: 'ada-savings', agreement: true };
const TRANSFER: Action = { url: 'transfers', options: { method: 'POST', payload: PAYLOAD } };

/** The application, in which the member answers as given. Unless they are asked, the same is the same. */
function createAskingWrapper(store: AppStore, ask?: AskAboutPayment) {
  const Application = createWrapper(store);
  return ({ children }: PropsWithChildren) =>
    createElement(Application, null, ask ? createElement(PaymentQuestionContext, { value: ask }, children) : children);
}

/** Each review is a screen of its own. The member reads what it tells, and goes. */
async function review(store: AppStore, action = TRANSFER, texts?: Partial<PaymentTexts>, ask?: AskAboutPayment) {
  const { result, unmount } = await renderHook(usePaymentRequest, { wrapper: createAskingWrapper(store, ask) });
  const ending = await act(async () =>
    result.current.send({ action, texts: { success: 'Sent', error: 'Failed', ...texts } }),
  );
  ending?.tell();
  await waitFor(() => expect(Object.values(store.getState().paymentJournal).filter(({ owner }) => owner)).toEqual([]));
  const { status } = result.current;
  await unmount();
  return { outcome: ending?.outcome, message: ending?.message, status };
}

const listSent = async (path = 'transfers') =>
  (await bank.requests(path)).map(({ headers, body }) => ({ key: headers['idempotency-key'], body }));

const countKeys = async () => new Set((await listSent()).map(({ key }) => key)).size;

describe('a phone without room', () => {
  /** A phone whose room comes and goes. */
  async function openPhone() {
    const entries = new Map<string, string>();
    const phone = { isFull: false };
    const storage = {
      get: (name: string) => entries.get(name),
      remove: (name: string) => entries.delete(name),
      set(name: string, text: string) {
        if (phone.isFull) {
          throw new Error('There is no room left.');
        }
        entries.set(name, text);
      },
    };
    const { store } = setupStore(storage);
    await signIn(store);
    const report = jest.spyOn(console, 'error').mockImplementation();
    return { phone, store, report };
  }

  test('sends no payment, and says so', async () => {
    const { phone, store } = await openPhone();
    phone.isFull = true;
    const notSent = { outcome: 'unsent', status: 'error', message: expect.stringMatching(/^Nothing was sent/) };
    expect(await review(store)).toEqual(notSent);
    expect([await listSent(), store.getState().paymentJournal]).toEqual([[], {}]);
    phone.isFull = false;
    expect(await review(store)).toMatchObject({ outcome: 'done', status: 'success' });
    expect(await bank.transfers()).toHaveLength(1);
  });

  test('still knows of the payment that may have left it before', async () => {
    const { phone, store } = await openPhone();
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    phone.isFull = true;
    expect(await review(store)).toMatchObject({ outcome: 'unknown', message: expect.stringContaining(MAY_BE_POSTED) });
    phone.isFull = false;
    await review(store);
    expect(await bank.transfers()).toHaveLength(1);
  });
});

describe('a clock that is wrong', () => {
  const START = new Date('2026-03-05T12:00:00Z').getTime();
  beforeEach(() => {
    jest.useFakeTimers(REAL);
  });
  afterEach(() => jest.useRealTimers());

  /** What the phone believes while the bank knows better. */
  async function setClocks(trueMs: number, wrongMs: number) {
    jest.setSystemTime(trueMs + wrongMs);
    await bank.setClock(new Date(trueMs));
  }

  test.each<[string, wrongBefore: number, passed: number, wrongAfter: number, keys: number]>([
    ['leaps an hour ahead within minutes', 0, 5 * MINUTE_MS, HOUR_MS, 1],
    ['was behind and is mended within minutes', -2 * HOUR_MS, 5 * MINUTE_MS, 0, 1],
    ['was ahead and is mended within minutes', 2 * HOUR_MS, 5 * MINUTE_MS, 0, 1],
    ['was years ahead when the last rent was paid', 1000 * DAY_MS, 31 * DAY_MS, 0, 2],
    ['has fallen back by a month since the last rent was paid', 0, 31 * DAY_MS, -31 * DAY_MS, 2],
  ])('and %s', async (_name, wrongBefore, passed, wrongAfter, keys) => {
    const store = createTestStore();
    await setClocks(START, wrongBefore);
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    await setClocks(START + passed, wrongAfter);
    await signIn(store);
    await review(store);
    expect([await countKeys(), (await bank.transfers()).length]).toEqual([keys, keys]);
  });

  test('is not set back by a reply that was kept on its way', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    const headers = { date: new Date(Date.now() - 2 * HOUR_MS).toUTCString(), age: '7200' };
    await bank.disturb({ path: 'holidays', answer: { status: 200, body: {}, headers } });
    await fetchApi('holidays');
    await review(store);
    expect(await bank.transfers()).toHaveLength(1);
  });
});

test.each<[string, (store: AppStore) => Promise<unknown>]>([
  [
    'a review',
    async (store) => {
      const { result } = await renderAppHook(usePaymentRequest, store);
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
])('what %s sends before anybody has noticed that the session is over never left', async (_name, send) => {
  const store = createTestStore();
  await signIn(store);
  await send(store);
  expect(await listSent()).toEqual([]);
  expect(Object.values(store.getState().paymentJournal)).toMatchObject([{ outcome: 'unsent' }]);
});

test('a warning that was accepted for one amount of a check isn’t for another', async () => {
  const store = createTestStore();
  await signIn(store);
  const deposit = (amount: number, accepted?: object): Action => {
    const unique = { front: '/9j/abcd', back: '/9j/abcd' };
    const payload = { account_id: 'ada-household', amount, ...unique, ...accepted };
    return { url: 'deposits/', options: { method: 'POST', payload }, unique };
  };
  await bank.disturb({ path: 'deposits/', connection: 'refused' });
  await review(store, deposit(123400, { ignore_warnings: [{ code: 'large_check' }] }));
  expect(await review(store, deposit(234500))).toMatchObject({ outcome: 'warned' });
});

test('what an older version wrote down is still in doubt', async () => {
  const store = createTestStore();
  await signIn(store);
  const idempotencyKey = createIdempotencyKey();
  await store.dispatch(sendSigned({ url: 'transfers', options: { ...TRANSFER.options, idempotencyKey } }));
  const names = [sha256Base64(JSON.stringify([identifyOwner(store.getState()), PAYLOAD]))];
  const entry = { idempotencyKey, names, writtenAt: Date.now(), outcome: 'unknown', message: MAY_BE_POSTED } as const;
  store.dispatch(paymentJournalActions.write(entry));
  await review(store);
  expect(await bank.transfers()).toHaveLength(1);
});

test('a device that has forgotten its members tells nothing of their payments, and still lets nobody pay twice', async () => {
  const store = createTestStore();
  await signIn(store);
  await bank.disturb({ path: 'transfers', connection: 'cut' });
  await review(store);
  store.dispatch(paymentJournalActions.forget());
  const journal = JSON.stringify(store.getState().paymentJournal);
  expect([journal, journal.includes('ada')]).toEqual([expect.stringContaining('unknown'), false]);
  await review(store);
  expect(await bank.transfers()).toHaveLength(1);
});

describe('a payment of the same amount, to the same receiver as one without an answer', () => {
  const ANOTHER = { url: TRANSFER.url, options: { method: 'POST', payload: { ...PAYLOAD, memo: 'Rent' } } };
  const isSame: AskAboutPayment = async ({ doubts }) => ({ meant: doubts[0] });

  test.each<[string, AskAboutPayment, outcome: string | undefined, memos: unknown[]]>([
    ['leaves as the first did, if the member means that', isSame, 'earlier', [undefined]],
    ['is made as well, if they mean another', async () => ({}), 'done', [undefined, 'Rent']],
    ['stays here, if they want neither', async () => undefined, undefined, [undefined]],
  ])('%s', async (_name, ask, outcome, memos) => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    const asked = jest.fn(ask);
    expect(await review(store, ANOTHER, {}, asked)).toMatchObject({ outcome });
    expect(asked).toHaveBeenCalledTimes(1);
    expect((await bank.transfers()).map(({ memo }) => memo)).toEqual(memos);
    // To somebody else it is another payment, and nobody asks.
    const payload = { ...PAYLOAD, to_account_id: 'ada-household' };
    await review(store, { url: TRANSFER.url, options: { method: 'POST', payload } }, {}, asked);
    expect(asked).toHaveBeenCalledTimes(1);
  });

  test('is still in doubt when somebody in front of the books has refused it in plain words', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    const body = { id: 'maintenance', message: 'We are closed.' };
    await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
    expect(await review(store)).toMatchObject({ outcome: 'unknown', message: `We are closed. ${MAY_BE_POSTED}` });
    await review(store);
    expect(await bank.transfers()).toHaveLength(1);
    // The first word on a payment is believed.
    await bank.disturb({ path: 'transfers', answer: { status: 400, body } });
    expect(await review(store)).toMatchObject({ outcome: 'refused', message: 'We are closed.' });
  });

  test('brings its question once, also where the bank has one of its own', async () => {
    const store = createTestStore();
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    await review(store);
    const ask = jest.fn(async () => ({}));
    const { result } = await renderHook(usePaymentRequest, { wrapper: createAskingWrapper(store, ask) });
    const texts = { success: 'Sent', error: 'Failed' };
    const warning = { errors: [], warnings: [{ code: 'low_balance' }] };
    await bank.disturb({ path: 'transfers', answer: { status: 400, body: warning } });
    for (const outcome of ['warned', 'done']) {
      expect(await act(async () => result.current.send({ action: ANOTHER, texts }))).toMatchObject({ outcome });
    }
    expect(ask).toHaveBeenCalledTimes(1);
  });

  const plan = (ms: number): Action => {
    const day = new Date(ms).toISOString().slice(0, 10).replaceAll('-', '');
    const recurring_rule = `DTSTART:${day}\nRRULE:FREQ=MONTHLY;INTERVAL=1`;
    return { url: 'transfers/scheduled', options: { method: 'POST', payload: { ...PAYLOAD, recurring_rule } } };
  };

  test.each<[string, Partial<Disturbance>, outcome: string, beginsIn: number]>([
    ['and was planned for a day that has passed, is planned once', { connection: 'cut' }, 'earlier', 1],
    ['and never reached the bank, begins on the day that is now the first', { connection: 'refused' }, 'done', 4],
  ])('%s', async (_name, disturbance, outcome, beginsIn) => {
    const store = createTestStore();
    await signIn(store);
    const today = Date.now();
    await bank.disturb({ path: 'transfers/scheduled', ...disturbance });
    await review(store, plan(today + DAY_MS));
    jest.useFakeTimers({ ...REAL, now: today + 3 * DAY_MS });
    await bank.setClock(new Date(today + 3 * DAY_MS));
    await signIn(store);
    expect(await review(store, plan(today + 4 * DAY_MS), {}, isSame)).toMatchObject({ outcome });
    jest.useRealTimers();
    const day = new Date(today + beginsIn * DAY_MS).toISOString().slice(0, 10).replaceAll('-', '');
    const plans = (await bank.plans()).filter(({ amount }) => amount === PAYLOAD.amount);
    expect(plans).toMatchObject([{ recurring_rule: expect.stringContaining(day) }]);
  });
});

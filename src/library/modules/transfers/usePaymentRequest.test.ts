import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { fetchApi } from '@/api/fetchApi';
import { type AppStore, setupStore } from '@/store/setupStore';
import { actions as sessionActions } from '@/store/slices/session';
import { pay } from '@/store/thunks/pay';
import { lock } from '@/store/thunks/session';
import type { Disturbance } from '../../../../practice-bank/control/disturbances';
import type { Action } from '../../requests/action';
import { nameTransfer } from './nameTransfer';
import { describeUnknown, type PaymentTexts } from './paymentEndings';
import { usePaymentRequest } from './usePaymentRequest';
import { useTellUntoldPayments } from './useTellUntoldPayments';

const MAY_BE_POSTED = describeUnknown((_id, english) => english, 'transfer');
const MINUTE_MS = 60 * 1000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

const bank = setupPracticeBank();

const PAYLOAD = { amount: 29, from_account_id: 'ada-checking', to_account_id: 'ada-savings', agreement: true };
const TRANSFER: Action = { url: 'transfers', options: { method: 'POST', payload: PAYLOAD } };

/** Each review is a screen of its own. The member reads what it tells, and goes. */
async function review(store: AppStore, action = TRANSFER, texts?: Partial<PaymentTexts>) {
  const { result, unmount } = await renderAppHook(usePaymentRequest, store);
  const ending = await act(async () =>
    result.current.send({ action, texts: { success: 'Sent', error: 'Failed', ...texts } }),
  );
  ending?.tell();
  await waitFor(() =>
    expect(Object.values(store.getState().paymentJournal).filter(({ toldAt }) => !toldAt)).toEqual([]),
  );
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
  /** Only the date is the phone's own. */
  const REAL: Parameters<typeof jest.useFakeTimers>[0] = {
    doNotFake: [
      ...(['nextTick', 'queueMicrotask', 'performance', 'hrtime'] as const),
      ...(['setImmediate', 'clearImmediate', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const),
    ],
  };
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
    ['was years ahead when the last rent was paid', 1000 * DAY_MS, 30 * DAY_MS, 0, 2],
    ['has fallen back by a month since the last rent was paid', 0, 30 * DAY_MS, -30 * DAY_MS, 2],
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

  test('a week after an answer was lost, the same is another payment', async () => {
    const store = createTestStore();
    await setClocks(START, 0);
    await signIn(store);
    await bank.disturb({ path: 'transfers', connection: 'cut' });
    const { result, unmount } = await renderAppHook(usePaymentRequest, store);
    // The application is closed before anybody is told.
    await act(async () => result.current.send({ action: TRANSFER, texts: { success: 'Sent', error: 'Failed' } }));
    await unmount();
    store.dispatch(lock());
    await setClocks(START + 7 * DAY_MS, 0);
    await signIn(store);
    const { unmount: leave } = await renderAppHook(() => useTellUntoldPayments(true), store);
    await waitFor(() =>
      expect(Object.values(store.getState().paymentJournal)).toMatchObject([{ toldAt: expect.anything() }]),
    );
    await leave();
    expect(await review(store)).toMatchObject({ outcome: 'done' });
    expect(await bank.transfers()).toHaveLength(2);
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

test('what is kept of a payment doesn’t tell whose it was, once they have been told', async () => {
  const store = createTestStore();
  await signIn(store);
  const url = 'users/member-ada/payment';
  const payload = { amount: 29, userfunding_uuid: 'card', account_uuid: 'loan' };
  await bank.disturb({ path: url, connection: 'refused' });
  await review(store, { url, options: { method: 'POST', payload } });
  const journal = JSON.stringify(store.getState().paymentJournal);
  expect([journal, journal.includes('member-ada')]).toEqual([expect.stringContaining('unknown'), false]);
});

describe('what is planned from the first possible day on', () => {
  const plan = (day: string): Action => {
    const recurring_rule = `DTSTART:${day.replaceAll('-', '')}\nRRULE:FREQ=MONTHLY;INTERVAL=1`;
    return {
      url: 'transfers/scheduled',
      options: { method: 'POST', payload: { ...PAYLOAD, recurring_rule } },
      reviewed: nameTransfer(PAYLOAD, { frequency: 'Monthly', date: day }, true, true),
    };
  };

  test.each<[string, Partial<Disturbance>, outcome: string]>([
    ['whose answer was lost is planned once', { connection: 'cut' }, 'unknown'],
    ['that never left begins on the day that is now the first', { connection: 'refused' }, 'done'],
    ['that was turned away does so too', { answer: { status: 429, body: { message: 'Wait.' } } }, 'done'],
  ])('and asked for again after midnight, %s', async (_name, disturbance, outcome) => {
    const store = createTestStore();
    await signIn(store);
    const today = Date.now();
    const [first, second] = [1, 2].map((count) => new Date(today + count * DAY_MS).toISOString().slice(0, 10));
    await bank.disturb({ path: 'transfers/scheduled', ...disturbance });
    await review(store, plan(String(first)));
    expect(await review(store, plan(String(second)))).toMatchObject({ outcome });
    if (outcome === 'unknown') {
      // By then the bank has said that it knows the payment.
      expect(await review(store, plan(String(second)))).toMatchObject({ outcome: 'done' });
    }
    const plans = (await bank.plans()).filter(({ amount }) => amount === PAYLOAD.amount);
    const day = outcome === 'done' ? second : first;
    expect(plans).toMatchObject([{ recurring_rule: expect.stringContaining(String(day).replaceAll('-', '')) }]);
  });
});

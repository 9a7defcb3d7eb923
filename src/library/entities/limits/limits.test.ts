/*
 * Tests the limits from the calculation of maximum amounts to the storage of replies. The first
 * tests work on plain data or a store alone, and the last one sends requests to a simulated bank
 * in two rounds.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useFetchMultipleLimitsRequest } from './hooks';
import { getMaximumIncomingAmount, getMaximumOutgoingAmount, selectLimitsForDisplay } from './selectors';
import { actions, type LimitTypeRecord } from './slice';

const bank = setupPracticeBank();

/**
 * Nothing is left of the limit, so a maximum based on `amount_available` would be 0 instead of
 * `amount`.
 */
const limit = (amount: number) => ({ amount, amount_available: 0 });
const PUSH = { 1: limit(5000), 30: limit(20000) };

// Each type counts with its lowest period, and the highest push type wins: min(5000, 20000) = 5000
// against 10000 gives 10000. Without any period, `Math.min()` returns Infinity.
test.each<[string, Record<string, LimitTypeRecord>, push: number, pull: number]>([
  ['no limits', {}, Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY],
  ['a pull limit only', { ach_pull: PUSH }, Number.POSITIVE_INFINITY, 5000],
  ['a limit for one push type', { ach_push: { ...PUSH, amount_available: 1 } }, 5000, Number.POSITIVE_INFINITY],
  ['limits for two push types', { ach_push: PUSH, fednow_send: { 1: limit(10000) } }, 10000, Number.POSITIVE_INFINITY],
  [
    'an instant push limit and an unlimited standard push',
    { ach_push: {}, fednow_send: PUSH },
    Number.POSITIVE_INFINITY,
    Number.POSITIVE_INFINITY,
  ],
  [
    'an instant push limit and an unknown standard push limit',
    { fednow_send: PUSH },
    Number.POSITIVE_INFINITY,
    Number.POSITIVE_INFINITY,
  ],
  ['a period without an amount', { ach_push: { ...PUSH, 7: null } }, 5000, Number.POSITIVE_INFINITY],
])('the maximum push and pull amounts are calculated from %s', (_name, limits, push, pull) => {
  expect([getMaximumOutgoingAmount(limits), getMaximumIncomingAmount(limits)]).toEqual([push, pull]);
});

test('a limit without an amount is hidden, and a missing available amount defaults to the full limit', () => {
  const store = createTestStore();
  // Only period 1 has an amount, so periods 7 and 30 are left out.
  store.dispatch(actions.receive({ limits: { wire: { 1: { amount: 50 }, 7: { amount_available: 9 }, 30: {} } } }));
  expect(selectLimitsForDisplay(store.getState(), ['wire'])).toEqual({
    wire: [{ period: '1', limitInfo: { amount: 50, amount_available: 50 } }],
  });
});

test('a failed or empty response for one limit type keeps the stored limits', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(
    () => useFetchMultipleLimitsRequest(['ach_push', 'wire', 'fednow_send']),
    store,
  );
  const fetchAll = async () => {
    await act(async () => result.current.sendAll());
    await waitFor(() => expect(result.current.loading).toBe(false));
  };
  await bank.disturb({ path: 'limits?type=wire', answer: { status: 500 } });
  // Covers both rounds, while the error for wires affects only the first.
  await bank.disturb({ path: 'limits?type=fednow_send', answer: { status: 200, body: { limits: null } }, times: 2 });
  await fetchAll();
  // The failed wire request leaves no entry, whereas the empty answer for FedNow is settled as
  // `{}`.
  expect(Object.keys(store.getState().limits.data)).toEqual(['ach_push', 'fednow_send']);
  await bank.disturb({ path: 'limits?type=ach_push', answer: { status: 200, body: { limits: null } } });
  await fetchAll();
  const shown = selectLimitsForDisplay(store.getState(), ['wire', 'fednow_send', 'ach_push']);
  // The second round has stored the wire limits. The empty FedNow record is omitted, and the order
  // follows the requested types.
  expect(Object.keys(shown)).toEqual(['wire', 'ach_push']);
  // The empty second answer hasn't replaced the amounts from the first round, because `settle`
  // fills in only missing types.
  expect(shown.ach_push).toEqual([
    { period: '1', limitInfo: { amount: 5000, amount_available: 5000 } },
    { period: '30', limitInfo: { amount: 20000, amount_available: 20000 } },
  ]);
});

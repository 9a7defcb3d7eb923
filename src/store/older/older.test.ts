/*
 * Replays sequences of actions through the reducers in `olderReducers` and compares the resulting
 * state. The first table covers rules that depend on earlier state, such as a total that survives
 * a response without one, so `run` folds the actions from the initial state. The actions come from
 * the real creators, which means that the creators' handling of the replies is tested together
 * with the reducers. Two further tests cover the reuse of equal data and the limits of `isFresh`.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import * as creators from './actionCreators';
import { isFresh } from './createFetchReducer';
import { olderReducers } from './reducers';

type Key = keyof typeof olderReducers;

const thread = { id: '1', updated_at: '2024-03-01' };
const deposit = { id: '1', updated_at: '2024-03-01' };
const payment = { id: '1' };

/**
 * The extra first call passes an undefined state and a type that no reducer handles, which yields
 * the slice's initial state. The actions are then applied from left to right.
 */
function run(key: Key, actions: UnknownAction[]): unknown {
  // `olderReducers[key]` is a union of functions with different state types, so a direct call with
  // an unknown state would not compile.
  const reduce = (state: unknown, action: UnknownAction) =>
    Reflect.apply(olderReducers[key], undefined, [state, action]);
  return actions.reduce(reduce, reduce(undefined, { type: 'initial state' }));
}

test.each<[string, Key, UnknownAction[], object]>([
  [
    'a failed fetch keeps the previous data',
    'appVersion',
    [
      creators.receiveAppVersion({ app_version: { status: 'deprecated' } }),
      creators.requestAppVersion(),
      creators.failAppVersion(),
    ],
    { isFetching: false, data: { status: 'deprecated' } },
  ],
  [
    'a response without a schedule results in an empty schedule',
    'schedule',
    [creators.receiveSchedule({ schedules: [] })],
    { data: {} },
  ],
  [
    'a card keeps the fields that are missing in the response',
    'cards',
    [
      creators.receiveCards({ cards: [{ id: '1', last_four_digits: '4417', state: 'active' }] }),
      creators.receiveCards({ card: { id: '1', state: 'inactive' } }),
    ],
    { data: { 1: { id: '1', last_four_digits: '4417', state: 'inactive', isEnabled: false } } },
  ],
  [
    'a total of 0 is stored as 0',
    'threads',
    [creators.receiveThreads({ threads: [], meta: { total: 0 } })],
    { total: 0 },
  ],
  [
    'a response with a single thread keeps the previous total',
    'threads',
    [creators.receiveThreads({ threads: [], meta: { total: 7 } }), creators.receiveThreads({ thread })],
    { total: 7, byId: { 1: thread } },
  ],
  [
    'a list without a total has an infinite total until a page is empty',
    'deposits',
    [creators.receiveDeposits({ deposits: [deposit] })],
    { total: Number.POSITIVE_INFINITY },
  ],
  [
    'a response without a deposit ends the loading state',
    'deposits',
    [creators.requestDeposits(), creators.receiveDeposits({ deposit: null })],
    { isFetching: false, byId: {} },
  ],
  [
    'a created deposit ends the loading state and keeps the total',
    'deposits',
    [
      creators.receiveDeposits({ deposits: [], meta: { total: 7 } }),
      creators.createDeposit(),
      creators.receiveDeposits({ deposit }),
    ],
    { isCreating: false, total: 7, byId: { 1: deposit } },
  ],
  [
    'clearing the deposits also resets the accepted terms',
    'deposits',
    [creators.acceptDepositTerms(), creators.hideDepositInstructions(), creators.clearDeposits()],
    { agreedTerms: false, showInstructions: true },
  ],
  [
    'removing an unknown payment keeps the other payments',
    'payments',
    [creators.createdPayment({ payment }), creators.removePayments([{ id: '2' }])],
    { byId: { 1: payment } },
  ],
])('%s', (_name, key, actions, expected) => {
  // Fields that a row doesn't list are ignored, so `lastUpdated`, which depends on the clock,
  // needs no expected value.
  expect(run(key, actions)).toMatchObject(expected);
});

test('an unchanged response keeps the reference of the stored data', () => {
  // Builds a new, equal array on each call. With one shared action, the reference would be the
  // same even if the reducer simply stored the response.
  const receive = () => creators.receiveOffers({ offers: [{ location: 'welcome' }] });
  const first = olderReducers.offers(undefined, receive());
  expect(olderReducers.offers(first, receive()).data).toBe(first.data);
});

test.each([
  ['of exactly the maximum age', 940_000, true],
  ['1 ms above the maximum age', 939_999, false],
  ['without a time', null, false],
  ['with a time in the future', 1_000_001, false],
])('data %s, last updated at %s, are fresh: %s', (_name, lastUpdated, expected) => {
  // `isFresh` reads the clock, so the time must be fixed before the call. At 1,000,000 ms with a
  // limit of 60 s, 940,000 gives an age of exactly 60 s, 939,999 gives 60.001 s, and 1,000,001
  // gives -0.001 s.
  jest.useFakeTimers({ now: 1_000_000 });
  expect(isFresh({ lastUpdated }, 60)).toBe(expected);
  jest.useRealTimers();
});

import type { UnknownAction } from '@reduxjs/toolkit';
import * as creators from './actionCreators';
import { isFresh } from './createFetchReducer';
import { olderReducers } from './reducers';

type Key = keyof typeof olderReducers;

const thread = { id: '1', updated_at: '2024-03-01' };
const deposit = { id: '1', updated_at: '2024-03-01' };
const payment = { id: '1' };

function run(key: Key, actions: UnknownAction[]): unknown {
  const reduce = (state: unknown, action: UnknownAction) =>
    Reflect.apply(olderReducers[key], undefined, [state, action]);
  return actions.reduce(reduce, reduce(undefined, { type: 'initial state' }));
}

test.each<[string, Key, UnknownAction[], object]>([
  [
    'a failed fetch keeps the data of the last one',
    'appVersion',
    [
      creators.receiveAppVersion({ app_version: { status: 'deprecated' } }),
      creators.requestAppVersion(),
      creators.failAppVersion(),
    ],
    { isFetching: false, data: { status: 'deprecated' } },
  ],
  ['a reply without a schedule leaves none', 'schedule', [creators.receiveSchedule({ schedules: [] })], { data: {} }],
  [
    'a card keeps what the reply leaves out',
    'cards',
    [
      creators.receiveCards({ cards: [{ id: '1', last_four_digits: '4417', state: 'active' }] }),
      creators.receiveCards({ card: { id: '1', state: 'inactive' } }),
    ],
    { data: { 1: { id: '1', last_four_digits: '4417', state: 'inactive', isEnabled: false } } },
  ],
  ['a total of none is one', 'threads', [creators.receiveThreads({ threads: [], meta: { total: 0 } })], { total: 0 }],
  [
    'a single thread tells no total',
    'threads',
    [creators.receiveThreads({ threads: [], meta: { total: 7 } }), creators.receiveThreads({ thread })],
    { total: 7, byId: { 1: thread } },
  ],
  [
    'a list without a total goes on until a page is empty',
    'deposits',
    [creators.receiveDeposits({ deposits: [deposit] })],
    { total: Number.POSITIVE_INFINITY },
  ],
  [
    'a reply without its deposit ends the fetch',
    'deposits',
    [creators.requestDeposits(), creators.receiveDeposits({ deposit: null })],
    { isFetching: false, byId: {} },
  ],
  [
    'a created deposit ends its write and leaves the total',
    'deposits',
    [
      creators.receiveDeposits({ deposits: [], meta: { total: 7 } }),
      creators.createDeposit(),
      creators.receiveDeposits({ deposit }),
    ],
    { isCreating: false, total: 7, byId: { 1: deposit } },
  ],
  [
    'cleared deposits forget that the terms were accepted',
    'deposits',
    [creators.acceptDepositTerms(), creators.hideDepositInstructions(), creators.clearDeposits()],
    { agreedTerms: false, showInstructions: true },
  ],
  [
    'a payment that was never stored can be removed',
    'payments',
    [creators.createdPayment({ payment }), creators.removePayments([{ id: '2' }])],
    { byId: { 1: payment } },
  ],
])('%s', (_name, key, actions, expected) => {
  expect(run(key, actions)).toMatchObject(expected);
});

test('what arrives again unchanged stays the same', () => {
  const receive = () => creators.receiveOffers({ offers: [{ location: 'welcome' }] });
  const first = olderReducers.offers(undefined, receive());
  expect(olderReducers.offers(first, receive()).data).toBe(first.data);
});

test.each([
  ['of exactly the period', 940_000, true],
  ['a moment older', 939_999, false],
  ['that never came', null, false],
  ['from a clock that was ahead', 1_000_001, false],
])('data %s: fresh is %s', (_name, lastUpdated, expected) => {
  jest.useFakeTimers({ now: 1_000_000 });
  expect(isFresh({ lastUpdated }, 60)).toBe(expected);
  jest.useRealTimers();
});

import { failAppVersion, receiveAppVersion, receiveCards, receiveThreads, requestAppVersion } from './actionCreators';
import { appVersion } from './appVersion';
import { isFresh } from './createFetchReducer';

test('a reply holds a list or a single record, and its total only when it tells one', () => {
  expect(receiveCards({ cards: [] }).cards).toEqual([]);
  expect(receiveCards({ card: 'one' }).cards).toEqual(['one']);
  expect(receiveThreads({ threads: [], meta: { total: 0 } })).toHaveProperty('total', 0);
  expect(receiveThreads({ thread: 'one' })).not.toHaveProperty('total');
});

test('a failed fetch keeps the data of the last one', () => {
  const received = appVersion(undefined, receiveAppVersion({ app_version: { status: 'deprecated' } }));
  const fetching = appVersion(received, requestAppVersion());
  expect(fetching).toEqual({ ...received, isFetching: true });
  expect(appVersion(fetching, failAppVersion())).toEqual(received);
});

test('data are fresh until their period has passed', () => {
  jest.useFakeTimers({ now: 1_000_000 });
  const state = { isFetching: false, data: {} };
  expect(isFresh({ ...state, lastUpdated: 940_000 }, 60)).toBe(true);
  expect(isFresh({ ...state, lastUpdated: 939_999 }, 60)).toBe(false);
  expect(isFresh({ ...state, lastUpdated: null }, 60)).toBe(false);
  jest.useRealTimers();
});

/*
 * Checks when a sign-in counts as expired and when a member is signed out, all on a fake clock.
 * The status tests cover `getStatus` alone and then `useAuth`, which follows the store as tokens
 * arrive and are cleared. The other tests render `useAccessTokenMonitor` and read the toasts left
 * in the store. Time and store changes go through `act`, so that effects and renders have settled
 * before the next expectation.
 */
import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { renderAppHook } from 'testing/renderApp';
import { actions as sessionActions } from '@/store/slices/session';
import { selectToasts } from '@/store/slices/toasts';
import { useAccessTokenMonitor } from './accessToken';
import { getStatus, TOKEN_TIMEOUT_SECONDS } from './authStatus';
import { SESSION_TIMEOUT_SECONDS } from './inactivity';
import { useAuth } from './useAuth';

const LIFETIME_MS = TOKEN_TIMEOUT_SECONDS * 1000;
const REPLY = { token_type: 'Bearer', access_token: 'T', secret: 'S', refresh_token: 'R', user: { id: 'ada' } };

beforeEach(() => {
  // Intervals aren't faked, so that the translations aren't fetched again and again during the simulated hours.
  jest.useFakeTimers({ now: LIFETIME_MS * 10, doNotFake: ['setInterval', 'clearInterval', 'performance'] });
});
afterEach(() => {
  jest.useRealTimers();
});

// The clock stands at LIFETIME_MS * 10, so a sign-in at LIFETIME_MS * 9 is exactly one lifetime
// old and still valid. One millisecond earlier is too old.
test.each([
  ['a token without a sign-in time is unauthenticated', 'T', null, 'unauthenticated'],
  ['a sign-in time without a token is unauthenticated', '', LIFETIME_MS * 10, 'unauthenticated'],
  ['a token at the end of its lifetime is still authenticated', 'T', LIFETIME_MS * 9, 'authenticated'],
  ['a token after its lifetime is expired', 'T', LIFETIME_MS * 9 - 1, 'expired'],
])('%s', (_name, token, authenticatedAt, expected) => {
  expect(getStatus(token, authenticatedAt)).toBe(expected);
});

test('the sign-in status expires automatically, and a token refresh restarts its lifetime', async () => {
  const { result, store } = await renderAppHook(useAuth);
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
  const receive = () => act(async () => store.dispatch(sessionActions.receive(REPLY)));
  await receive();
  await pass(LIFETIME_MS - 1);
  // This reply arrives 1 ms before the expiry. The next wait ends at twice the lifetime minus 2
  // ms: past the first deadline, but 1 ms short of the new one.
  await receive();
  await pass(LIFETIME_MS - 1);
  expect(result.current.status).toBe('authenticated');
  await pass(1);
  expect(result.current.status).toBe('expired');
  await receive();
  expect(result.current.status).toBe('authenticated');
  await act(async () => store.dispatch(sessionActions.clearAccessToken()));
  expect(result.current.status).toBe('unauthenticated');
});

const readNotices = (toasts: ReturnType<typeof selectToasts>) => Object.values(toasts).map(({ message }) => message);

test('an active member is signed out with a toast after the maximum session duration', async () => {
  const { store } = await renderAppHook(useAccessTokenMonitor);
  await act(async () => store.dispatch(sessionActions.receive(REPLY)));
  // Activity is reported before each of the 60 steps, which add up to one token lifetime, so the
  // sign-out comes from the session's age and not from idleness.
  for (let passed = 0; passed < 60; passed += 1) {
    await act(async () => {
      store.dispatch(sessionActions.restartSession());
      jest.advanceTimersByTime(LIFETIME_MS / 60);
    });
  }
  expect(readNotices(selectToasts(store.getState()))).toEqual(["You've been logged out."]);
});

test.each(['return', 'timer'])(
  'after an hour in the background, the sign-out shows only one toast (first event: %s)',
  async (first) => {
    // Forgets the listeners of earlier renders, because `move` calls each recorded one.
    jest.mocked(AppState.addEventListener).mockClear();
    const { store } = await renderAppHook(useAccessTokenMonitor);
    await act(async () => store.dispatch(sessionActions.receive(REPLY)));
    const move = (state: 'active' | 'background') =>
      act(async () => {
        for (const [, listener] of [...jest.mocked(AppState.addEventListener).mock.calls]) {
          listener(state);
        }
      });
    await move('background');
    // Moves the clock an hour ahead without running the due timers, as if the system had suspended
    // the application.
    jest.setSystemTime(Date.now() + 3_600_000);
    const steps = [
      () => move('active'),
      () => act(async () => jest.advanceTimersByTime(SESSION_TIMEOUT_SECONDS * 1000)),
    ];
    // In the 'timer' case, the overdue timers run before the application is active again.
    for (const step of first === 'return' ? steps : steps.reverse()) {
      await step();
    }
    expect(readNotices(selectToasts(store.getState()))).toEqual(["You've been logged out."]);
  },
);

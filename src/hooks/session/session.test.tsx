/*
 * Takes members through sign-in, token refresh, timeout, lock and profile switch against the
 * practice bank, and checks the store and the requests afterwards. Tests render `useMember`, or
 * `useMemberInApp` where the background hooks matter, and call the functions on `result.current`.
 * `bank.disturb` has to come before the request whose answer it changes. An answer with `isHeld`
 * stays pending until `bank.goOn`, which lets a test lock the session or switch the profile
 * between a request and its answer.
 */
import { act, waitFor } from '@testing-library/react-native';
import { AppState, Linking } from 'react-native';
import { getPhoneMemory } from 'testing/phoneMemory';
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { renderAppHook } from 'testing/renderApp';
import { useAccounts, useFetchAccounts, useFetchUser, useInstitution, useUser } from '@/library';
import type { AppStore } from '@/store/setupStore';
import { actions as navigationActions } from '@/store/slices/navigation';
import { selectAccessToken, actions as sessionActions } from '@/store/slices/session';
import { selectToasts, actions as toastsActions } from '@/store/slices/toasts';
import { lock, switchProfile, updateBiometrics, updateUser } from '@/store/thunks/session';
import { useIsSignedIn } from './AuthProvider';
import { useAccessTokenMonitor } from './accessToken';
import { SESSION_TIMEOUT_SECONDS } from './inactivity';
import { useAuthenticate } from './useAuthenticate';
import { useInstitutionData } from './useInstitutionData';
import { usePrefetchFeed } from './usePrefetchFeed';
import { useRefreshSession } from './useRefreshSession';
import { useSessionCheck } from './useSessionCheck';

const bank = setupPracticeBank();

// Some tests move `Date.now` an hour ahead or replace `fetch`. Neither may reach the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Gathers what the tests call and read in one object. Each render returns a new one, so they read
 * `result.current` again after each step.
 */
function useMember() {
  return {
    isSignedIn: useIsSignedIn(),
    authenticate: useAuthenticate().send,
    refresh: useRefreshSession().send,
    fetchUser: useFetchUser().send,
    fetchAccounts: useFetchAccounts().send,
    institution: useInstitution(),
    user: useUser(),
    accounts: useAccounts(),
  };
}

/** Includes the hooks that run in the background of the application. */
function useMemberInApp() {
  // This hook removes the access token when the session ends, so the timeout tests render
  // `useMemberInApp` rather than `useMember`.
  useAccessTokenMonitor();
  useInstitutionData();
  useSessionCheck();
  return useMember();
}

interface Result {
  current: ReturnType<typeof useMember>;
}

async function signInWithPassword(result: Result, username: string): Promise<void> {
  const { password } = passwordGrant(username);
  const outcome = await act(() => result.current.authenticate({ username, password }));
  // A failed sign-in is reported in `error` and doesn't reject. Without this check, a test would
  // fail later, at an unrelated line.
  expect(outcome.error).toBeUndefined();
}

test.each([
  ['that is still running', true],
  ['that has finished', false],
])('the first screen after a sign-in reuses a prefetch of the accounts %s', async (_name, isHeld) => {
  // If held, the prefetch is still pending when the screen asks for the accounts. Otherwise it can
  // finish first.
  await bank.disturb({ path: 'accounts/', isHeld });
  const { result } = await renderAppHook(() => {
    usePrefetchFeed();
    return useMemberInApp();
  });
  const countRequests = async () => (await bank.requests('accounts/')).length;
  // Before the sign-in, no accounts may be requested.
  expect(await countRequests()).toBe(0);
  await signInWithPassword(result, 'ada');
  await waitFor(async () => expect(await countRequests()).toBe(1));
  await waitFor(() => expect(result.current.institution).toHaveProperty('announcement'));
  expect(await bank.requests('institution')).toHaveLength(1);
  // Stands for the first screen. It has to take over the prefetch, so the count is still 1 after
  // `goOn` has released the answer.
  await act(async () => result.current.fetchAccounts());
  await bank.goOn();
  await waitFor(() => expect(result.current.accounts).not.toHaveLength(0));
  expect(await countRequests()).toBe(1);
  // A prefetched response is only used once.
  await act(async () => result.current.fetchAccounts());
  await waitFor(async () => expect(await countRequests()).toBe(2));
});

function reconnect(): void {
  // The connection is first lost and then restored, because `true` alone wouldn't be a change.
  for (const isConnected of [false, true]) {
    for (const listener of getPhoneMemory().networkListeners) {
      listener({ isConnected });
    }
  }
}

/** Simulates a tap, followed by the given time without activity. */
async function stayIdle(store: AppStore, seconds: number): Promise<void> {
  // The fake timers must be on before `restartSession`. The new activity time makes `useSession`
  // start another timeout, and `advanceTimersByTime` moves that timeout only if it was created
  // with the fake `setTimeout`.
  jest.useFakeTimers({ doNotFake: ['performance'] });
  await act(async () => store.dispatch(sessionActions.restartSession()));
  await act(async () => jest.advanceTimersByTime(seconds * 1000));
  jest.useRealTimers();
}

test('a member can sign in again after the inactivity timeout, and the next member finds none of their data', async () => {
  const { result, store } = await renderAppHook(useMemberInApp);
  // The session must belong to `ada` despite the spaces around the name.
  await signInWithPassword(result, ' ada ');
  await act(async () => {
    result.current.fetchUser();
    result.current.fetchAccounts();
  });
  // Only the record for signed-in members has an `announcement`, so this property tells which of
  // the two records is loaded.
  await waitFor(() => expect(result.current.institution).toHaveProperty('announcement'));
  await waitFor(() => expect(result.current.accounts).not.toEqual([]));
  // The ids are kept for the search at the end, because `lock` empties the list of accounts.
  const accountIds = result.current.accounts.map(({ id }) => id);
  expect(result.current).toMatchObject({ isSignedIn: true, user: { last_name: 'Lindqvist' } });

  // One second short of the timeout, the session goes on. Each `stayIdle` starts with a new tap,
  // so this wait doesn't count towards the next one.
  await stayIdle(store, SESSION_TIMEOUT_SECONDS - 1);
  expect(result.current.isSignedIn).toBe(true);
  // A toast meant for Ada has to disappear with her session. After the timeout, only the toast
  // about the logout may be left.
  await act(async () => store.dispatch(toastsActions.throwToast({ kind: 'info', message: 'Ada, approve this.' })));
  await stayIdle(store, SESSION_TIMEOUT_SECONDS);
  expect(result.current.isSignedIn).toBe(false);
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ message: "You've been logged out." }]);
  expect(selectAccessToken(store.getState())).toMatchObject({ value: null, secret: null });
  await waitFor(() => expect(result.current.institution).not.toHaveProperty('announcement'));

  // No password is passed: the refresh token outlasts the timeout, although the access token has
  // been removed.
  await act(() => result.current.refresh());
  expect(result.current).toMatchObject({ isSignedIn: true, user: { username: 'ada' } });

  // Locking clears the accounts but keeps the user, so that Ada can return. `skipBiometric` is set
  // as well.
  await act(async () => store.dispatch(lock()));
  expect(result.current).toMatchObject({ isSignedIn: false, accounts: [] });
  expect(store.getState().session).toMatchObject({ user: { username: 'ada' }, skipBiometric: true });

  await signInWithPassword(result, 'carl');
  await waitFor(() => expect(result.current.institution).toHaveProperty('announcement'));
  // `userProfiles` is left out of the search because it keeps both members on purpose.
  const { userProfiles, ...rest } = store.getState();
  expect(Object.keys(userProfiles)).toEqual(['member-ada', 'member-carl']);
  // Searching the serialised state finds a leftover in any other slice, including slices that are
  // added later. A single match of the name, the member id or an account id fails the test.
  expect(JSON.stringify(rest)).not.toMatch(new RegExp(['Lindqvist', 'member-ada', ...accountIds].join('|')));
});

test('a pending request for the public institution record delays neither the record for signed-in members nor a deep link', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockImplementation(async () => {});
  const { result, store } = await renderAppHook(useMemberInApp);
  store.dispatch(navigationActions.redirectTo({ intendedUrl: 'quelm://accounts' }));
  // The reconnect sends a request for the public record, which gets no answer and is still pending
  // during the sign-in.
  await bank.disturb({ path: 'institution', connection: 'silent' });
  await act(async () => reconnect());
  await waitFor(async () => expect(await bank.requests('institution')).toHaveLength(1));
  await signInWithPassword(result, 'ada');
  await waitFor(() => expect(openURL).toHaveBeenCalledWith('quelm://accounts'));
  // There is no `waitFor` here: by the time the deep link opens, the record for signed-in members
  // must already be loaded.
  expect(result.current.institution).toHaveProperty('announcement');
});

test('a double tap on the sign-in button uses the refresh token only once', async () => {
  const { result, store } = await renderAppHook(useMember);
  await signInWithPassword(result, 'ada');
  await act(async () => store.dispatch(lock()));
  // Both calls start before either has an answer, as with two quick taps, and both have to report
  // success.
  const outcomes = await act(() => Promise.all([result.current.refresh(), result.current.refresh()]));
  expect(outcomes.map(({ error }) => error)).toEqual([undefined, undefined]);
  expect(result.current.isSignedIn).toBe(true);
});

test("a sign-in doesn't wait for the pending sign-in of the previous member", async () => {
  const { result, store } = await renderAppHook(useMember);
  await signInWithPassword(result, 'ada');
  // Carl is now the current member, and Ada remains as a saved profile that `switchProfile` can
  // return to.
  await signInWithPassword(result, 'carl');
  await act(async () => store.dispatch(lock()));
  await bank.disturb({ path: 'tokens/', isHeld: true });
  // Not awaited, because Carl's refresh has to stay pending while Ada signs in.
  const late = result.current.refresh();
  await act(async () => store.dispatch(switchProfile('member-ada')));
  expect((await act(() => result.current.refresh())).data?.user).toMatchObject({ username: 'ada' });
  // Carl's answer arrives when Ada is already signed in, and it may not replace her.
  await bank.goOn();
  await act(() => late);
  expect(store.getState().session.user).toMatchObject({ username: 'ada' });
});

test.each([
  ['a profile switch', () => switchProfile('member-carl')],
  ['the inactivity timeout', () => sessionActions.setStatus('inactive')],
])('a refresh token that arrives after %s is used for the next sign-in', async (_name, leave) => {
  const { result, store } = await renderAppHook(useMemberInApp);
  // Carl signs in first so that his profile exists for the switch. Ada is the member whose refresh
  // is interrupted.
  await signInWithPassword(result, 'carl');
  await signInWithPassword(result, 'ada');
  await bank.disturb({ path: 'tokens/', isHeld: true });
  const late = result.current.refresh();
  await act(async () => store.dispatch(leave()));
  await bank.goOn();
  await act(() => late);
  // The late answer may not start a session. Its refresh token still has to be saved for Ada,
  // whose next sign-in depends on it.
  expect(result.current.isSignedIn).toBe(false);
  await act(async () => store.dispatch(switchProfile('member-ada')));
  expect((await act(() => result.current.refresh())).data?.user).toMatchObject({ username: 'ada' });
});

test('a sign-in waits for the token refresh of another screen, and then uses the new refresh token', async () => {
  // `refresh` and `refreshFromChat` come from separate instances of the hook, so one has to wait
  // for the other across instances.
  const { result, store } = await renderAppHook(() => ({
    ...useMemberInApp(),
    refreshFromChat: useRefreshSession().send,
  }));
  await signInWithPassword(result, 'ada');
  // Kept before the spy takes its place, so that the delayed call can still reach the bank.
  const fetchNow = globalThis.fetch;
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    const reply = await fetchNow(...request);
    // The bank has already answered, but the application learns of it 500 ms later. In this gap it
    // still holds the old refresh token.
    await new Promise((resolve) => setTimeout(resolve, 500));
    return reply;
  });
  const late = result.current.refreshFromChat();
  // The first token request was the sign-in, and the second is the refresh for the chat.
  await waitFor(async () => expect(await bank.requests('tokens/')).toHaveLength(2));
  await act(async () => store.dispatch(lock()));
  expect((await act(() => result.current.refresh())).data?.user).toMatchObject({ username: 'ada' });
  await act(() => late);
  expect(result.current.isSignedIn).toBe(true);
});

test('no signed request is sent when the application returns to the foreground after the session timeout', async () => {
  // Forgets the listeners of earlier tests, so that the loop below calls only those of this
  // application.
  jest.mocked(AppState.addEventListener).mockClear();
  const { result } = await renderAppHook(useMemberInApp);
  await signInWithPassword(result, 'ada');
  await waitFor(() => expect(result.current.institution).toHaveProperty('announcement'));
  const getSigned = async () => (await bank.requests()).filter(({ headers }) => 'authorization' in headers);
  // Taken once the signed-in record has loaded, so that a request belonging to the sign-in isn't
  // mistaken for a new one.
  const before = await getSigned();
  const hourLater = Date.now() + 3_600_000;
  // Only the clock jumps, and no timer fires, much as in the background. The timeout has to be
  // noticed on the return to the foreground.
  jest.spyOn(Date, 'now').mockImplementation(() => hourLater);
  await act(async () => {
    for (const state of ['background', 'active'] as const) {
      // Loops over a copy, because a listener can cause a render that registers more listeners.
      for (const [, listener] of [...jest.mocked(AppState.addEventListener).mock.calls]) {
        listener(state);
      }
    }
  });
  await waitFor(() => expect(result.current.institution).not.toHaveProperty('announcement'));
  expect(result.current.isSignedIn).toBe(false);
  expect(await getSigned()).toEqual(before);
});

test('an application that is mounted again after the session timeout is signed out and shows a toast', async () => {
  const first = await renderAppHook(useMemberInApp);
  await signInWithPassword(first.result, 'ada');
  await first.unmount();
  const hourLater = Date.now() + 3_600_000;
  jest.spyOn(Date, 'now').mockImplementation(() => hourLater);
  // Collects the value of every render. A check at the end would miss a first render that still
  // shows the member as signed in.
  const drawn: boolean[] = [];
  // The same store is used again. It still holds the token and the status "active", as nothing ran
  // after the unmount.
  await renderAppHook(() => drawn.push(useMemberInApp().isSignedIn), first.store);
  expect(drawn).not.toContain(true);
  expect(selectAccessToken(first.store.getState()).value).toBeNull();
  const notices = Object.values(selectToasts(first.store.getState()));
  expect(notices.map(({ message }) => message)).toEqual(["You've been logged out."]);
});

test.each([
  [
    'a rejected refresh token deletes the saved profile except for the biometric setting',
    { status: 401, body: { id: 'invalid_grant' } },
    'invalid_grant',
    { activatedBiometric: true },
  ],
  [
    'a server error keeps the saved profile',
    { status: 500, body: '<html>' },
    'generic_api_error',
    { user: { username: 'ada' } },
  ],
])('during the sign-in of a returning member, %s', async (_name, answer, id, profile) => {
  const { result, store } = await renderAppHook(useMember);
  await signInWithPassword(result, 'ada');
  await act(async () => {
    store.dispatch(updateBiometrics());
    // After `lock`, the refresh counts as the sign-in of a returning member. The next test leaves
    // this out, and there a rejection keeps the user.
    store.dispatch(lock());
  });
  await bank.disturb({ path: 'tokens/', answer });
  const outcome = await act(() => result.current.refresh());
  expect(outcome.error?.id).toBe(id);
  const { userProfiles, session } = store.getState();
  expect(userProfiles['member-ada']).toMatchObject(profile);
  // The session follows the profile: its user is `null` if the profile has lost its user, and Ada
  // otherwise.
  expect(session.user).toEqual(userProfiles['member-ada']?.user ?? null);
});

test('a rejected refresh of a signed-in member, such as for the chat, keeps the profile without the refresh token', async () => {
  const { result, store } = await renderAppHook(useMember);
  await signInWithPassword(result, 'ada');
  await bank.disturb({ path: 'tokens/', answer: { status: 401, body: { id: 'invalid_grant' } } });
  await act(() => result.current.refresh());
  // Later changes are still saved.
  await act(async () => {
    store.dispatch(updateBiometrics());
    store.dispatch(updateUser({ user: { id: 'member-ada', username: 'countess' } }));
  });
  expect(store.getState().userProfiles['member-ada']).toMatchObject({
    activatedBiometric: true,
    user: { username: 'countess' },
    tokens: { refresh: { value: '' } },
  });
});

const UNAUTHORIZED = { answer: { status: 401, body: { id: 'invalid_credentials' } } };
const INVALID_GRANT = { answer: { status: 400, body: { error: 'invalid_grant' } } };
const TOO_MANY_REQUESTS = { answer: { status: 429, body: { id: 'throttled' } } };
/**
 * The status is a success but the body holds no tokens. This may count neither as a refresh nor as
 * a rejection.
 */
const HTML_PAGE = { answer: { status: 200, body: '<h1>Welcome</h1>' } };
/**
 * The bank never receives such a request, so `tokens/` is absent from the expected list of that
 * row.
 */
const NO_RESPONSE = { connection: 'refused' } as const;

// `requests` lists the expected calls after the accounts were refused. In the last row, `me/` is
// refused, `tokens/` returns a new token, and `me/` is refused again, which ends the session. A
// row without `me` or `tokens` gets the normal answers.
test.each([
  { name: 'continues after a 401 response from a single service', requests: ['me/'], isSignedIn: true },
  {
    name: 'continues if the rejected token can be refreshed',
    me: UNAUTHORIZED,
    requests: ['me/', 'tokens/', 'me/'],
    isSignedIn: true,
  },
  {
    name: 'continues if the token refresh gets no response',
    me: UNAUTHORIZED,
    tokens: NO_RESPONSE,
    requests: ['me/'],
    isSignedIn: true,
  },
  {
    name: 'continues if there are too many token requests',
    me: UNAUTHORIZED,
    tokens: TOO_MANY_REQUESTS,
    requests: ['me/', 'tokens/'],
    isSignedIn: true,
  },
  {
    name: 'continues if a proxy answers the token refresh',
    me: UNAUTHORIZED,
    tokens: HTML_PAGE,
    requests: ['me/', 'tokens/'],
    isSignedIn: true,
  },
  {
    name: 'ends if the access token and the refresh token are rejected',
    me: UNAUTHORIZED,
    tokens: INVALID_GRANT,
    requests: ['me/', 'tokens/'],
    isSignedIn: false,
  },
  {
    name: 'ends if the refreshed token is rejected',
    me: { ...UNAUTHORIZED, times: 2 },
    requests: ['me/', 'tokens/', 'me/'],
    isSignedIn: false,
  },
])('the session $name', async ({ me, tokens, requests, isSignedIn }) => {
  const { result, store } = await renderAppHook(useMemberInApp);
  await signInWithPassword(result, 'ada');
  // A tap one minute ago differs from the current time, so any code that counts these requests as
  // activity would visibly change it.
  const lastTapAt = Date.now() - 60_000;
  await act(async () => store.dispatch(sessionActions.restartSession(lastTapAt)));
  // This refusal sets off the session check in every row.
  await bank.disturb({ path: 'accounts/', ...UNAUTHORIZED });
  await (me && bank.disturb({ path: 'me/', ...me }));
  await (tokens && bank.disturb({ path: 'tokens/', ...tokens }));
  await act(async () => result.current.fetchAccounts());
  await waitFor(async () => {
    const paths = (await bank.requests()).map(({ path }) => path);
    // The sign-in has sent a `tokens/` request of its own. Starting at `accounts/` leaves it out,
    // and the filter drops unrelated paths.
    expect(paths.slice(paths.indexOf('accounts/')).filter((path) => /^(me|tokens)/.test(path))).toEqual(requests);
  });
  // The list can match before the last answer has been handled. Without the pause, rows that
  // expect a running session could pass too early.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await waitFor(() => expect(result.current.isSignedIn).toBe(isSignedIn));

  const { session, userProfiles } = store.getState();
  expect(session.lastAuthenticatedActivityAt?.phoneTime).toBe(lastTapAt);
  expect(userProfiles).toMatchObject({ 'member-ada': { user: { username: 'ada' } } });
  // A rejected refresh token can't serve as the second factor of the next sign-in.
  expect(session.tokens.refresh.value === '').toBe(tokens === INVALID_GRANT);
  // The session and the saved profile must agree on the refresh token, whether it was kept,
  // replaced or removed.
  expect(userProfiles['member-ada']?.tokens?.refresh.value).toBe(session.tokens.refresh.value);
  const notices = Object.values(selectToasts(store.getState())).map(({ message }) => message);
  expect(notices).toEqual(isSignedIn ? [] : ["You've been logged out."]);
});

test("if a sign-in requires a second factor, the error lists the member's devices", async () => {
  const { result } = await renderAppHook(useMember);
  const { password } = passwordGrant('tom');
  // `preventPreemptiveChallenge` takes precedence over `deviceId`: the request carries
  // `skip_challenge` instead of the given device.
  const request = { username: 'tom', password, deviceId: 'SMSDevice/1', preventPreemptiveChallenge: true };
  const outcome = await act(() => result.current.authenticate(request));
  // Empty objects match any device, so only the number of devices is checked.
  expect(outcome.error).toMatchObject({ id: 'two_factor_authentication_required', devices: [{}, {}, {}] });
  expect(await bank.requests('tokens/')).toMatchObject([{ body: { device_id: 'skip_challenge' } }]);
});

/*
 * Tests biometrics from end to end: the settings that enable it, the sign-in and the
 * re-authentication that use it. A practice bank records the requests, and the phone memory holds
 * a simulated sensor whose state and outcome each test can set. Tests typically enroll a member
 * through the settings, unmount them, lock the session and then open the login screen with the
 * same store. Results are read from the store, the screen and the bank's recorded requests.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, signIn } from 'testing/renderApp';
import { type EstablishSudoOptions, useSudoContext } from '@/hooks/session/SudoContext';
import { endToEndTestActions } from '@/library';
import { NavigationContainer } from '@/navigation/NavigationContainer';
import type { AppStore } from '@/store/setupStore';
import { selectToken, actions as sessionActions } from '@/store/slices/session';
import { actions as profilesActions } from '@/store/slices/userProfiles';
import { lock, switchProfile, updateBiometrics } from '@/store/thunks/session';
import { Login } from '../login/Login';
import { SudoProvider } from '../sudo/SudoProvider';
import { BiometricSettings } from './settings/BiometricSettings';

const bank = setupPracticeBank();

// The reset comes first, as it would otherwise undo the sensor state. Each test thus starts with a
// working Face ID sensor and changes only what it needs.
beforeEach(() => {
  resetPhoneMemory();
  getPhoneMemory().sensor.state = { available: true, biometryType: 'FaceID' };
});
afterEach(() => jest.restoreAllMocks());

type Sudo = ReturnType<typeof useSudoContext>;

function Reader({ onRead }: { onRead(sudo: Sudo): void }) {
  const sudo = useSudoContext();
  // Without a dependency list, the effect runs after every render and so reports each new context
  // value.
  useEffect(() => {
    onRead(sudo);
  });
  return null;
}

/** Renders the settings for the signed-in member. `current.sudo` is the value of `SudoContext`. */
async function renderSettings(store: AppStore) {
  // Empty until `Reader` has run its first effect. The same object is updated later, so tests
  // should read `current.sudo` when they need it, as a copy taken earlier can be outdated.
  const current = {} as { sudo: Sudo };
  const rendered = await renderInApp(
    <NavigationContainer>
      <SudoProvider>
        <BiometricSettings />
        <Reader onRead={(sudo) => Object.assign(current, { sudo })} />
      </SudoProvider>
    </NavigationContainer>,
    store,
  );
  return { ...rendered, current };
}

/** Screen readers ignore the switch, and read its state from the row. */
const querySwitch = () => screen.queryByTestId('toggle-biometrics', { includeHiddenElements: true });

const pressSetting = async () => userEvent.press(await screen.findByRole('button', { name: /^Unlock with Face ID/ }));

/**
 * Sets the features before the sign-in and turns biometrics off after it, so that the first press
 * on the setting enables it.
 */
async function createStoreOf(username: string, features: Record<string, boolean> = {}) {
  const store = createTestStore();
  store.dispatch(endToEndTestActions.setFeatures(features));
  await signIn(store, username);
  store.dispatch(updateBiometrics(false));
  return store;
}

/**
 * The press toggles the setting, so biometrics must be off for the signed-in member. Waiting for
 * the store matters because the member is enrolled only after the scan and the bank's response.
 */
async function enroll(store: AppStore) {
  const rendered = await renderSettings(store);
  await pressSetting();
  const isEnrolled = () => store.getState().biometrics.enrolledUsers.includes(store.getState().session.user?.id ?? '');
  await waitFor(() => expect(isEnrolled()).toBe(true));
  return rendered;
}

/**
 * The list of devices is fetched from the same path, so GET requests are left out. What remains
 * are the POST of a new device and the PUT of a new key.
 */
const registrations = async () =>
  (await bank.requests()).filter(({ path, method }) => path.startsWith('biometrics/devices/') && method !== 'GET');

test('a member who has registered Face ID at the bank can sign in with it', async () => {
  const store = await createStoreOf('ada');
  const { unmount } = await enroll(store);
  expect(screen.getByText('Successfully enabled Face ID')).toBeVisible();
  expect(querySwitch()?.props.value).toBe(true);
  await unmount();
  await act(async () => store.dispatch(lock()));

  await openScreen('Login', Login, undefined, { store });
  // After a sign-out, the biometric prompt doesn't open automatically.
  await userEvent.press(await screen.findByRole('button', { name: 'Login using biometrics' }));
  // Locking has emptied the access token, so a token in the store shows that the biometric sign-in
  // succeeded.
  await waitFor(() => expect(selectToken(store.getState())).not.toBe(''));
  expect(await bank.requests('biometrics/initialization/')).toHaveLength(1);
  // The default lets a missing request fail at the next expectation, which finds no signature,
  // instead of while destructuring.
  const [{ headers } = { headers: {} }] = await bank.requests('biometrics/verification/');
  expect(Object.keys(headers)).toEqual(expect.arrayContaining(['bio-signature']));
  // The signature takes the place of an access token, which a locked session doesn't have.
  expect(Object.keys(headers)).not.toEqual(expect.arrayContaining(['authorization']));
});

test('disabling and enabling biometrics keeps the key pair and registers no second device', async () => {
  const store = await createStoreOf('ada');
  await enroll(store);
  // Enrolled by now, so this press disables biometrics and the next one enables it again.
  await pressSetting();
  expect(store.getState().biometrics.enrolledUsers).toEqual([]);
  await pressSetting();
  await waitFor(() => expect(store.getState().biometrics.enrolledUsers).toEqual(['member-ada']));
  const [first, second] = await registrations();
  expect([first?.method, second?.method]).toEqual(['POST', 'PUT']);
  // The PUT contains only `public_key`, while the POST also has `device_id`. The match therefore
  // proves that both sent the same key. `Object()` only satisfies the parameter type.
  expect(first?.body).toMatchObject(Object(second?.body));
});

test('replacing an invalidated key pair disables biometrics for all other members of the device', async () => {
  const store = await createStoreOf('ada');
  const { unmount } = await enroll(store);
  await unmount();
  // Set after Ada's enrollment, so that Carl's scan is the first to find the shared key pair
  // invalidated. `getPublicKey` then forgets the old key, creates a new pair and signs again.
  // Ada's registered key no longer matches, so only Carl may remain enrolled.
  getPhoneMemory().sensor.isKeyInvalidated = true;
  await signIn(store, 'carl');
  await enroll(store);
  expect(store.getState().biometrics.enrolledUsers).toEqual(['member-carl']);
});

test('a sign-in with an invalidated key pair shows how to enable biometrics again', async () => {
  const store = await createStoreOf('ada');
  await (await enroll(store)).unmount();
  await act(async () => store.dispatch(lock()));
  // The key pair was still valid during the enrollment and becomes invalid only while Ada is
  // signed out, so the login screen is the first to notice.
  getPhoneMemory().sensor.isKeyInvalidated = true;
  await openScreen('Login', Login, undefined, { store });
  await userEvent.press(await screen.findByRole('button', { name: 'Login using biometrics' }));
  expect(await screen.findByText(/Please log in and re-enroll in biometrics/)).toBeVisible();
});

test('biometric sign-in is hidden if the device has no saved session', async () => {
  const store = await createStoreOf('ada');
  await (await enroll(store)).unmount();
  // Deletes Ada's refresh token, as if the bank had rejected it.
  store.dispatch(profilesActions.deactivate('member-ada'));
  store.dispatch(sessionActions.setStatus('inactive'));
  store.dispatch(sessionActions.clearAccessToken());
  await openScreen('Login', Login, undefined, { store });
  // The absence of a button can't be awaited, as `waitFor` would succeed before the screen had
  // time to show it. The delay gives it that time.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(screen.queryByRole('button', { name: 'Login using biometrics' })).toBeNull();
});

test('failed biometric sign-ins of one member don’t count towards the limit of the next member', async () => {
  const store = await createStoreOf('ada');
  await (await enroll(store)).unmount();
  await signIn(store, 'carl');
  // Turns biometrics off for Carl, so that the press in `enroll` enables it for him as well.
  store.dispatch(updateBiometrics(false));
  await (await enroll(store)).unmount();
  await act(async () => store.dispatch(lock()));
  getPhoneMemory().sensor.outcome = 'cancelled';
  await openScreen('Login', Login, undefined, { store });
  // `count` is the total number of attempts in this test, not the number to add. The wait for the
  // enabled "Log in" button makes sure that one attempt has ended before the next begins.
  const fail = async (count: number) => {
    await userEvent.press(await screen.findByTestId('login-biometrics'));
    await waitFor(async () => expect(await bank.requests('biometrics/initialization/')).toHaveLength(count));
    await waitFor(() => expect(screen.getByTestId('Log in')).toBeEnabled());
  };
  for (const count of [1, 2, 3, 4]) {
    await fail(count);
  }
  // Carl has failed four times by now. If his failures counted for Ada, her first one would be the
  // fifth in a row.
  await act(async () => store.dispatch(switchProfile('member-ada')));
  await fail(5);
  // Neither member has lost the enrollment.
  expect(store.getState().biometrics.enrolledUsers).toEqual(['member-ada', 'member-carl']);
});

test.each(['cancelled', 'locked out'] as const)(
  'no device is registered if the biometric scan was %s',
  async (outcome) => {
    getPhoneMemory().sensor.outcome = outcome;
    // Keeps errors that are logged during the failed scan out of the test output.
    jest.spyOn(console, 'error').mockImplementation();
    const store = await createStoreOf('ada');
    await renderSettings(store);
    await pressSetting();
    // The key pair is created before the scan. Waiting for it proves that the press got that far,
    // as the expectations below would also hold if nothing had happened.
    await waitFor(() => expect(getPhoneMemory().sensor.privateKey).toBeDefined());
    expect(await registrations()).toEqual([]);
    expect(store.getState().biometrics.enrolledUsers).toEqual([]);
  },
);

// In the first case the sensor reports no type, so the text names both Face ID and Touch ID. In
// the second the type is known and only the switch is missing.
test.each([
  [
    'without an enrolled face shows how to enable Face ID',
    { available: false, error: 'BIOMETRY_NOT_ENROLLED' },
    /^Enable Face ID\/Touch ID/,
  ],
  [
    'with a locked sensor shows the setting without a switch',
    { available: false, biometryType: 'FaceID', error: 'BIOMETRY_LOCKOUT' },
    'Unlock with Face ID',
  ],
] as const)('a phone %s', async (_name, state, expected) => {
  getPhoneMemory().sensor.state = state;
  await renderSettings(await createStoreOf('ada'));
  expect(await screen.findByText(expected)).toBeVisible();
  expect(querySwitch()).toBeNull();
});

describe('if only the device verifies biometrics', () => {
  // With both features off, `useHasEnhancedBiometrics` is false and no key is registered at the
  // bank.
  const features = { mobile_biometrics_authentication: false, mobile_biometrics_sudo_mode: false };

  test('Face ID signs in with the stored refresh token', async () => {
    const store = await createStoreOf('ada', features);
    const { unmount } = await renderSettings(store);
    await pressSetting();
    // No device is registered in this mode, so the tests check this flag instead of
    // `enrolledUsers`.
    await waitFor(() => expect(store.getState().session.activatedBiometric).toBe(true));
    await unmount();
    await act(async () => store.dispatch(lock()));
    await openScreen('Login', Login, undefined, { store });
    await userEvent.press(await screen.findByRole('button', { name: 'Login using biometrics' }));
    await waitFor(() => expect(selectToken(store.getState())).not.toBe(''));
    // Takes the latest token request, since earlier ones can belong to the sign-in at the start of
    // the test.
    expect((await bank.requests('tokens/')).at(-1)).toMatchObject({ body: { grant_type: 'refresh_token' } });
    expect(await registrations()).toEqual([]);
  });

  test('biometrics are not offered after the bank has rejected the refresh token', async () => {
    const store = await createStoreOf('ada', features);
    store.dispatch(updateBiometrics());
    const spent = store.getState().session.tokens.refresh.value ?? '';
    store.dispatch(profilesActions.replaceToken({ spent, refresh: { type: 'Bearer', value: '' } }));
    store.dispatch(sessionActions.clearAccessToken());
    await openScreen('Login', Login, undefined, { store });
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
    expect(screen.queryByRole('button', { name: 'Login using biometrics' })).toBeNull();
    // Ada is still the selected member, so the button isn't missing merely because nobody is known
    // on the device.
    expect(store.getState().session.user).toMatchObject({ username: 'ada' });
  });

  test('a scan doesn’t enable biometrics for a member who was selected during the scan', async () => {
    // Carl signs in first so that the device has a profile to switch to. Ada is then the one who
    // starts the scan.
    const store = await createStoreOf('carl', features);
    await signIn(store, 'ada');
    store.dispatch(updateBiometrics(false));
    // The simulated sensor reads `outcome` during the scan, so the getter switches the member at
    // exactly that moment and then reports a successful scan.
    Object.defineProperty(getPhoneMemory().sensor, 'outcome', {
      get() {
        store.dispatch(switchProfile('member-carl'));
        return 'recognised';
      },
    });
    await renderSettings(store);
    await pressSetting();
    await waitFor(() => expect(store.getState().session.user?.id).toBe('member-carl'));
    // Gives the late scan result time to arrive. Without the delay, the flag would still be false
    // even if the result were wrongly applied to Carl.
    await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
    expect(store.getState().session.activatedBiometric).toBe(false);
  });

  test('a cancelled scan shows an error, which disappears when Face ID is enabled', async () => {
    getPhoneMemory().sensor.outcome = 'cancelled';
    const store = await createStoreOf('ada', features);
    await renderSettings(store);
    await pressSetting();
    expect(await screen.findByText('There was an error enabling Face ID')).toBeVisible();
    expect(store.getState().session.activatedBiometric).toBe(false);
    // The same rendered screen is used again, so the error from the first scan is still visible
    // when the second one starts.
    getPhoneMemory().sensor.outcome = 'recognised';
    await pressSetting();
    await waitFor(() => expect(screen.queryByText('There was an error enabling Face ID')).toBeNull());
    expect(store.getState().session.activatedBiometric).toBe(true);
  });
});

test('Face ID replaces the code for re-authentication until four scans in a row have failed', async () => {
  const store = await createStoreOf('ada');
  const { current } = await enroll(store);
  const { sensor } = getPhoneMemory();
  // Resolves to a word in both cases, so that a refusal can be compared like a success instead of
  // throwing.
  const confirm = (options: EstablishSudoOptions = {}) =>
    act(async () =>
      current.sudo.establishSudo({ refreshStatusFirst: false, ...options }).then(
        () => 'confirmed',
        () => 'refused',
      ),
    );
  // Sets the outcome back to "recognised" at the end, so a refusal after this can't come from a
  // cancelled scan.
  const fail = async (times: number) => {
    sensor.outcome = 'cancelled';
    for (let count = 0; count < times; count += 1) {
      expect(await confirm()).toBe('refused');
    }
    sensor.outcome = 'recognised';
  };

  await fail(3);
  // A success ends the row of failures. Without that, the first of the next four failures would
  // already be the fourth.
  expect(await confirm()).toBe('confirmed');
  await fail(4);
  // Matches this exact path only, as the biometric requests below "sudo/" have already been sent.
  // No code has been requested up to here.
  expect(await bank.requests('sudo')).toEqual([]);
  // Ada has no two-factor device, so the bank can't send a code instead.
  expect(await confirm()).toBe('refused');
  expect(screen.getByText('You’ve reached the maximum allowed attempts.')).toBeVisible();
  expect(await bank.requests('sudo')).toHaveLength(1);
  // Three failures, one success and four failures make eight scans. The last confirmation adds
  // none, because it goes straight to the code.
  expect(await bank.requests('sudo/biometrics/initialization/')).toHaveLength(8);
  expect(store.getState().biometrics.enrolledUsers).toEqual([]);
});

test('failed re-authentications of one member don’t count towards the limit of the next member', async () => {
  const store = await createStoreOf('ada');
  await (await enroll(store)).unmount();
  await signIn(store, 'carl');
  store.dispatch(updateBiometrics(false));
  const { current } = await enroll(store);
  getPhoneMemory().sensor.outcome = 'cancelled';
  // Ignores the refusal, as this test is only about the enrollments that remain.
  const fail = () => act(async () => current.sudo.establishSudo({ refreshStatusFirst: false }).catch(() => {}));
  for (let count = 0; count < 4; count += 1) {
    await fail();
  }
  // The settings are still mounted, so the same provider sees the change from Carl to Ada and must
  // not carry over his four failures.
  await act(() => signIn(store, 'ada'));
  await fail();
  // In the test above, the attempt after the fourth failure ended the enrollment. Ada's attempt
  // follows Carl's four, so both names would not remain if the count were shared.
  expect(store.getState().biometrics.enrolledUsers).toEqual(['member-ada', 'member-carl']);
});

test.each<[string, (sudo: Sudo) => Promise<unknown>]>([
  ['a re-authentication', (sudo) => act(async () => sudo.establishSudo({ refreshStatusFirst: false }).catch(() => {}))],
  ['a device registration', async () => [await pressSetting(), await pressSetting()]],
])('%s sends nothing and shows no error if the session ends during the scan', async (_name, begin) => {
  const store = await createStoreOf('ada');
  const { current } = await enroll(store);
  // Replaced only after the enrollment, whose own scan needs a session that lasts. From here on,
  // reading the outcome locks the session in the middle of a scan.
  Object.defineProperty(getPhoneMemory().sensor, 'outcome', {
    get() {
      store.dispatch(lock());
      return 'recognised';
    },
  });
  await begin(current.sudo);
  await waitFor(() => expect(selectToken(store.getState())).toBe(''));
  expect(await bank.requests('sudo/biometrics/verification/')).toEqual([]);
  // The one registration is from `enroll`, so the interrupted scan has added none.
  expect(await registrations()).toHaveLength(1);
  expect(screen.queryByText(/error/)).toBeNull();
});

test('a biometric prompt without a result is cancelled when the member returns to the application', async () => {
  // Removes the calls of earlier tests, so that only listeners added during this test are called
  // below.
  jest.mocked(AppState.addEventListener).mockClear();
  const { current } = await enroll(await createStoreOf('ada'));
  getPhoneMemory().sensor.outcome = 'unanswered';
  await act(async () => {
    // Not awaited, because the prompt never gets an answer and the callback would keep the test
    // waiting.
    current.sudo.handleCallback(jest.fn(), { refreshStatusFirst: false })();
  });
  await waitFor(async () => expect(await bank.requests('sudo/biometrics/initialization/')).toHaveLength(1));
  expect(current.sudo.prompting).toBe(true);
  await act(async () => {
    // All listeners get "background" before any gets "active", as when a member leaves the
    // application and returns. The calls are copied because a listener may add another one during
    // the loop.
    for (const state of ['background', 'active'] as const) {
      for (const [, listener] of [...jest.mocked(AppState.addEventListener).mock.calls]) {
        listener(state);
      }
    }
  });
  await waitFor(() => expect(current.sudo.prompting).toBe(false));
});

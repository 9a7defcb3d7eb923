/*
 * Tests re-authentication from the request of an action to its run or its cancellation.
 * `renderForTom` signs Tom in at a practice bank and renders the navigator inside `SudoProvider`,
 * and `Reader` hands the context value out to the test. A test then starts an action through
 * `handleCallback` or `establishSudo`, operates the prompt as a member would, and checks whether
 * the action ran. `bank.disturb` must come before the request whose answer it changes, but after
 * earlier requests to the same path.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { type ComponentType, useEffect } from 'react';
import { Linking } from 'react-native';
import { getPhoneMemory } from 'testing/phoneMemory';
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp } from 'testing/renderApp';
import { fetchApi } from '@/api/fetchApi';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { endToEndTestActions } from '@/library';
import { NavigationContainer } from '@/navigation/NavigationContainer';
import { RootNavigator } from '@/navigation/RootNavigator';
import { crashReporting } from '@/platform/crashReporting';
import { actions as appLoadingActions } from '@/store/slices/appLoading';
import { actions as introductionActions } from '@/store/slices/introduction';
import { actions as sessionActions, type TokenResponse } from '@/store/slices/session';
import { lock } from '@/store/thunks/session';
import { BiometricSettings } from '../biometrics/settings/BiometricSettings';
import { SudoProvider } from './SudoProvider';

const bank = setupPracticeBank();

// Removes the spies on `Linking` and `crashReporting`, so that a silenced `reportError` doesn't
// hide reports in a later test.
afterEach(() => jest.restoreAllMocks());

/**
 * Waits for the button instead of expecting it at once, because the steps of the prompt appear
 * after requests and transitions.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

type Sudo = ReturnType<typeof useSudoContext>;

function Reader({ onRead }: { onRead(sudo: Sudo): void }) {
  const sudo = useSudoContext();
  // Without a dependency list, the effect runs after each render of `Reader`, so the test gets the
  // latest `prompting` and not the value of the first render.
  useEffect(() => {
    onRead(sudo);
  });
  return null;
}

const Nothing: ComponentType = () => null;

/** Renders the application for Tom. `current.sudo` is the value of `SudoContext`. */
async function renderForTom({ isOlder = false, hasNewTerms = false, Beside = Nothing } = {}) {
  const store = createTestStore();
  store.dispatch(appLoadingActions.appIsReady());
  store.dispatch(introductionActions.skip());
  // With `isOlder`, the feature is off, which brings up the older prompt.
  store.dispatch(endToEndTestActions.setFeatures({ mobile_sudo_two_factor_auth: !isOlder }));
  // The payload already names a device and a code, so this single request signs Tom in without a
  // challenge.
  const payload = { ...passwordGrant('tom'), device_id: 'SMSDevice/1', one_time_password: '314159' };
  const reply = await fetchApi('tokens/', { method: 'POST', payload });
  store.dispatch(sessionActions.receive((await reply.json()) as TokenResponse));
  store.dispatch(sessionActions.patchUser({ has_accepted_latest_terms: !hasNewTerms }));
  // Remains the same object for the whole test, and `Reader` replaces its `sudo`. Read
  // `current.sudo` at the moment of use: a copy taken earlier would keep an outdated `prompting`.
  const current = {} as { sudo: Sudo };
  await renderInApp(
    <NavigationContainer>
      <SudoProvider>
        <RootNavigator />
        <Beside />
        <Reader onRead={(sudo) => Object.assign(current, { sudo })} />
      </SudoProvider>
    </NavigationContainer>,
    store,
  );
  return { store, current };
}

/**
 * Takes an open prompt from the device selection to an accepted code. The older prompt needs
 * "Done" after the digits, and gets the wrong code 111111 first, which shows that a refused code
 * doesn't end the prompt or drop the waiting actions. The other prompt submits the digits without
 * a button.
 */
async function typeCode(isOlder: boolean) {
  await userEvent.press(await screen.findByRole('radio', { name: /Text message/ }));
  await press('Send code');
  if (isOlder) {
    await userEvent.type(await screen.findByTestId('sudo-input'), '111111');
    await press('Done');
    expect(await screen.findByText('Invalid code')).toBeVisible();
    await userEvent.clear(screen.getByTestId('sudo-input'));
    await userEvent.type(screen.getByTestId('sudo-input'), '314159');
    await press('Done');
  } else {
    await userEvent.type(await screen.findByLabelText('6-digit code'), '314159');
  }
}

// `cross` is the label of the button that leaves the prompt, which differs between the two
// versions.
describe.each([
  { prompt: 'the re-authentication prompt', isOlder: false, cross: 'Cancel' },
  { prompt: 'the older re-authentication prompt', isOlder: true, cross: 'Close' },
])('$prompt', ({ isOlder, cross }) => {
  test('after a correct code, each action that waits for the re-authentication runs once', async () => {
    const { current } = await renderForTom({ isOlder });
    const actions = [jest.fn<void, [string]>(), jest.fn<void, [string]>()];
    // Both actions start before the prompt is answered, so they have to share it: `typeCode`
    // answers one prompt, and afterwards both must have run.
    await act(async () => {
      for (const action of actions) {
        current.sudo.handleCallback(action)('a wire');
      }
    });
    expect(current.sudo.prompting).toBe(true);
    await typeCode(isOlder);
    await waitFor(() => expect(current.sudo.prompting).toBe(false));
    // `[['a wire']]` is the call list of one mock: a single call with a single argument. The
    // wrapper thus has to pass on the arguments it was given.
    expect(actions.map(({ mock }) => mock.calls)).toEqual([[['a wire']], [['a wire']]]);
    // The server still considers Tom re-authenticated, so no second prompt opens.
    await act(async () => current.sudo.establishSudo());
  });

  // `leave` receives the function that signs out. The first row ignores it and presses the button.
  test.each([
    ['the close button', () => press(cross)],
    ['a sign-out', (lockApp: () => void) => act(async () => lockApp())],
  ])('%s cancels all actions that wait for the re-authentication', async (_name, leave) => {
    const { store, current } = await renderForTom({ isOlder });
    const action = jest.fn();
    const onRefused = jest.fn();
    await act(async () => {
      current.sudo.handleCallback(action)();
      // This call goes straight to the confirmation, whereas the wrapped action asks for the
      // status first. Both must end up waiting for the same prompt, and both must be released when
      // it is left.
      current.sudo.establishSudo({ refreshStatusFirst: false }).catch(onRefused);
    });
    // The prompt has to be open before it is left. Otherwise, the sign-out would end the status
    // check or the device request instead.
    await screen.findByRole('radio', { name: /Text message/ });
    await leave(() => store.dispatch(lock()));
    await waitFor(() => expect(current.sudo.prompting).toBe(false));
    // A direct caller learns of the cancellation through a rejection, exactly once. A wrapped
    // action just doesn't run.
    expect(onRefused).toHaveBeenCalledTimes(1);
    expect(action).not.toHaveBeenCalled();
  });
});

test('the older re-authentication prompt shows an error if "Send code" or "Resend" fails', async () => {
  const { current } = await renderForTom({ isOlder: true });
  await act(async () => {
    current.sudo.handleCallback(jest.fn())();
  });
  await userEvent.press(await screen.findByRole('radio', { name: /Text message/ }));
  // Affects one request: the first "Send code" is refused, and the second gets the bank's normal
  // answer.
  await bank.disturb({
    path: 'sudo',
    answer: { status: 429, body: { id: 'throttled', message: 'Too Many Requests' } },
  });
  await press('Send code');
  expect(await screen.findByText(/^We're having trouble/)).toBeVisible();
  // The id `throttled` doesn't mean that a code was sent, and the body holds no challenge.
  // `useRequestOTP` therefore sets the error and doesn't call `onSent`, which would lead to the
  // code input.
  expect(screen.queryByTestId('sudo-input')).toBeNull();
  await press('Send code');
  await screen.findByTestId('sudo-input');
  // The text of this 403 reaches the member as it stands, unlike that of the 429 above, which is
  // replaced by a general sentence.
  await bank.disturb({ path: 'sudo', answer: { status: 403, body: { message: 'Please wait a minute.' } } });
  await press('Resend');
  expect(await screen.findByText('Please wait a minute.')).toBeVisible();
});

test('the older re-authentication prompt asks for the code if the server responds that it has sent one', async () => {
  const { current } = await renderForTom({ isOlder: true });
  await act(async () => {
    current.sudo.handleCallback(jest.fn())();
  });
  await userEvent.press(await screen.findByRole('radio', { name: /Text message/ }));
  // Despite the status 401, this id means that a code is on its way. The message isn't an error
  // then, but becomes the instruction above the code input.
  const body = { id: 'two_factor_authentication_code_requested', message: 'A code was sent to (•••) •••-0142.' };
  await bank.disturb({ path: 'sudo', answer: { status: 401, body } });
  await press('Send code');
  expect(await screen.findByTestId('sudo-input')).toBeVisible();
  expect(screen.getByTestId('sudo-prompt')).toHaveTextContent(body.message);
});

test('the action that required re-authentication runs after a correct code, even if the response is lost', async () => {
  const { current } = await renderForTom();
  const action = jest.fn();
  await act(async () => {
    current.sudo.handleCallback(action)();
  });
  await userEvent.press(await screen.findByRole('radio', { name: /Text message/ }));
  await press('Send code');
  const code = await screen.findByLabelText('6-digit code');
  // Placed after the code has been requested, because that request is a POST to the same path. The
  // connection now breaks during the submission, so its outcome is unknown. The status check that
  // follows succeeds because the bank has accepted the code, and that counts as a success.
  await bank.disturb({ path: 'sudo', method: 'POST', connection: 'cut' });
  await userEvent.type(code, '314159');
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
});

test('new terms of service can be accepted even if the server requires re-authentication', async () => {
  await renderForTom({ hasNewTerms: true });
  // Answers the first attempt to accept the terms. The prompt opens as a result, and the
  // acceptance is sent again after the code.
  await bank.disturb({ path: 'terms/', answer: { status: 401, body: { id: 'sudo_authentication_failed' } } });
  await userEvent.press(await screen.findByRole('checkbox'));
  await userEvent.press(screen.getByTestId('terms-of-service-agree-button'));
  await typeCode(false);
  await waitFor(() => expect(screen.queryByTestId('terms-of-service-agree-button')).toBeNull());
  // One refused request and its repetition: 1 + 1 = 2.
  expect(await bank.requests('terms/')).toHaveLength(2);
});

test('a cancelled re-authentication shows no error while enabling biometrics', async () => {
  // Set before rendering, so that the biometric settings find a Face ID sensor.
  getPhoneMemory().sensor.state = { available: true, biometryType: 'FaceID' };
  await renderForTom({ Beside: BiometricSettings });
  await press(/^Unlock with Face ID/);
  await press('Cancel');
  // Waits for the prompt to disappear first, so that the pause below starts after the
  // cancellation.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Send code' })).toBeNull());
  // An error toast would have appeared by now.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(screen.queryByText(/error/)).toBeNull();
});

// The rows fail at different steps. The GET is the status check, where a 404 would mean "inactive"
// but a 500 is passed on. The POST asks for the devices, which arrive in an error response, so
// even a 200 with an empty body has to end in a rejection.
test.each([
  ['its status can’t be fetched', { method: 'GET', answer: { status: 500 } }],
  ['the devices can’t be fetched', { method: 'POST', answer: { status: 500 } }],
  ['the server doesn’t return a challenge', { method: 'POST', answer: { status: 200, body: {} } }],
])('re-authentication fails without a prompt if %s', async (_name, disturbance) => {
  const { current } = await renderForTom();
  await bank.disturb({ path: 'sudo', ...disturbance });
  // The arrow returns the promise of the matcher, so `act` waits until the rejection has been
  // checked.
  await act(async () => expect(current.sudo.establishSudo()).rejects.toThrow());
  expect(screen.queryByText('Send code')).toBeNull();
});

test('without a connection, re-authentication shows an error and the action doesn’t run', async () => {
  const { current } = await renderForTom();
  await bank.disturb({ path: 'sudo', method: 'GET', connection: 'refused' });
  const action = jest.fn();
  await act(async () => current.sudo.handleCallback(action)());
  expect(await screen.findByText(/^A connection error has occurred/)).toBeVisible();
  expect(action).not.toHaveBeenCalled();
});

test('a sign-out ends a re-authentication whose response is still pending', async () => {
  const { store, current } = await renderForTom();
  // Holds back the status response, so that the sign-out comes before any prompt exists.
  await bank.disturb({ path: 'sudo', method: 'GET', isHeld: true });
  await act(async () => {
    current.sudo.handleCallback(jest.fn())();
  });
  // The request must have reached the bank before the sign-out, or there would be no pending
  // response to end.
  await waitFor(async () => expect(await bank.requests('sudo')).toHaveLength(1));
  await act(async () => store.dispatch(lock()));
  // The held response isn't released in this test. The wait ends because `rejectOnSignOut` notices
  // the changed session.
  expect(current.sudo.prompting).toBe(false);
});

test('a deep link closes the re-authentication prompt and cancels the pending action', async () => {
  // The spy records the listener that the application registers, so it has to be in place before
  // rendering.
  const addListener = jest.spyOn(Linking, 'addEventListener');
  const { current } = await renderForTom({ isOlder: true });
  const action = jest.fn();
  await act(async () => {
    current.sudo.handleCallback(action)();
  });
  await userEvent.press(await screen.findByRole('radio', { name: /Text message/ }));
  await press('Send code');
  await screen.findByTestId('sudo-input');
  // The second argument of `addEventListener` is the listener. Calling it delivers the link as the
  // platform would.
  await act(async () => addListener.mock.lastCall?.[1]({ url: 'org.mapleriver.quelm://card/7' }));
  expect(await screen.findByText('Card not found')).toBeVisible();
  await waitFor(() => expect(current.sudo.prompting).toBe(false));
  expect(action).not.toHaveBeenCalled();
});

test('an exception in the action that follows a re-authentication is reported', async () => {
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const { current } = await renderForTom();
  // A 204 to the status check means that the re-authentication is still active. The action runs
  // without a prompt, and its exception is the only thing that can go wrong.
  await bank.disturb({ path: 'sudo', answer: { status: 204 } });
  const fault = new Error('The screen is gone.');
  const fail = () => {
    throw fault;
  };
  await act(async () => current.sudo.handleCallback(fail)());
  await waitFor(() => expect(report).toHaveBeenCalledWith(fault, expect.anything()));
  expect(current.sudo.prompting).toBe(false);
});

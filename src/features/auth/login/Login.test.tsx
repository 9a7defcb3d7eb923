/*
 * Drives the sign-in screen against a practice bank that records requests and can hold or fail its
 * answers. Many tests first build a store: `signIn` or `receiveSession` selects a member, and
 * `lock` or `clearAccessToken` ends the session while the member stays known. Tests of races
 * follow one order: `disturb` with `isHeld`, press "Log in", change the profile or the input, then
 * `goOn`. The results are read from the rendered screen, the store, the recorded requests and the
 * analytics events.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import { stayInBackground } from 'testing/stayInBackground';
import { waitOneSecond } from 'testing/waitOneSecond';
import { endToEndTestActions } from '@/library';
import { analyticsMemory } from '@/platform/analytics';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { actions as appLoadingActions } from '@/store/slices/appLoading';
import { selectToken, actions as sessionActions } from '@/store/slices/session';
import { lock, receiveSession, switchProfile, updateBiometrics } from '@/store/thunks/session';
import { PRACTICE_PASSWORD } from '../../../../practice-bank/areas/members/records';
import { Login } from './Login';

const bank = setupPracticeBank();

// Undoes the `Linking.openURL` spy even when its test fails. The getters that some tests define on
// the sensor aren't spies, so those tests call `resetPhoneMemory` themselves.
afterEach(() => jest.restoreAllMocks());

/**
 * Both addresses have a host, so the links for recovery and enrolment are shown with this
 * institution.
 */
const institution = {
  forgot_password_url: 'https://mapleriver.example/forgot-password',
  register_url: 'https://mapleriver.example/enroll',
};

/**
 * `getByRole` throws unless exactly one button has this name, so a press also checks that the
 * button exists.
 */
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

/** Returns a store in which Ada has signed in and out again. */
async function createStoreOfAda() {
  const store = createTestStore();
  await signIn(store, 'ada');
  // Without biometrics, an empty password doesn't pass the validation, so the tests that use this
  // store have to type one.
  store.dispatch(updateBiometrics(false));
  store.dispatch(lock());
  return store;
}

test('the sign-in requires both fields, and sends the username without surrounding spaces', async () => {
  const { store } = await openScreen('Login', Login);
  await press('Log in');
  // One message for each empty field. The failed validation also keeps this press from sending a
  // request.
  expect(screen.getAllByText('Must be filled in')).toHaveLength(2);
  await userEvent.type(screen.getByLabelText('Username'), ' ada ');
  await userEvent.type(screen.getByLabelText('Password'), PRACTICE_PASSWORD);
  // The errors are computed from the current values on each render, so typing removes them before
  // the next press.
  expect(screen.queryByText('Must be filled in')).toBeNull();
  await press('Log in');
  await waitFor(() => expect(store.getState().session.user).toMatchObject({ username: 'ada' }));
  // `toMatchObject` compares the length of arrays too, so this also proves that only one token
  // request was sent.
  expect(await bank.requests('tokens/')).toMatchObject([{ body: { username: 'ada', device_id: 'skip_challenge' } }]);
});

test('"Clear username" removes the returning member and shows an empty form', async () => {
  const store = await createStoreOfAda();
  await openScreen('Login', Login, undefined, { store, institution });
  // Seven asterisks follow a username of three letters, so the mask doesn't stand for hidden
  // letters one by one.
  expect(screen.getByLabelText('Username')).toHaveDisplayValue('ada*******');
  expect(screen.getByRole('button', { name: 'Forgot password?' })).toBeVisible();
  expect(screen.queryByText('Need to enroll?')).toBeNull();
  await press('Clear username');
  expect(screen.getByLabelText('Username')).toHaveDisplayValue('');
  expect(screen.getByText('Need to enroll?')).toBeVisible();
  // The greeting depends on the saved profiles, not on the selected member, so it outlasts the
  // cleared username.
  expect(screen.getByText('Welcome back!')).toBeVisible();
});

test('a switch to another saved profile fills in its username and clears the password', async () => {
  const store = await createStoreOfAda();
  // The second sign-in makes Carl the selected member, while Ada's profile stays saved and can be
  // switched to.
  await signIn(store, 'carl');
  store.dispatch(updateBiometrics(false));
  store.dispatch(lock());
  store.dispatch(endToEndTestActions.setFeatures({ mobile_login_switcher: true }));
  store.dispatch(appLoadingActions.appIsReady());
  await renderNavigator(store);
  await userEvent.type(screen.getByLabelText('Password'), 'for Carl');
  await press('Switch profile');
  await userEvent.press(await screen.findByRole('menuitem', { name: 'Ada Lindqvist' }));
  await waitFor(() => expect(screen.getByLabelText('Username')).toHaveDisplayValue('ada*******'));
  // Two paths clear the password here: the drawer's `onSelect` resets the form, and so does the
  // effect in `useLoginForm` when the known username changes.
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('');
});

test('the typed password is cleared when a deep link selects another profile', async () => {
  const store = await createStoreOfAda();
  await signIn(store, 'carl');
  store.dispatch(updateBiometrics(false));
  store.dispatch(lock());
  await openScreen('Login', Login, undefined, { store });
  await userEvent.type(screen.getByLabelText('Password'), 'for Carl');
  // The direct dispatch bypasses the drawer and its `onSelect`, so only the effect on the known
  // username can clear the password. The awaited `act` lets that effect run before the checks.
  await act(async () => store.dispatch(switchProfile('member-ada')));
  expect(screen.getByLabelText('Username')).toHaveDisplayValue('ada*******');
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('');
});

/** Opens the sign-in screen for Tom, on a device that also has Ada's profile. */
async function openForTom() {
  const store = await createStoreOfAda();
  const user = { id: 'member-tom', username: 'tom' };
  // The refresh token decides the path after a two-factor challenge: with it, the container
  // refreshes the session instead of opening the screen for the code.
  store.dispatch(receiveSession({ token_type: 'Bearer', access_token: 'T', secret: 'S', refresh_token: 'R', user }));
  store.dispatch(lock());
  await openScreen('Login', Login, undefined, { store });
  await userEvent.type(screen.getByLabelText('Password'), PRACTICE_PASSWORD);
  return store;
}

test('the response to a sign-in is ignored after a switch to another profile', async () => {
  const store = await openForTom();
  await bank.disturb({ path: 'tokens/', isHeld: true });
  // Drops earlier events, so that the wait below can't be satisfied by one of them.
  analyticsMemory.events = [];
  await press('Log in');
  await act(async () => store.dispatch(switchProfile('member-ada')));
  await bank.goOn();
  // `tap_log_in` is logged after `authenticate` has returned. Without this wait, the checks for a
  // missing error and token could pass before the response was handled.
  await waitFor(() => expect(analyticsMemory.events).toContainEqual({ name: 'tap_log_in', parameters: {} }));
  // Shows that the password went out for Tom, before the switch, so there really was a response to
  // ignore.
  expect((await bank.requests('tokens/')).at(-1)).toMatchObject({ body: { username: 'tom' } });
  expect(screen.queryByTestId('login-error')).toBeNull();
  expect(selectToken(store.getState())).toBe('');
});

test('a change of the username cancels the running sign-in', async () => {
  const { store } = await openScreen('Login', Login);
  await userEvent.type(screen.getByLabelText('Username'), 'ada');
  await userEvent.type(screen.getByLabelText('Password'), PRACTICE_PASSWORD);
  await bank.disturb({ path: 'tokens/', isHeld: true });
  await press('Log in');
  expect(screen.getByRole('button', { name: 'Log in' })).toBeDisabled();
  // Clearing the field changes the value from "ada" to an empty one, and `changeField` gives up
  // the running sign-in on a changed value.
  await userEvent.clear(screen.getByLabelText('Username'));
  await userEvent.type(screen.getByLabelText('Username'), 'carl');
  await bank.goOn();
  // Nothing observable marks an ignored response, so the test gives it a second to do harm before
  // it checks the token.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(selectToken(store.getState())).toBe('');
  // The second attempt also shows that the cancelled one doesn't leave the form in its loading
  // state, in which `onSubmit` returns early.
  await press('Log in');
  await waitFor(() => expect(store.getState().session.user).toMatchObject({ username: 'carl' }));
});

test('a failed token refresh shows no error after a switch to another profile', async () => {
  const store = await openForTom();
  // The disturbances apply to two requests in turn: the password request is answered without a
  // hold, and the refresh that follows it is held.
  await bank.disturb({ path: 'tokens/' });
  await bank.disturb({ path: 'tokens/', isHeld: true });
  analyticsMemory.events = [];
  await press('Log in');
  // This event is logged just before the refresh is sent, so the profile is switched after the
  // password step and during the refresh.
  await waitFor(() => expect(analyticsMemory.events).toContainEqual({ name: 'login_v2_doRefresh', parameters: {} }));
  await act(async () => store.dispatch(switchProfile('member-ada')));
  // A failed refresh normally clears the password and sets an error. Typing before the release
  // shows that Ada's input survives the failure of Tom's refresh.
  await userEvent.type(screen.getByLabelText('Password'), 'for Ada');
  await bank.goOn();
  await act(() => new Promise((resolve) => setTimeout(resolve, 1500)));
  expect(screen.queryByTestId('login-error')).toBeNull();
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('for Ada');
});

test('a biometric scan doesn’t sign in to a profile that was selected during the scan', async () => {
  const store = await createStoreOfAda();
  await signIn(store, 'carl');
  store.dispatch(updateBiometrics());
  store.dispatch(lock());
  store.dispatch(endToEndTestActions.setFeatures({ mobile_biometrics_authentication: false }));
  const { sensor } = getPhoneMemory();
  sensor.state = { available: true, biometryType: 'FaceID' };
  // Reading the outcome of the scan switches the profile, which puts the switch between the start
  // of the scan and the callback in `unlock`. That callback compares the selected user's id with
  // Carl's, finds Ada's and skips the refresh.
  Object.defineProperty(sensor, 'outcome', {
    get() {
      store.dispatch(switchProfile('member-ada'));
      return 'recognised';
    },
  });
  await openScreen('Login', Login, undefined, { store });
  await userEvent.press(await screen.findByTestId('login-biometrics'));
  await waitFor(() => expect(screen.getByLabelText('Username')).toHaveDisplayValue('ada*******'));
  resetPhoneMemory();
  // The password sign-ins of the preparation are recorded as well, so the check looks for the
  // refresh grant instead of an empty list.
  expect((await bank.requests('tokens/')).map(({ body }) => body)).not.toContainEqual(
    expect.objectContaining({ grant_type: 'refresh_token' }),
  );
});

test('the biometric prompt opens only while the sign-in screen is focused', async () => {
  const store = createTestStore();
  await signIn(store, 'ada');
  store.dispatch(updateBiometrics());
  store.dispatch(lock());
  store.dispatch(endToEndTestActions.setFeatures({ mobile_biometrics_authentication: false }));
  const { sensor } = getPhoneMemory();
  sensor.state = { available: true, biometryType: 'FaceID' };
  // Counts the scans: each read of `outcome` calls this function.
  const scans = jest.fn(() => 'recognised');
  Object.defineProperty(sensor, 'outcome', { get: scans });
  await openScreen('Login', Login, undefined, { store, screens: { UnauthenticatedLegal: () => null } });
  // The icon appears once biometrics can be used, so a missing scan further down can't be
  // explained by a sensor that isn't ready yet.
  await screen.findByTestId('login-biometrics');
  await act(() => navigation.navigate('UnauthenticatedLegal'));
  await stayInBackground(5);
  await waitOneSecond();
  expect(scans).not.toHaveBeenCalled();
  // The return gives the focus back to the sign-in screen, and the scan that was held off until
  // now starts.
  await act(() => navigation.goBack());
  await waitFor(() => expect(scans).toHaveBeenCalled());
  resetPhoneMemory();
});

test('"Switch profile" is disabled during a sign-in', async () => {
  const store = await createStoreOfAda();
  await signIn(store, 'carl');
  store.dispatch(updateBiometrics(false));
  store.dispatch(lock());
  store.dispatch(endToEndTestActions.setFeatures({ mobile_login_switcher: true }));
  await openScreen('Login', Login, undefined, { store });
  await userEvent.type(screen.getByLabelText('Password'), PRACTICE_PASSWORD);
  // The held response keeps `loading` true for as long as the test needs to look at the button.
  await bank.disturb({ path: 'tokens/', isHeld: true });
  await press('Log in');
  expect(screen.getByRole('button', { name: 'Switch profile' })).toBeDisabled();
  await bank.goOn();
  // Lets the sign-in finish, so that no request is left running when the test ends.
  await waitFor(() => expect(selectToken(store.getState())).not.toBe(''));
});

test('a member without a refresh token needs a two-factor code for every sign-in', async () => {
  const store = createTestStore();
  const user = { id: 'member-tom', username: 'tom' };
  // There is no refresh token in this session, so although the username is known, the challenge
  // leads to `Login2FAScreen`.
  store.dispatch(receiveSession({ token_type: 'Bearer', access_token: 'T', secret: 'S', user }));
  store.dispatch(sessionActions.clearAccessToken());
  const { opened } = await openScreen('Login', Login, undefined, { store });
  await userEvent.type(screen.getByLabelText('Password'), PRACTICE_PASSWORD);
  await press('Log in');
  await waitFor(() => expect(opened).toMatchObject([{ name: 'Login2FAScreen', params: { username: 'tom' } }]));
});

test('at institutions without usernames, members sign in with their e-mail address', async () => {
  Object.assign(buildConfiguration, { AUTHENTICATION_USERNAME: 'false' });
  await openScreen('Login', Login, undefined, { institution });
  // The configuration object is shared, so it is put back before the first expectation, whose
  // failure would otherwise leave it changed for the next tests.
  Object.assign(buildConfiguration, { AUTHENTICATION_USERNAME: undefined });
  expect(screen.getByLabelText('Email')).toBeVisible();
  expect(screen.getByText('Forgot password?')).toBeVisible();
});

// The last column lists the screens that should open. In the first row both flags are on, and the
// native form wins. An empty list means that the address goes to `Linking.openURL` instead.
test.each([
  ['the native form', { mobile_enrollment: true, mobile_webview_enrollment: true }, [{ name: 'Enroll' }]],
  [
    'a web view',
    { mobile_webview_enrollment: true },
    [{ name: 'EnrollWebview', params: { url: institution.register_url } }],
  ],
  ['the browser', { mobile_webview_enrollment: 'yes' }, []],
])('depending on the feature flags, "Need to enroll?" opens %s', async (_name, features, expected) => {
  const store = createTestStore();
  store.dispatch(endToEndTestActions.setFeatures(features));
  const openURL = jest.spyOn(Linking, 'openURL').mockImplementation(async () => {});
  const { opened } = await openScreen('Login', Login, undefined, { store, institution });
  await press('Need to enroll?');
  expect(opened).toMatchObject(expected);
  expect(openURL.mock.calls).toEqual(expected.length === 0 ? [[institution.register_url]] : []);
});

test('"Forgot username or password?" works on a second press if the institution couldn’t be loaded at first', async () => {
  // The first two requests for the institution fail and later ones get through, so the first press
  // ends in a toast and the second opens the drawer. The link is shown in the meantime, because a
  // missing institution doesn't hide it.
  await bank.disturb({ path: 'institution', answer: { status: 500 }, times: 2 });
  await openScreen('Login', Login);
  await press('Forgot username or password?');
  expect(await screen.findByText('Failed to open link')).toBeOnTheScreen();
  await press('Forgot username or password?');
  expect(await screen.findByText('Request password reset?')).toBeOnTheScreen();
});

test('the links for forgotten passwords and enrolment are hidden if the institution has no pages for them', async () => {
  await openScreen('Login', Login, undefined, { institution: { name: 'Maple River' } });
  // Proves that the screen has rendered; otherwise the two checks for absent links would also pass
  // on an empty screen.
  expect(screen.getByRole('button', { name: 'Log in' })).toBeVisible();
  expect(screen.queryByText(/^Forgot/)).toBeNull();
  expect(screen.queryByText('Need to enroll?')).toBeNull();
});

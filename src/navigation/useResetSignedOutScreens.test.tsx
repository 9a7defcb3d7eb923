/*
 * Checks that text typed before signing in doesn't outlive a period of inactivity or a stay in the
 * background. The first test runs once for each screen that needs no authentication, and searches
 * the rendered fields, the navigation state and the store for one known text. The second compares
 * the values of four fields just before and just after a limit of about a minute.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp } from 'testing/renderApp';
import { stayInBackground } from 'testing/stayInBackground';
import { SESSION_TIMEOUT_SECONDS } from '@/hooks/session/inactivity';
import { actions as appLoadingActions } from '@/store/slices/appLoading';
import { RootNavigator } from './RootNavigator';
import { AlwaysAccessibleRoutes, Routes } from './routes';

setupPracticeBank();

const TYPED = '314159';
/**
 * Screens without an entry are opened without parameters. The typed text is part of each entry, so
 * that the search also notices parameters that survive.
 */
const PARAMETERS: Record<string, object> = {
  Login2FAScreen: { username: TYPED, password: TYPED, devices: [{ id: 'SMSDevice/1', name: 'Text message' }] },
  EnrollWebview: { url: `https://mapleriver.example/enroll?${TYPED}` },
  Webview: { uriParams: { uri: `https://mapleriver.example/?${TYPED}` } },
};

/** Returns all places where typed text can remain: the fields, the screen parameters and the store. */
const readEverything = (store: ReturnType<typeof createTestStore>) =>
  JSON.stringify([screen.toJSON(), navigation.getRootState(), store.getState()]);

/**
 * Derived from the route lists, so a new signed-out screen is tested without a change here.
 */
const signedOut = [...Routes, ...AlwaysAccessibleRoutes].filter(({ requireAuthentication }) => !requireAuthentication);

/** Renders the application without a signed-in member. */
async function openApp() {
  const store = createTestStore();
  store.dispatch(appLoadingActions.appIsReady());
  await renderInApp(
    <NavigationContainer ref={navigation}>
      <RootNavigator />
    </NavigationContainer>,
    store,
  );
  return { store, username: await screen.findByLabelText('Username') };
}

async function open(name: string) {
  await act(async () => navigation.dispatch(CommonActions.navigate(name, PARAMETERS[name])));
  // Confirms that the screen was reached; otherwise the test could pass without having left the
  // sign-in screen.
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(name));
}

test.each(signedOut.map(({ name }) => name))(
  'text typed on the screen %s is deleted after the inactivity timeout',
  async (name) => {
    const { store, username } = await openApp();
    await userEvent.type(username, TYPED);
    await open(name);
    // Finds the editable fields by their handler rather than by label, so it works for any screen,
    // including one without fields.
    for (const { props } of screen.container.queryAll(
      ({ props }) => 'onChangeText' in props && props.editable !== false,
    )) {
      await act(async () => props.onChangeText(TYPED));
    }
    const pass = async (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

    // Starts only now, so that typing and navigation run in real time. `performance` stays real:
    // advancing the timers doesn't move `performance.now()`.
    jest.useFakeTimers({ doNotFake: ['performance'] });
    // Counts as activity under the fake timers, since a timer started during typing would still be
    // a real one. The sign-in screen may be covered by the opened one, hence the hidden elements.
    await fireEvent(screen.getByTestId('login-screen', { includeHiddenElements: true }), 'touchStart', {
      nativeEvent: { pageY: 0 },
    });
    await pass(SESSION_TIMEOUT_SECONDS - 1);
    // Proves that the search can find the text and that the reset doesn't come too early. Without
    // this, the last expectation would mean little.
    expect(readEverything(store)).toContain(TYPED);
    await pass(1);
    jest.useRealTimers();
    // Looks the field up again, because the earlier element may no longer be on the screen after
    // the reset.
    expect(await screen.findByLabelText('Username')).toHaveDisplayValue('');
    expect(readEverything(store)).not.toContain(TYPED);
  },
);

// The expected values are in the order username, password, tax number, new password. The username
// survives both cases, and the number is expected with the hyphens that its field adds.
test.each([
  ['59 seconds in the background keep', 59, ['ada', 'secret', '123-45-6789', 'secret']],
  ['61 seconds in the background delete', 61, ['ada', '', '', '']],
])('%s passwords and Social Security numbers', async (_name, seconds, expected) => {
  const { username } = await openApp();
  await userEvent.type(username, 'ada');
  const password = screen.getByLabelText('Password');
  await userEvent.type(password, 'secret');
  await open('Enroll');
  const tin = screen.getByLabelText('Social Security or Tax Id Number');
  await userEvent.type(tin, '123456789');
  const newPassword = screen.getByLabelText('Create a Password');
  await userEvent.type(newPassword, 'secret');

  await stayInBackground(seconds);
  expect([username, password, tin, newPassword].map(({ props }) => props.value)).toEqual(expected);
});

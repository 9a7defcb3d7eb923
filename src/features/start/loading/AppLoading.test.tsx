/*
 * Starts the application against the practice bank and checks that the loading screen gives way to
 * the next one, whatever happens to the requests. The cases cover a held request, refused
 * connections, an exception inside the application, an empty answer and a deprecated build.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderNavigator } from 'testing/renderNavigator';
import { crashReporting } from '@/platform/crashReporting';
import { device } from '@/platform/device';

const bank = setupPracticeBank();

const OFFLINE = "It looks like you're offline. Please check your internet connection and try again.";

// Without this, the throwing build number would remain in place for the tests that follow.
afterEach(() => jest.restoreAllMocks());

test('the sign-in screen replaces the loading screen after the last request has ended', async () => {
  // Holding back the translations keeps the loading screen up until goOn is called.
  await bank.disturb({ path: 'translations/app/default', isHeld: true });
  await renderNavigator();
  expect(screen.getByText('Powered by Velto')).toBeOnTheScreen();
  await bank.goOn();
  expect(await screen.findByTestId('login-screen')).toBeVisible();
  expect(screen.queryByText('Powered by Velto')).toBeNull();
});

test('the application starts without an error message if the server rejects all connections', async () => {
  // The paths of the requests for the institution, the version check and the translations.
  for (const path of ['institution', `app_version/${device.buildNumber}/`, 'translations/app/default']) {
    await bank.disturb({ path, connection: 'refused' });
  }
  const { store } = await renderNavigator();
  await waitFor(() => expect(screen.queryByText('Powered by Velto')).toBeNull());
  expect(store.getState()).toMatchObject({ appLoading: { isReady: true }, toasts: {} });
});

test('an unexpected error while loading shows the sign-in screen with an offline message', async () => {
  const fail = () => {
    throw new Error('unexpected');
  };
  // Replaces the getter, so that merely reading the build number throws. This is an error in the
  // application's own code and not a failed request.
  jest.spyOn(device, 'buildNumber', 'get').mockImplementation(fail);
  // The error reporter throws too, so the start must not depend on a working report.
  jest.spyOn(crashReporting, 'reportError').mockImplementation(fail);
  await renderNavigator();
  expect(await screen.findByText(OFFLINE)).toBeVisible();
  expect(screen.queryByText('Powered by Velto')).toBeNull();
});

test('the application starts even if the response to the version check is empty', async () => {
  // The body lacks the app_version object that holds the status in a normal answer.
  await bank.disturb({ path: `app_version/${device.buildNumber}/`, answer: { status: 200, body: {} } });
  await renderNavigator();
  expect(await screen.findByTestId('login-screen')).toBeVisible();
});

test('a deprecated build asks the member to update once the application is ready', async () => {
  const answer = { status: 200, body: { app_version: { status: 'deprecated' } } };
  await bank.disturb({ path: `app_version/${device.buildNumber}/`, answer });
  await renderNavigator();
  expect(
    await screen.findByText(/going to be retired soon. Please update your app through the App Store\./),
  ).toBeVisible();
  expect(screen.queryByText('Powered by Velto')).toBeNull();
});

/*
 * Tests that the update screen takes over the navigator when the server reports `force_upgrade`,
 * and gives way when the status changes. The status arrives once through the version request at
 * the start and once through a dispatched action, so both routes into the store are covered.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import { device } from '@/platform/device';
import { receiveAppVersion, resetStore } from '@/store/older/actionCreators';

const bank = setupPracticeBank();

afterEach(() => jest.restoreAllMocks());

test('an unsupported build shows only the link to the store, even after a sign-in', async () => {
  // The first attempt to open the store fails and later ones succeed, which lets one test cover
  // the error and its removal.
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('refused')).mockResolvedValue();
  const answer = { status: 200, body: { app_version: { status: 'force_upgrade' } } };
  // The path contains this device's build number, so the answer applies to the installed build.
  await bank.disturb({ path: `app_version/${device.buildNumber}/`, answer });
  const store = createTestStore();
  await renderNavigator(store);
  expect(await screen.findByText('Update available')).toBeVisible();
  // A sign-in would normally bring up the tab bar, so the missing Home button shows that the
  // update screen has priority.
  await act(() => signIn(store));
  expect(screen.queryByRole('button', { name: 'Home' })).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Update now' }));
  expect(await screen.findByText('Failed to access external application.')).toBeVisible();
  await fireEvent.press(screen.getByRole('button', { name: 'Update now' }));
  expect(openURL.mock.lastCall).toEqual(['https://apps.apple.com/us/app/id1000000001']);
  // The successful second attempt must take back the toast of the first.
  await waitFor(() => expect(screen.queryByText('Failed to access external application.')).toBeNull());
});

test('the update screen replaces any open screen, and closes when the build is supported again', async () => {
  const { store } = await renderNavigator();
  await userEvent.press(await screen.findByRole('button', { name: 'Forgot username or password?' }));
  expect(await screen.findByText('Request password reset?')).toBeOnTheScreen();
  const receiveStatus = (status: string) =>
    act(async () => store.dispatch(receiveAppVersion({ app_version: { status } })));
  await receiveStatus('force_upgrade');
  // Resetting the store must not lift the block, so the update screen is expected to remain.
  await act(async () => store.dispatch(resetStore(false)));
  expect(screen.getByText('Update available')).toBeVisible();
  await receiveStatus('current');
  // The login screen appears, not the password reset that was open before, because the earlier
  // screen isn't restored.
  expect(screen.getByTestId('login-screen')).toBeVisible();
});

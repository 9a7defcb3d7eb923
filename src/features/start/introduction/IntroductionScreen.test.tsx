/*
 * Signs members in on known and new devices, and checks when the introduction appears before the
 * updated disclosures.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import { resetStore } from '@/store/older/actionCreators';

setupPracticeBank();

test('the introduction is shown before the terms, once per device until the store is reset', async () => {
  const store = createTestStore();
  await renderNavigator(store);
  await screen.findByTestId('login-screen');
  await act(() => signIn(store, 'nora'));
  expect(await screen.findByText('Review updated disclosures')).toBeVisible();

  // Starts over with a full reset, after which a sign-in on a new device brings up the
  // introduction.
  await act(async () => store.dispatch(resetStore(true)));
  await act(() => signIn(store, 'nora', { isNewDevice: true }));
  await fireEvent.press(await screen.findByTestId('Skip'));
  expect(await screen.findByText('Review updated disclosures')).toBeVisible();

  // This reset keeps the record that the introduction was skipped, so even another member on a new
  // device does not see it.
  await act(async () => store.dispatch(resetStore(false)));
  await act(() => signIn(store, 'ada', { isNewDevice: true }));
  expect(await screen.findByRole('button', { name: 'Transfer' })).toBeVisible();
  // Checked after the Transfer button has appeared, as an earlier check could pass before any
  // screen was shown.
  expect(screen.queryByTestId('Skip')).toBeNull();
});

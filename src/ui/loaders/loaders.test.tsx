/*
 * Tests both loaders with a fake clock: the page loader by whether it is visible as screens gain
 * and lose focus, and `CheckmarkLoader` by the times at which its haptic and handlers run.
 */
import { act, render, screen } from '@testing-library/react-native';
import { notificationAsync } from 'expo-haptics';
import type { PropsWithChildren } from 'react';
import { navigation, openScreen } from 'testing/openScreen';
import { CheckmarkLoader, PageLoader, PageLoaderProvider, usePageLoader } from '.';

// Only the notification haptic is replaced, so that a test can record when it is triggered.
jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  notificationAsync: jest.fn(async () => {}),
}));
jest.useFakeTimers();

function LoadingScreen() {
  usePageLoader(true);
  return null;
}

/**
 * The calling screen and the overlay communicate only through the context, so both need the same
 * provider.
 */
function Surroundings({ children }: PropsWithChildren) {
  return (
    <PageLoaderProvider>
      {children}
      <PageLoader />
    </PageLoaderProvider>
  );
}

test('the page loader covers a loading screen only while that screen is focused', async () => {
  const screens = { SudoPrompt: () => null };
  await openScreen('Cards', LoadingScreen, undefined, { below: ['Deposits'], screens, wrapper: Surroundings });
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await act(async () => navigation.navigate('SudoPrompt'));
  expect(screen.queryByRole('progressbar')).toBeNull();
  await act(async () => navigation.goBack());
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  // This time the loading screen itself is left while `isLoading` is still true, so the flag has
  // to be cleared without the request ending.
  await act(async () => navigation.goBack());
  expect(screen.queryByRole('progressbar')).toBeNull();
});

// The status is only checked after each loading pass of 1000 ms. Success at 2500 is noticed at
// 3000, the haptic follows 200 ms later, and the completion part of 1500 ms ends at 4500. A
// failure at 300 is noticed at 1000.
test.each([
  ['succeeds', 2500, 'success', { haptic: 3200, success: 4500 }],
  ['fails', 300, 'error', { error: 1000 }],
])('after a request that %s, the loader calls the matching handler', async (_name, endsAt, status, expected) => {
  const startedAt = Date.now();
  const seen: Record<string, number> = {};
  const note = (event: string) => () => {
    seen[event] = Date.now() - startedAt;
  };
  jest.mocked(notificationAsync).mockImplementation(async () => note('haptic')());
  const show = (latest: string) => (
    <CheckmarkLoader
      status={latest}
      onSuccessAnimationCompleted={note('success')}
      onErrorAnimationCompleted={note('error')}
    />
  );
  const { rerender } = await render(show('loading'));
  await act(async () => jest.advanceTimersByTime(endsAt));
  await rerender(show(status));
  await act(async () => jest.advanceTimersByTime(6000));
  // Strict about the keys too, so a handler of the other outcome would fail the test.
  expect(seen).toEqual(expected);
});

import { act, render, screen } from '@testing-library/react-native';
import { notificationAsync } from 'expo-haptics';
import { CheckmarkLoader, PageLoader, PageLoaderProvider, usePageLoader } from '.';

jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  notificationAsync: jest.fn(async () => {}),
}));
jest.useFakeTimers();

function Screen({ isLoading }: { isLoading: boolean }) {
  usePageLoader(isLoading);
  return null;
}

test('a screen that is closed while it loads leaves no scrim behind', async () => {
  const show = (isOpen: boolean) => (
    <PageLoaderProvider>
      {isOpen && <Screen isLoading />}
      <PageLoader />
    </PageLoaderProvider>
  );
  const { rerender } = await render(show(true));
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await rerender(show(false));
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test.each([
  ['succeeds', 2500, 'success', { haptic: 3200, success: 4500 }],
  ['fails', 300, 'error', { error: 1000 }],
])('the loader shows how a request ended that %s', async (_name, endsAt, status, expected) => {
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
  expect(seen).toEqual(expected);
});

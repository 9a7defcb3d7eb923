/*
 * Runs toasts inside a real navigation tree with a fake clock, to check when they survive a change
 * of screen and how they close. Most tests dispatch `throwToast` to the store, let time pass,
 * navigate, and then look for the message on the screen. Time matters because a change of the
 * toast list starts a grace period of 500 ms, during which navigation leaves toasts open.
 */
import { useFocusEffect } from '@react-navigation/native';
import { act, screen, userEvent } from '@testing-library/react-native';
import { useCallback } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { navigation, openScreen } from 'testing/openScreen';
import { useToasts } from '@/hooks/useToasts';
import { actions } from '@/store/slices/toasts';
import { TextComponent } from '@/ui/text/TextComponent';

jest.useFakeTimers();

/**
 * User events wait between their steps. Without `advanceTimers`, they would wait for a fake clock
 * that nobody moves.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const OFFLINE = { kind: 'error', message: 'You’re offline.' } as const;

async function pass(ms: number) {
  await act(async () => jest.advanceTimersByTime(ms));
}

const ManageMFADevices = () => <TextComponent>Your devices</TextComponent>;

/** Shows a toast each time the screen is focused. */
function Feed() {
  const { throwToast } = useToasts();
  // `useCallback` keeps the effect stable, so it runs once per focus and not after each render.
  // `void` drops the return value, because React would take a returned value for a cleanup
  // function.
  useFocusEffect(useCallback(() => void throwToast({ kind: 'info', message: 'Welcome back.' }), [throwToast]));
  return null;
}

async function renderToasts() {
  const { store } = await openScreen('Feed', () => null, undefined, { screens: { ManageMFADevices } });
  return {
    throwToast: (toast: Parameters<typeof actions.throwToast>[0]) =>
      act(async () => store.dispatch(actions.throwToast(toast))),
    openDevices: () => act(async () => navigation.navigate('ManageMFADevices')),
    openDrawer: () => act(async () => navigation.navigate('Drawer', { drawerId: 'any' })),
    closeDrawer: () => act(async () => navigation.goBack()),
  };
}

// The timer of the grace period fires at exactly 500 ms, so 499 is the last moment at which the
// toast survives.
test.each([
  [499, 1],
  [500, 0],
])('if another screen opens %i ms after a toast appeared, %i toasts are open', async (ms, left) => {
  const { throwToast, openDevices } = await renderToasts();
  await throwToast(OFFLINE);
  await pass(ms);
  await openDevices();
  expect(screen.queryAllByText(OFFLINE.message)).toHaveLength(left);
});

// `setSystemTime` fires no timers, so the grace period is still running after the jump of 2000 ms.
// A comparison of timestamps would treat the toast as old and close it.
test('a toast stays open if the next screen takes long to render', async () => {
  const { throwToast, openDevices } = await renderToasts();
  await throwToast(OFFLINE);
  // Only the clock advances, because a busy phone delays its timers.
  jest.setSystemTime(Date.now() + 2000);
  await openDevices();
  expect(screen.getByText(OFFLINE.message)).toBeOnTheScreen();
});

test('a toast that a screen shows when the member returns to that screen stays open', async () => {
  await openScreen('Feed', Feed, undefined, { screens: { ManageMFADevices } });
  await pass(1000);
  await act(async () => navigation.navigate('ManageMFADevices'));
  expect(screen.queryByText('Welcome back.')).toBeNull();
  await pass(1000);
  await act(async () => navigation.goBack());
  // Returning focuses `Feed` again, which adds its toast during the same change of screen that
  // would clear old ones. The toast must count as new even if it isn't rendered yet.
  expect(screen.getByText('Welcome back.')).toBeOnTheScreen();
});

test('a toast from a drawer stays open when the drawer closes, and closes when another screen opens', async () => {
  const { throwToast, openDrawer, closeDrawer, openDevices } = await renderToasts();
  await openDrawer();
  await throwToast(OFFLINE);
  await pass(1000);
  await closeDrawer();
  expect(screen.getByText(OFFLINE.message)).toBeOnTheScreen();
  // Opening a drawer counts as a change of screen, so the toast, now older than 500 ms, closes.
  // Only the way back from a drawer to the screen below it is exempt.
  await openDrawer();
  expect(screen.queryByText(OFFLINE.message)).toBeNull();
  await throwToast(OFFLINE);
  await pass(1000);
  // The drawer is left here too, but the focused route is now a different one from the route below
  // the drawer, so the exemption doesn't apply.
  await openDevices();
  expect(screen.queryByText(OFFLINE.message)).toBeNull();
});

test.each([
  ['closes after a swipe of 20 points to the left', -20, 0],
  ['closes after a swipe of 20 points to the right', 20, 0],
  ['stays open after a swipe of only 19 points', -19, 1],
])('a toast %s', async (_name, movement, left) => {
  const { throwToast } = await renderToasts();
  await throwToast(OFFLINE);
  const finger = createGestureController('toast-swipe');
  // `translationX` starts where the gesture was recognised, here halfway through the swipe.
  const moved = { absoluteX: 100 + movement, translationX: movement / 2 };
  await act(async () => {
    finger.begin({ absoluteX: 100 });
    finger.activate({ absoluteX: 100 + movement / 2 });
    finger.update(moved);
    finger.end(moved);
  });
  // The gesture passes `onClose` to `scheduleOnRN` instead of calling it directly, so pending work
  // gets a chance to run before the toasts are counted.
  await pass(0);
  expect(screen.queryAllByText(OFFLINE.message)).toHaveLength(left);
});

test('the link of a toast opens a screen and closes the toast', async () => {
  const { throwToast } = await renderToasts();
  const navigationAction = { label: 'Manage devices', routeName: 'ManageMFADevices' };
  await throwToast({ kind: 'info', message: 'A device was added.', navigationAction });
  await pass(300);
  await user.press(screen.getByRole('button', { name: 'Manage devices' }));
  expect(screen.getByText('Your devices')).toBeOnTheScreen();
  expect(screen.queryByText('A device was added.')).toBeNull();
});

test('screen readers announce a toast only once if the same message is reported twice', async () => {
  // The mock is shared by the tests of this file, so announcements from earlier tests have to be
  // cleared before counting.
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  const { throwToast } = await renderToasts();
  await throwToast(OFFLINE);
  await throwToast(OFFLINE);
  expect(announce.mock.calls).toEqual([[OFFLINE.message]]);
});

/*
 * Checks `isSlowSecondTap` after a screen that calls `useSlowTapGuard` has opened. One touch
 * precedes the navigation and another lands on the new screen, both under a mocked clock, so that
 * just distance and delay decide the result.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { isSlowSecondTap, noteTap } from './doubleTap';
import { useSlowTapGuard } from './useSlowTapGuard';

function Decisions() {
  useSlowTapGuard();
  return <View testID="decisions" onTouchStart={noteTap} />;
}

afterEach(() => jest.restoreAllMocks());

// Relative to the first touch at 700, 720 is 20 points away and 640 is 60. The nearby touch counts
// as a second tap at 900 ms, but no longer at exactly 1000.
test.each([
  ['where the first was', 720, 900, true],
  ['where the first was, a second later', 720, 1000, false],
  ['anywhere else', 640, 700, false],
])('whether a tap may decide nothing %s', async (_name, pageY, afterMs, isSecond) => {
  await openScreen('Feed', () => <View testID="below" onTouchStart={noteTap} />, undefined, {
    screens: { DualApprovalsScreen: Decisions },
  });
  const now = performance.now() + 1000;
  const clock = jest.spyOn(performance, 'now').mockReturnValue(now);
  // Neither touch has a `pageX`, so the cases differ in height and time alone.
  await fireEvent(screen.getByTestId('below'), 'touchStart', { nativeEvent: { pageY: 700 } });
  await act(async () => navigation.navigate('DualApprovalsScreen'));
  clock.mockReturnValue(now + afterMs);
  await fireEvent(screen.getByTestId('decisions'), 'touchStart', { nativeEvent: { pageY } });
  expect(isSlowSecondTap()).toBe(isSecond);
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { noteTap } from './doubleTap';
import { Settling } from './Settling';
import { useSlowTapGuard } from './useSlowTapGuard';

const Nothing = () => null;

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a button that the member knows takes', false, false],
  ['a payment of others takes no', true, true],
])('once it is back in front, %s tap', async (_name, isDecision, isRefused) => {
  await openScreen('Feed', () => <Settling isDecision={isDecision} testID="buttons" />, undefined, {
    screens: { Deposits: Nothing },
  });
  const isTapRefused = () => fireEvent(screen.getByTestId('buttons'), 'startShouldSetResponderCapture');
  const now = performance.now() + 1000;
  jest.spyOn(performance, 'now').mockReturnValue(now);
  expect(await isTapRefused()).toBe(false);
  await act(async () => navigation.navigate('Deposits'));
  await act(async () => navigation.goBack());
  expect(await isTapRefused()).toBe(isRefused);
});

function Decision() {
  useSlowTapGuard();
  return <Settling testID="buttons" />;
}

test.each([
  ['where the first was', 720, 900, true],
  ['where the first was, a second later', 720, 1000, false],
  ['anywhere else', 640, 700, false],
])('whether a decision refuses a tap %s', async (_name, pageY, afterMs, isLost) => {
  const now = performance.now() + 1000;
  const clock = jest.spyOn(performance, 'now').mockReturnValue(now);
  noteTap({ nativeEvent: { pageY: 700 } } as GestureResponderEvent);
  await openScreen('Feed', Decision);
  clock.mockReturnValue(now + afterMs);
  const touch = { nativeEvent: { pageY } };
  expect(await fireEvent(screen.getByTestId('buttons'), 'startShouldSetResponderCapture', touch)).toBe(isLost);
});

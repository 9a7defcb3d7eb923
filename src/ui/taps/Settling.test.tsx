/*
 * Checks whether buttons inside `Settling` refuse a touch once the member has left the screen and
 * come back. Each case mounts them on Feed, navigates to another screen and back, and expects a
 * refusal just for those with `isDecision`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { Settling } from './Settling';

const Nothing = () => null;

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a button that the member knows takes', false, false],
  ['a payment of others takes no', true, true],
])('once it is back in front, %s tap', async (_name, isDecision, isRefused) => {
  await openScreen('Feed', () => <Settling isDecision={isDecision} testID="buttons" />, undefined, {
    screens: { Deposits: Nothing },
  });
  // Returns the handler's answer: true means that the container claims the touch before its
  // buttons get it.
  const isTapRefused = () => fireEvent(screen.getByTestId('buttons'), 'startShouldSetResponderCapture');
  // One second exceeds `READING_MS` (600), so a wait that began at mounting is over before the
  // first check.
  const now = performance.now() + 1000;
  jest.spyOn(performance, 'now').mockReturnValue(now);
  expect(await isTapRefused()).toBe(false);
  await act(async () => navigation.navigate('Deposits'));
  await act(async () => navigation.goBack());
  expect(await isTapRefused()).toBe(isRefused);
});

/*
 * Checks when a button that uses `useSlowTapGuard` drops a press. A touch on Feed is recorded, the
 * confirmation screen opens, and an optional second touch follows at a chosen place and time
 * before the button is pressed. The clock is mocked, so the timing is exact.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Pressable, View } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { recordTap, useSlowTapGuard } from './doubleTap';

const order = jest.fn();

function Confirmation() {
  return (
    <View testID="confirmation" onTouchStart={recordTap}>
      <Pressable role="button" onPress={useSlowTapGuard(order)} />
    </View>
  );
}

afterEach(() => jest.restoreAllMocks());

// The first touch is at (120, 700). A touch at 720 is 20 points away, within the limit of 30, so
// it counts as a second tap at 900 ms but not at 1000, because the comparison is strict. Those at
// y 640 and x 280 are 60 and 160 points away, which clears the bringing tap.
test.each<
  [outcome: string, press: string, tap?: { pageX?: number; pageY: number; afterMs: number; pressAfterMs?: number }]
>([
  ['ignores', 'a tap in the same place after 900 ms', { pageY: 720, afterMs: 900 }],
  ['takes', 'a tap in the same place after a second', { pageY: 720, afterMs: 1000 }],
  ['takes', 'a tap above the first tap', { pageY: 640, afterMs: 700 }],
  ['takes', 'a tap beside the first tap', { pageX: 280, pageY: 700, afterMs: 700 }],
  ['takes', 'a press with the keyboard', undefined],
  ['takes', 'a press with the keyboard long after a second tap', { pageY: 720, afterMs: 200, pressAfterMs: 5000 }],
])('a new button for an irreversible action %s %s', async (outcome, _name, tap) => {
  await openScreen('Feed', () => <View testID="below" onTouchStart={recordTap} />, undefined, {
    screens: { CardReplaceConfirm: Confirmation },
  });
  const now = performance.now() + 1000;
  const clock = jest.spyOn(performance, 'now').mockReturnValue(now);
  // This touch must come before the navigation, because the guard copies the latest tap when its
  // screen gets focus.
  await fireEvent(screen.getByTestId('below'), 'touchStart', { nativeEvent: { pageX: 120, pageY: 700 } });
  await act(async () => navigation.navigate('CardReplaceConfirm'));
  if (tap) {
    clock.mockReturnValue(now + tap.afterMs);
    const { pageX = 120, pageY } = tap;
    await fireEvent(screen.getByTestId('confirmation'), 'touchStart', { nativeEvent: { pageX, pageY } });
  }
  // The last touch is then 5000 - 200 = 4800 ms old, too old to belong to this press.
  if (tap?.pressAfterMs) {
    clock.mockReturnValue(now + tap.pressAfterMs);
  }
  // The cases share `order`, and the count below must cover just this press.
  order.mockClear();
  await userEvent.press(screen.getByRole('button'));
  expect(order).toHaveBeenCalledTimes(outcome === 'takes' ? 1 : 0);
});

import { useCallback, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const HALF_TURN_MS = 300;
/** How far away the eye is, in points. The near edge grows and the far one shrinks. */
const PERSPECTIVE = 1000;
/** Android cuts off what comes too close to the eye. */
const EDGE_ON_SCALE = Platform.OS === 'android' ? 0.875 : 1;

/** Both halves together are one movement, fastest when the thing stands on its edge. */
const TO_EDGE = { duration: HALF_TURN_MS, easing: Easing.in(Easing.quad) };
const FROM_EDGE = { duration: HALF_TURN_MS, easing: Easing.out(Easing.quad) };

/**
 * Turns something over about its upright axis, as one turns a card. Draw the side that `isTurned` tells, which changes
 * while nobody can see either, and nothing of the other one.
 */
export function useFlipAnimation() {
  // A new record for every turn, which may also lead to the side that shows already.
  const [side, setSide] = useState<{ isBack: boolean }>();
  const angle = useSharedValue(0);

  const turn = useCallback(
    (toBack: boolean) => {
      angle.set(
        withTiming(90, TO_EDGE, (hasReachedEdge) => {
          if (hasReachedEdge) {
            scheduleOnRN(setSide, { isBack: toBack });
          }
        }),
      );
    },
    [angle],
  );

  useEffect(() => {
    // The new side is drawn by now, however long that took.
    if (side) {
      angle.set(-90);
      angle.set(withTiming(0, FROM_EDGE));
    }
  }, [side, angle]);

  const style = useAnimatedStyle(() => ({
    transform: [
      { perspective: PERSPECTIVE },
      { rotateY: `${angle.get()}deg` },
      { scale: interpolate(Math.abs(angle.get()), [0, 90], [1, EDGE_ON_SCALE]) },
    ],
  }));
  return { isTurned: side?.isBack ?? false, turn, style };
}

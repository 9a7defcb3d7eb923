import { useCallback, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const HALF_TURN_MS = 300;
/** Distance between the viewer and the view, in points. A shorter distance increases the 3D effect. */
const PERSPECTIVE = 1000;
/** Scale halfway through the flip. Android clips views that are rotated too close to the viewer. */
const EDGE_ON_SCALE = Platform.OS === 'android' ? 0.875 : 1;

/** The two easings form one continuous movement, which is fastest halfway through the flip. */
const TO_EDGE = { duration: HALF_TURN_MS, easing: Easing.in(Easing.quad) };
const FROM_EDGE = { duration: HALF_TURN_MS, easing: Easing.out(Easing.quad) };

/**
 * Flips a view around its vertical axis, like a card. Render only the side that `isTurned` specifies, which changes
 * halfway through the flip, when neither side is visible.
 */
export function useFlipAnimation() {
  // Each flip creates a new object, so that the effect below runs even if the side stays the same.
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
    // The new side has been rendered, so the second half of the flip can start.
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

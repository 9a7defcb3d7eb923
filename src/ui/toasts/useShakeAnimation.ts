/*
 * Plays a short horizontal shake when a value changes, but not on mount, because the first value
 * is already stored as the previous one.
 */
import { useEffect, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming } from 'react-native-reanimated';

const SHAKE_OFFSET = 5;
const SHAKE_TIME = 75;
const SHAKE_COUNT = 4;

/** Returns a style that shakes a view each time `value` changes. */
export function useShakeAnimation(value: unknown) {
  const offset = useSharedValue(0);
  const previous = useRef(value);

  useEffect(() => {
    if (previous.current === value) {
      return;
    }
    previous.current = value;
    // Moves to -5, then swings four times between -5 and 5. An even count ends at -5 again, and
    // the last step returns to 0: 37.5 + 4 × 75 + 37.5 = 375 ms.
    offset.set(
      withSequence(
        withTiming(-SHAKE_OFFSET, { duration: SHAKE_TIME / 2 }),
        withRepeat(withTiming(SHAKE_OFFSET, { duration: SHAKE_TIME }), SHAKE_COUNT, true),
        withTiming(0, { duration: SHAKE_TIME / 2 }),
      ),
    );
  }, [offset, value]);

  return useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
}

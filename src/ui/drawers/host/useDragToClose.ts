import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { CloseDrawer } from '../protocol';
import { FULL_SCREEN_MARGIN_TOP } from './createSheet';

/** Minimum speed of a downward swipe that closes the drawer, in points per second. */
const ESCAPE_VELOCITY = 1000;
/** In development, a drag of this length closes the drawer, because fast swipes are hard with a mouse. */
const DEV_ESCAPE_TRANSLATION = 100;
const BOUNCE_BACK_SPRING_CONFIG = { damping: 100, stiffness: 300 };

/** Returns the gesture for one drag handle. A fast downward swipe closes the drawer. */
export function useDragToClose(dragOffset: SharedValue<number>, close: CloseDrawer, testID?: string) {
  return usePanGesture({
    testID,
    onUpdate: ({ translationY }) => {
      dragOffset.set(Math.max(translationY, -FULL_SCREEN_MARGIN_TOP));
    },
    onDeactivate: ({ translationY, velocityY, canceled }) => {
      const isThrown = velocityY > ESCAPE_VELOCITY || (__DEV__ && translationY > DEV_ESCAPE_TRANSLATION);
      if (isThrown && !canceled) {
        scheduleOnRN(close, 'drag');
      } else {
        dragOffset.set(withSpring(0, BOUNCE_BACK_SPRING_CONFIG));
      }
    },
  });
}

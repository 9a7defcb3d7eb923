import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { CloseDrawer } from '../protocol';
import { FULL_SCREEN_MARGIN_TOP } from './createSheet';

/** In points per second. */
const ESCAPE_VELOCITY = 1000;
/** A mouse on a simulator is hard to throw, so there a long way counts as well. */
const DEV_ESCAPE_TRANSLATION = 100;
const BOUNCE_BACK_SPRING_CONFIG = { damping: 100, stiffness: 300 };

/** The sheet follows the finger, and leaves when it is thrown down. Each handle needs a gesture of its own. */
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

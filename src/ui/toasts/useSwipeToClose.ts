import { usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const TOAST_DISMISS_DISTANCE_PX = 20;

/** Distance after which a touch is recognised as a swipe or as scrolling. */
const RECOGNITION_PX = 10;

/**
 * Returns a gesture and a style for closing a toast with a horizontal swipe. The toast fades while it is dragged.
 * Vertical movements scroll the message.
 */
export function useSwipeToClose(onClose: () => void, isEnabled: boolean) {
  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  // Start of the touch, for measuring the whole swipe. `translationX` only starts once the gesture is recognised.
  const startX = useSharedValue(0);

  const gesture = usePanGesture({
    testID: 'toast-swipe',
    enabled: isEnabled,
    activeOffsetX: [-RECOGNITION_PX, RECOGNITION_PX],
    failOffsetY: [-RECOGNITION_PX, RECOGNITION_PX],
    onBegin: ({ absoluteX }) => {
      startX.set(absoluteX);
    },
    onUpdate: ({ absoluteX }) => {
      const movement = absoluteX - startX.get();
      offset.set(movement);
      opacity.set(Math.max(0, 100 - Math.abs(movement) - TOAST_DISMISS_DISTANCE_PX) / 100);
    },
    onDeactivate: ({ absoluteX, canceled }) => {
      if (!canceled && Math.abs(absoluteX - startX.get()) >= TOAST_DISMISS_DISTANCE_PX) {
        scheduleOnRN(onClose);
      } else {
        offset.set(withSpring(0));
        opacity.set(withSpring(1));
      }
    },
  });
  const style = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ translateX: offset.get() }] }));
  return { gesture, style };
}

import { usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const TOAST_DISMISS_DISTANCE_PX = 20;

/** The toast follows a finger upwards and fades on the way. It closes when it is let go far enough from its place. */
export function useSwipeToClose(onClose: () => void, isEnabled: boolean) {
  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  // Where the finger came down. The gesture's own translation leaves out what it moved before it was recognised.
  const startY = useSharedValue(0);

  const gesture = usePanGesture({
    testID: 'toast-swipe',
    enabled: isEnabled,
    onBegin: ({ absoluteY }) => {
      startY.set(absoluteY);
    },
    onUpdate: ({ absoluteY }) => {
      const movement = absoluteY - startY.get();
      if (movement <= 0) {
        offset.set(movement);
        opacity.set(Math.max(0, 100 + movement - TOAST_DISMISS_DISTANCE_PX) / 100);
      }
    },
    onDeactivate: ({ absoluteY, canceled }) => {
      if (!canceled && absoluteY - startY.get() <= -TOAST_DISMISS_DISTANCE_PX) {
        scheduleOnRN(onClose);
      } else {
        offset.set(withSpring(0));
        opacity.set(withSpring(1));
      }
    },
  });
  const style = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ translateY: offset.get() }] }));
  return { gesture, style };
}

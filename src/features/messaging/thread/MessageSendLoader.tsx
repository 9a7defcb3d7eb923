/*
 * Animates a bar that runs to 70% while a message is being sent, waits there, then fills up and
 * fades out once visible turns false.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Colors } from '@/ui/theme/Colors';

const FADE_DELAY = 500;
const SLOW_LOAD = 1000;
const FAST_LOAD = 50;
/** Progress at which the bar stops until the response arrives. */
const WAITING_PROGRESS = 0.7;

/** A progress bar at the bottom of its parent, visible while a message is being sent. */
export function MessageSendLoader({ visible }: { visible: boolean }) {
  return <Animated.View style={[styles.bar, useSendMessageLoader(visible)]} />;
}

function useSendMessageLoader(visible: boolean) {
  const progress = useSharedValue(0);
  const opacity = useSharedValue(0);
  const wasVisible = useRef(false);
  useEffect(() => {
    // Ends the first run if nothing is being sent, so the closing animation plays only after a
    // real start.
    if (visible === wasVisible.current) {
      return;
    }
    wasVisible.current = visible;
    if (visible) {
      // The previous message left the bar at 100%, so it jumps back before it grows again.
      progress.set(0);
      progress.set(withTiming(WAITING_PROGRESS, { duration: SLOW_LOAD, easing: Easing.out(Easing.quad) }));
      opacity.set(withTiming(1, { duration: FADE_DELAY }));
      return;
    }
    progress.set(
      withTiming(1, { duration: FAST_LOAD }, (isFinished) => {
        // If a new message interrupts the filling, isFinished is false, and the old fade-out can't
        // hide the new bar.
        if (isFinished) {
          opacity.set(withTiming(0, { duration: FADE_DELAY }));
        }
      }),
    );
  }, [visible, progress, opacity]);
  return useAnimatedStyle(() => ({ width: `${100 * progress.get()}%`, opacity: opacity.get() }));
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: 3,
    borderTopRightRadius: 2,
    backgroundColor: Colors.MEDIUM_GREY,
  },
});

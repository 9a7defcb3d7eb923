import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

interface RevealProps extends PropsWithChildren {
  isOpen: boolean;
  /** Height of the content, including the space below it. */
  height: number;
  /** In the first half of this time the height stays 0, so content that is removed by then causes no layout shift. */
  durationMs: number;
}

/** Expands its children once they have loaded. Until then they take up no space. */
export function ExpandWhenLoaded({ isOpen, height, durationMs, children }: RevealProps) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(isOpen ? 1 : 0, { duration: durationMs, easing: Easing.linear }));
  }, [progress, isOpen, durationMs]);
  const style = useAnimatedStyle(() => {
    const shown = Math.max(0, 2 * progress.get() - 1);
    return { height: shown * height, opacity: shown };
  });
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.frame, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { alignItems: 'center' } });

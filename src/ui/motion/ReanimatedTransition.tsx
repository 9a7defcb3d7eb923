import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

interface ReanimatedTransitionProps extends PropsWithChildren {
  /** Fades the content and its shadows as one picture; Android would let the shadows shine through it. */
  containsShadow?: boolean;
}

/** Lets the whole content of a screen fade in when the screen opens. */
export function ReanimatedTransition({ containsShadow = false, children }: ReanimatedTransitionProps) {
  return (
    <Animated.View
      entering={FadeIn.duration(300)}
      needsOffscreenAlphaCompositing={containsShadow}
      style={styles.screen}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

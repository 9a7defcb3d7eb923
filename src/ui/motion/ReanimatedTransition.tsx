import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

interface ReanimatedTransitionProps extends PropsWithChildren {
  /** Set if the content has shadows, which Android would otherwise show through the content during the animation. */
  containsShadow?: boolean;
}

/** Fades in the content of a screen when the screen opens. */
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

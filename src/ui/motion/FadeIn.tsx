import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, type ViewStyle } from 'react-native';

interface FadeInProps extends PropsWithChildren {
  durationMs: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Fades in its children on mount. It doesn't use Reanimated, because the first screen is rendered before that library
 * is loaded.
 */
export function FadeIn({ durationMs, style, children }: FadeInProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(opacity, { toValue: 1, duration: durationMs, useNativeDriver }).start();
  }, [opacity, durationMs]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}

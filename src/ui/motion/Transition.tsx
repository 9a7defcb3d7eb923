import { type PropsWithChildren, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeInUp, FadeOut, FadeOutDown } from 'react-native-reanimated';

/** `fadeInAndUp` moves up. Reanimated calls it `FadeInDown`, because it starts at the bottom. */
const ANIMATIONS = {
  none: undefined,
  fadeIn: FadeIn,
  fadeOut: FadeOut,
  fadeInAndUp: FadeInDown,
  fadeInAndDown: FadeInUp,
  fadeOutAndDown: FadeOutDown,
} as const;

export type TransitionName = keyof typeof ANIMATIONS;

interface TransitionProps extends PropsWithChildren {
  visible: boolean;
  anIn?: TransitionName;
  anOut?: TransitionName;
  /** Duration of `anIn` and of `anOut`, in milliseconds. */
  duration?: number;
  /** Delay before the enter animation, in milliseconds. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  /** Set for content that is visible when the screen opens, to skip its first enter animation. */
  firstElement?: boolean;
}

/** Animates its children when `visible` changes. Hidden children are unmounted, so they lose their state. */
export function Transition({
  visible,
  anIn = 'fadeIn',
  anOut = 'fadeOut',
  duration = 300,
  delay = 0,
  style,
  firstElement = false,
  children,
}: TransitionProps) {
  const [isOpening, setIsOpening] = useState(firstElement && visible);
  if (isOpening && !visible) {
    setIsOpening(false);
  }
  if (!visible) {
    return null;
  }
  return (
    <Animated.View
      entering={isOpening ? undefined : ANIMATIONS[anIn]?.duration(duration).delay(delay)}
      exiting={ANIMATIONS[anOut]?.duration(duration)}
      style={style}
    >
      {children}
    </Animated.View>
  );
}

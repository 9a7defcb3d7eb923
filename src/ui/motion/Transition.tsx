import { type PropsWithChildren, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeInUp, FadeOut, FadeOutDown } from 'react-native-reanimated';

/** The library names a movement after the side it starts from, we after where it goes. */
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
  /** Of each of the two, in milliseconds. */
  duration?: number;
  /** Before the entry, in milliseconds. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  /** It is what the screen opens with, so it stands there at once and only its later entries are animated. */
  firstElement?: boolean;
}

/** Shows its content while `visible`, with an animation at either end. What is hidden is gone and starts afresh. */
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

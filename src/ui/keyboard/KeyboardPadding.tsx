import { memo } from 'react';
import { Platform } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';

const KeyboardPadding = memo(function KeyboardPadding() {
  // The height is negative while the keyboard shows: it says how far a view would have to move.
  const { height } = useReanimatedKeyboardAnimation();
  const style = useAnimatedStyle(() => ({ height: -height.get() }));
  return <Animated.View style={style} />;
});

/** Ends a screen or list where the keyboard begins. On Android the application's own room for the keyboard does that. */
export const KeyboardPaddingWrapper = memo(function KeyboardPaddingWrapper() {
  useToggleKeyboardSpacer(false);
  return Platform.OS === 'android' ? null : <KeyboardPadding />;
});

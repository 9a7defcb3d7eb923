import { memo } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { useFlatStyle } from '@/hooks/useFlatStyle';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useLimitedSize, useTextScale } from './textScale';

const AnimatedText = Animated.createAnimatedComponent(TextComponent);

/** Maximum font size of the label, at any system font size. */
const LARGEST_SIZE = 24;
/** Maximum product of font size and number of characters, so that a long label fits on a small phone. */
const LARGEST_LINE = 460;

interface LabelState {
  /** True if the label floats above the value. */
  isActive: boolean;
  isFocused: boolean;
  hasError: boolean;
  label?: string;
}

export function useLabelStyle({ isActive, isFocused, hasError, label = '' }: LabelState) {
  const scale = useTextScale();
  const size = isActive ? 12 : 16;
  const largestSize = Math.min(LARGEST_SIZE, LARGEST_LINE / label.length);
  const fontSize = useLimitedSize(size, Math.max(1, largestSize / size));
  const [top, bottom] = isActive ? [4, 25] : [12, 12];
  return useFlatStyle([
    styles.label,
    { fontSize, lineHeight: isActive ? 16 : 20 },
    { top: top * scale, bottom: bottom * scale },
    isFocused && styles.focused,
    hasError && styles.withError,
  ]);
}

interface FloatingLabelProps {
  label?: string;
  isActive: boolean;
  isFocused: boolean;
  error: boolean;
}

/** A label that looks like a placeholder in an empty field, and floats above the value once there is focus or text. */
export const FloatingLabel = memo(function FloatingLabel({ label, isActive, isFocused, error }: FloatingLabelProps) {
  const style = useLabelStyle({ isActive, isFocused, hasError: error, label });
  return (
    <AnimatedText accessible={!isActive} selectable={false} numberOfLines={1} style={[style, LABEL_ANIMATION]}>
      {label}
    </AnimatedText>
  );
});

const LABEL_ANIMATION: CSSTransitionProperties<TextStyle> = {
  transitionProperty: ['top', 'bottom', 'fontSize'],
  transitionDuration: 200,
};

const styles = StyleSheet.create({
  label: { position: 'absolute', left: 12, right: 12, fontFamily: Fonts.REGULAR, color: Colors.MEDIUM_GREY },
  focused: { color: Colors.NEVER_RED },
  withError: { color: Colors.RED },
});

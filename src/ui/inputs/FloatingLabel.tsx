import { memo } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { useFlatStyle } from '@/hooks/useFlatStyle';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useLimitedSize, useTextScale } from './textScale';

const AnimatedText = Animated.createAnimatedComponent(TextComponent);

/** With it, a label that lies in its box is as large as one that has floated up with the largest texts. */
const LARGEST_SCALE = 1.5;

interface LabelState {
  /** It floats above what is typed. */
  isActive: boolean;
  isFocused: boolean;
  hasError: boolean;
}

export function useLabelStyle({ isActive, isFocused, hasError }: LabelState) {
  const scale = useTextScale();
  const restingSize = useLimitedSize(16, LARGEST_SCALE);
  const [top, bottom] = isActive ? [4, 25] : [12, 12];
  return useFlatStyle([
    styles.label,
    isActive ? styles.active : { fontSize: restingSize, lineHeight: 20 },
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

/** A label that lies in its box like a placeholder, and floats up as a caption once the box is in use. */
export const FloatingLabel = memo(function FloatingLabel({ label, isActive, isFocused, error }: FloatingLabelProps) {
  const style = useLabelStyle({ isActive, isFocused, hasError: error });
  return (
    <AnimatedText accessible={!isActive} selectable={false} numberOfLines={1} style={[style, MOVEMENT]}>
      {label}
    </AnimatedText>
  );
});

const MOVEMENT: CSSTransitionProperties<TextStyle> = {
  transitionProperty: ['top', 'bottom', 'fontSize'],
  transitionDuration: 200,
};

const styles = StyleSheet.create({
  label: { position: 'absolute', left: 12, right: 12, fontFamily: Fonts.REGULAR, color: Colors.MEDIUM_GREY },
  active: { fontSize: 12, lineHeight: 16 },
  focused: { color: Colors.PRIMARY },
  withError: { color: Colors.RED },
});

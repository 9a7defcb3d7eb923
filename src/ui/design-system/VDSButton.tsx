/*
 * Draws an outlined button whose colour pair depends on `kind`: the dark shade colours the border,
 * label and dots, and the light shade fills the button during a press. While loading, the button
 * ignores presses and dots take the place of the label, but its size and its accessible name stay
 * the same. It keeps no state, so the caller has to set and clear `loading`.
 */
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { TextComponent } from '@/ui/text/TextComponent';
import { tokens } from './tokens';

const { successDark, successLight, errorDark, errorLight } = tokens.color.system;

interface VDSButtonProps {
  label: string;
  /** For screen readers. Has to start with `label`. */
  accessibilityLabel?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  kind?: 'success' | 'error';
  squashed?: boolean;
  loading?: boolean;
  /**
   * Fades the button, unlike `loading`, which also blocks presses but keeps full opacity.
   */
  disabled?: boolean;
}

/** Outlined button for approving ("success") or rejecting ("error"). */
export const VDSButton = memo(function Button({
  label,
  accessibilityLabel = label,
  onPress,
  style,
  kind = 'success',
  squashed = false,
  loading = false,
  disabled = false,
}: VDSButtonProps) {
  // A squashed button is at least 28 points high, and 8 more above and below make a touch target
  // of 44.
  const hitSlop = squashed ? SQUASHED_HIT_SLOP : undefined;
  const [color, pressedColor] = kind === 'success' ? [successDark, successLight] : [errorDark, errorLight];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={loading || disabled}
      hitSlop={hitSlop}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.button,
        squashed && styles.squashed,
        { borderColor: color, backgroundColor: pressed ? pressedColor : undefined },
        disabled && styles.disabled,
        style,
      ]}
    >
      {/* The transparent label preserves the size of the button. */}
      <TextComponent centered semiBold aria-hidden={loading} style={{ color, opacity: loading ? 0 : 1 }}>
        {label}
      </TextComponent>
      {loading && <BouncingDots color={color} size={16} style={styles.dots} />}
      {hitSlop && <HitSlopArea hitSlop={hitSlop} />}
    </Pressable>
  );
});

const SQUASHED_HIT_SLOP = { top: 8, right: 8, bottom: 8, left: 8 };

/**
 * `dots` is positioned absolutely so that it takes no room beside the label. The button's own
 * alignment centres it.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    maxWidth: '100%',
    borderWidth: 1,
    borderRadius: 40,
    paddingVertical: tokens.layout.space.s,
    paddingHorizontal: tokens.layout.space.m,
  },
  dots: { position: 'absolute' },
  disabled: { opacity: 0.4 },
  squashed: { minHeight: 28, paddingVertical: tokens.layout.space.xxs },
});

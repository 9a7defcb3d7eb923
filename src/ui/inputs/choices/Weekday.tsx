/*
 * Draws one weekday as a round toggle with a short symbol. The parent owns the selection, and a
 * press only calls `onToggle`. The circle stays 32 wide at every font size, which is why the scale
 * of the letter is limited.
 */
import { memo } from 'react';
import { Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useLimitedSize } from '../textScale';

interface WeekdayProps {
  /**
   * Can be the same for two days, such as `T` for Tuesday and Thursday. Screen readers get
   * `displayName` instead, which tells them apart.
   */
  symbol: string;
  displayName: string;
  onToggle: () => void;
  selected?: boolean;
  disabled?: boolean;
}

/** Maximum font scale at which the letter fits into the circle. */
const LARGEST_SCALE = 1.5;

/**
 * Extends the touch area to 32 + 2 * 6 = 44 in both directions. The touchable and `HitSlopArea`
 * share it, so they can't drift apart.
 */
const HIT_SLOP = { top: 6, right: 6, bottom: 6, left: 6 };

/**
 * `TOGGLE_ROLE` is declared further down, which works because this body first runs after the
 * module has loaded.
 */
export const Weekday = memo(function Weekday({
  symbol,
  displayName,
  onToggle,
  selected = false,
  disabled = false,
}: WeekdayProps) {
  const fontSize = useLimitedSize(16, LARGEST_SCALE);
  // A selected day that is disabled looks disabled, but `aria-checked` still reports it as
  // checked.
  const isMarked = selected && !disabled;
  return (
    <TouchableOpacity
      accessibilityRole={TOGGLE_ROLE}
      accessibilityLabel={displayName}
      aria-checked={selected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      disabled={disabled}
      onPress={() => onToggle()}
    >
      <View style={[styles.circle, isMarked && styles.marked, disabled && styles.disabled]}>
        <TextComponent semiBold black light={disabled} style={[{ fontSize }, isMarked && styles.markedText]}>
          {symbol}
        </TextComponent>
      </View>
      <HitSlopArea hitSlop={HIT_SLOP} />
    </TouchableOpacity>
  );
});

/** Browsers only support `aria-checked` on checkboxes, not on toggle buttons. */
const TOGGLE_ROLE = Platform.OS === 'web' ? 'checkbox' : 'togglebutton';

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.WHITE,
  },
  marked: { borderWidth: 1, borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_GROUND },
  markedText: { color: Colors.ON_PRIMARY },
  disabled: { backgroundColor: Colors.LIGHT_GRAY },
});

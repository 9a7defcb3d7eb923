/*
 * Draws one day of the month grid as a button and holds no state: the caller decides whether the
 * day is today, selected or disabled, and handles the press. The flags are combined here into a
 * single look and matching accessibility states.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/** Limits the font scale, so that the number fits into its cell on a small phone. */
const LARGEST_SCALE = 1.5;

interface CalendarDayProps {
  /**
   * Date such as "2024-03-05". Its last two characters become the visible number, and `Number`
   * drops the leading zero, so this one shows 5.
   */
  day: string;
  /** Full date for screen readers. */
  label: string;
  isToday: boolean;
  isSelected: boolean;
  disabled: boolean;
  onPress(): void;
}

export function CalendarDay({ day, label, isToday, isSelected, disabled, onPress }: CalendarDayProps) {
  // A selected day can also be disabled, for example when the selected date lies outside the
  // allowed range. It then counts as unselected, both visually and for screen readers.
  const isMarked = isSelected && !disabled;
  const fontSize = useLimitedSize(16, LARGEST_SCALE);
  return (
    <TouchableOpacity
      testID={`calendar-day-${day}`}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: isMarked, disabled }}
      // Browsers don't support `aria-selected` on buttons.
      aria-current={isMarked ? 'date' : undefined}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      disabled={disabled}
      onPress={onPress}
      style={[styles.day, isMarked && styles.marked]}
    >
      <TextComponent
        style={[
          styles.number,
          { fontSize },
          isToday && styles.today,
          disabled && styles.disabled,
          isMarked && styles.markedNumber,
        ]}
      >
        {Number(day.slice(-2))}
      </TextComponent>
    </TouchableOpacity>
  );
}

/**
 * Where several text styles apply, the later one in the array wins. Today's number is therefore
 * light grey with the regular font if the day is disabled, and has the marked colour if it is
 * selected.
 */
const styles = StyleSheet.create({
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  marked: { borderWidth: 1, borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_GROUND },
  number: { lineHeight: 20, color: Colors.BLACK },
  today: { color: Colors.PRIMARY, fontFamily: Fonts.SEMIBOLD },
  disabled: { color: Colors.LIGHT_GREY, fontFamily: Fonts.REGULAR },
  markedNumber: { color: Colors.ON_PRIMARY, fontFamily: Fonts.SEMIBOLD },
});

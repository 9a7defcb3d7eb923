/*
 * Renders one pressable history row, with a date column at the left and a title, subtitle and
 * state that share the remaining width. The component keeps no state of its own: the output
 * follows from the props, the current year and the text size. The text size sets the minimum width
 * of the date column, and decides whether the state stands beside the title or below it.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { formatUtils } from '@/library';
import { useIsLargeText, useLineLimitUnlessLargeText, useTextScale } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface DatedRowProps {
  /** An invalid date leaves the date column empty. */
  date: Date;
  title: string;
  subtitle: string;
  /** Short status, such as "Funds held". */
  state: string;
  onPress(): void;
}

/** Entry of a history. The year is only shown for earlier years. */
export function DateRow({ date, title, subtitle, state, onPress }: DatedRowProps) {
  // Switches two styles together: `stacked` puts the state below the title, and leaving out
  // `beside` lifts its 40% width cap and right alignment.
  const isLarge = useIsLargeText();
  const lineLimit = useLineLimitUnlessLargeText(1);
  // Width of the longest month name, so that the titles of all rows are aligned.
  const minWidth = Math.max(40, 30 * useTextScale());
  // Compares years in the device's time zone. During 2025, a date in 2024 shows its year, but one
  // in 2025 or 2026 doesn't. An invalid date gives NaN, and `NaN < 2025` is false, so no year
  // appears.
  const isOfEarlierYear = date.getFullYear() < new Date().getFullYear();
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row}>
      <View style={[styles.date, { minWidth }]}>
        <TextComponent h3 black>
          {date.getDate() || ''}
        </TextComponent>
        <TextComponent p2 mediumGrey>
          {formatUtils.shortMonthName(date.getMonth())}
        </TextComponent>
        {isOfEarlierYear && (
          <TextComponent p2 mediumGrey>
            {date.getFullYear()}
          </TextComponent>
        )}
      </View>
      <View style={[styles.details, isLarge && styles.stacked]}>
        <View style={styles.subject}>
          <TextComponent p1 bold black numberOfLines={lineLimit} adjustsFontSizeToFit>
            {title}
          </TextComponent>
          <TextComponent p2 mediumGrey>
            {subtitle}
          </TextComponent>
        </View>
        <TextComponent
          p2
          dark
          numberOfLines={2}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[styles.state, !isLarge && styles.beside]}
        >
          {state}
        </TextComponent>
      </View>
    </TouchableOpacity>
  );
}

/**
 * Later entries in a style array win, so `stacked` has to follow `details`, and `beside` has to
 * follow `state` to replace its `maxWidth`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16, paddingHorizontal: 20 },
  date: { alignItems: 'center' },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // For large font sizes.
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  subject: { flexGrow: 1, flexShrink: 1 },
  state: { flexShrink: 0, maxWidth: '100%', color: Colors.DARK_GREY },
  beside: { maxWidth: '40%', textAlign: 'right' },
});

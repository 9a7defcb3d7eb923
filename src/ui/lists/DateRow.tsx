import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { formatUtils } from '@/library';
import { useIsLargeText, useLineLimitUnlessLargeText, useTextScale } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface DatedRowProps {
  /** Its place stays free when this is no date. */
  date: Date;
  title: string;
  subtitle: string;
  /** Where it stands, in a word or two. */
  state: string;
  onPress(): void;
}

/** One entry of a history, under its day. The year is told when it isn't this one. */
export function DateRow({ date, title, subtitle, state, onPress }: DatedRowProps) {
  const isLarge = useIsLargeText();
  const lineLimit = useLineLimitUnlessLargeText(1);
  // As wide as the widest month, so that all rows begin at one edge.
  const minWidth = Math.max(40, 30 * useTextScale());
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16, paddingHorizontal: 20 },
  date: { alignItems: 'center' },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Large texts don't fit beside each other.
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  subject: { flexGrow: 1, flexShrink: 1 },
  state: { flexShrink: 0, maxWidth: '100%', color: Colors.DARK_GREY },
  beside: { maxWidth: '40%', textAlign: 'right' },
});

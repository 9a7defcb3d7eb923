import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Tag } from '@/ui/design-system';
import { useIsLargeText, useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface Line {
  description: string;
  /** Shown on the right. */
  amount?: string;
}

interface BaseRowProps extends Line {
  /** Tag after the description. */
  label?: string;
  sublines?: readonly Line[];
  /** If undefined, the row isn't a button. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyleAmount?: StyleProp<TextStyle>;
  testID?: string;
}

/** Row for a transaction or a similar record. */
export function BaseRow({
  description,
  amount,
  label,
  sublines = [],
  onPress,
  style,
  textStyleAmount,
  testID = 'transaction-row',
}: BaseRowProps) {
  const limit = useLineLimitUnlessLargeText(1);
  // Truncates the description only if the row opens a screen with the full text.
  const lineLimit = onPress && limit;
  const isLarge = useIsLargeText();
  const content = (
    <>
      <View style={[styles.line, isLarge && styles.wrapped]}>
        <TextComponent numberOfLines={lineLimit} style={[styles.text, styles.description]}>
          {description}
        </TextComponent>
        {label && <Tag kind="outline" label={label} accessibilityLabel={label} style={styles.tag} />}
        {amount && <TextComponent style={[styles.text, styles.amount, textStyleAmount]}>{amount}</TextComponent>}
      </View>
      {sublines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: index keys let `FlashList` reuse the views of a recycled row
        <View key={index} style={[styles.line, styles.subline, isLarge && styles.wrapped]}>
          <TextComponent style={[styles.smallText, styles.description]}>{line.description}</TextComponent>
          {line.amount && <TextComponent style={[styles.smallText, styles.amount]}>{line.amount}</TextComponent>}
        </View>
      ))}
    </>
  );
  if (!onPress) {
    return (
      <View accessible testID={testID} style={style}>
        {content}
      </View>
    );
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      testID={testID}
      style={style}
      onPress={() => {
        onPress();
        logFirebaseEvent('tap_transaction');
      }}
    >
      {content}
      <HitSlopArea hitSlop={ABOVE_AND_BELOW} />
    </TouchableOpacity>
  );
}

/** Extends the touch area up to the separators. */
const ABOVE_AND_BELOW = { top: 12, bottom: 12 };
/** For phones only. In browsers, a touch area beyond the edge would make the list scroll sideways. */
const HIT_SLOP = { ...ABOVE_AND_BELOW, left: 20, right: 20 };

const styles = StyleSheet.create({
  // A gap instead of margins, so that wrapped elements start at the left edge.
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  // For large font sizes.
  wrapped: { flexWrap: 'wrap' },
  text: { fontFamily: Fonts.REGULAR, fontSize: 16, lineHeight: 20, color: Colors.DARK_GREY },
  subline: { marginTop: 2 },
  smallText: { fontFamily: Fonts.REGULAR, fontSize: 12, lineHeight: 15, color: Colors.MEDIUM_GREY },
  description: { flexShrink: 1 },
  // Keeps the line height, although the tag is taller than the text.
  tag: { marginVertical: -2, alignSelf: 'center' },
  amount: { marginLeft: 'auto', paddingLeft: 4 },
});

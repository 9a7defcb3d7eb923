import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { TouchArea } from '@/ui/buttons/TouchArea';
import { Tag } from '@/ui/design-system';
import { useIsLargeText, useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface Line {
  description: string;
  /** Stands at the right. */
  amount?: string;
}

interface BaseRowProps extends Line {
  /** A tag behind the description. */
  label?: string;
  sublines?: readonly Line[];
  /** Without it the row only tells. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyleAmount?: StyleProp<TextStyle>;
  testID?: string;
}

/** One movement of money, or what is like one: what it was, how much, and smaller lines below. */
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
  // What is cut has to be told where the row leads.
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
        // biome-ignore lint/suspicious/noArrayIndexKey: a list draws its next row with the elements of the last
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
      <TouchArea hitSlop={ABOVE_AND_BELOW} />
    </TouchableOpacity>
  );
}

/** As far as the separators. */
const ABOVE_AND_BELOW = { top: 12, bottom: 12 };
/** In a browser, what reaches beyond the edge would let the list be pushed sideways. */
const HIT_SLOP = { ...ABOVE_AND_BELOW, left: 20, right: 20 };

const styles = StyleSheet.create({
  // The gap is the line's, so that what large texts push to one of its own begins at the edge.
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  // Large texts don't fit beside each other.
  wrapped: { flexWrap: 'wrap' },
  text: { fontFamily: Fonts.REGULAR, fontSize: 16, lineHeight: 20, color: Colors.DARK_GREY },
  subline: { marginTop: 2 },
  smallText: { fontFamily: Fonts.REGULAR, fontSize: 12, lineHeight: 15, color: Colors.MEDIUM_GREY },
  description: { flexShrink: 1 },
  // Higher than the line, which keeps its height.
  tag: { marginVertical: -2, alignSelf: 'center' },
  amount: { marginLeft: 'auto', paddingLeft: 4 },
});

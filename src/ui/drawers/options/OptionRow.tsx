/*
 * Renders one row of a menu: a text, an optional second text and an optional icon at the end. The
 * row doesn't remember whether it is selected. The parent passes `isSelected` and must update it
 * after `onPress`.
 */
import { Platform, type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { triggerHaptic } from '@/platform/haptics';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface OptionRowProps {
  value: string;
  subValue?: string;
  isSelected?: boolean;
  onPress(): void;
  /**
   * A disabled row ignores presses, so there is no haptic either.
   */
  disabled?: boolean;
  /** Shows a chevron, for a row that opens another page. A selected row shows a check mark instead. */
  chevron?: boolean;
  valueTextStyle?: StyleProp<TextStyle>;
  subValueTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** In browsers, the accessible name of a row is its whole text, so the row needs no `accessibilityLabel`. */
const IS_BROWSER = Platform.OS === 'web';

/**
 * Adds 12 points of touch area above and below the row. With one 20-point line and no second text,
 * that makes 44 points.
 */
const HIT_SLOP = { top: 12, bottom: 12 };

export function OptionRow({
  value,
  subValue,
  isSelected = false,
  onPress,
  disabled = false,
  chevron = false,
  valueTextStyle,
  subValueTextStyle,
  testID = 'option-row',
}: OptionRowProps) {
  // Limits `value` to one line, except with large text, where cutting it off would hide too much.
  // `subValue` has no limit and can wrap.
  const lineLimit = useLineLimitUnlessLargeText(1);
  // The haptic comes before `onPress`, so the member feels the press even if the handler takes
  // long.
  const press = () => {
    triggerHaptic('selection');
    onPress();
  };
  // The two icon conditions exclude each other, so a row never has both. For example, `chevron`
  // and `isSelected` together give only the check mark, and the chevron returns once the row is
  // deselected.
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="menuitem"
      accessibilityLabel={IS_BROWSER ? undefined : value}
      accessibilityHint={subValue}
      accessibilityState={{ selected: isSelected, disabled }}
      // Browsers don't support `aria-selected` on menu items.
      aria-current={isSelected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      disabled={disabled}
      onPress={press}
      style={styles.row}
    >
      <View style={styles.texts}>
        <TextComponent testID="option-value-text" numberOfLines={lineLimit} style={[styles.value, valueTextStyle]}>
          {value}
        </TextComponent>
        {subValue && (
          <TextComponent testID="option-sub-value-text" p2 mediumGrey style={[styles.subValue, subValueTextStyle]}>
            {subValue}
          </TextComponent>
        )}
      </View>
      {isSelected && <Icon testID="option-check" icon="check" size={20} color={Colors.PRIMARY} />}
      {chevron && !isSelected && (
        <Icon icon="chevron-right" size={22} color={Colors.MEDIUM_GREY} style={styles.chevron} />
      )}
      <HitSlopArea hitSlop={HIT_SLOP} />
    </TouchableOpacity>
  );
}

/**
 * `flexShrink` lets long texts give way, so that the icon keeps its place at the end of the row.
 * The negative margin moves the chevron 6 points further towards the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flexShrink: 1 },
  value: { fontSize: 16, lineHeight: 20, color: Colors.BLACK },
  subValue: { marginTop: 4 },
  chevron: { marginRight: -6 },
});

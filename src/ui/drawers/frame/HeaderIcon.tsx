/*
 * Shows an icon with an optional small label below it, either as a plain view or as a button. Both
 * variants share the same content, container style and test ID; the presence of `onPress` decides
 * between them.
 */
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface HeaderIconProps {
  iconName: string;
  /** `fontSize` and `color` set the size and the colour of the icon. */
  iconStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Makes the icon a button, which needs a `label` or an `accessibilityLabel`. */
  onPress?: () => void;
  /**
   * Has an effect only together with `onPress`, as does `accessibilityLabel`.
   */
  disabled?: boolean;
  label?: string;
  accessibilityLabel?: string;
  testID?: string;
}

/** Limits the font scale of the label, which would otherwise overlap the header's title. */
const LARGEST_SCALE = 1.3;

const HIT_SLOP = { top: 12, right: 12, bottom: 12, left: 12 };

export function HeaderIcon({
  iconName,
  iconStyle,
  containerStyle,
  onPress,
  disabled = false,
  label,
  accessibilityLabel = label,
  testID = 'wrapper-button',
}: HeaderIconProps) {
  // Splits the text style, because the icon takes its size and colour as props. For example, `{
  // fontSize: 30, margin: 4 }` gives size 30, the dark grey default and the style `{ margin: 4 }`.
  // Flattening an undefined style gives undefined, hence the empty object. A colour can also be a
  // platform colour object, which isn't passed on to the icon.
  const { fontSize = 24, color = Colors.DARK_GREY, ...style } = StyleSheet.flatten(iconStyle) ?? {};
  const labelSize = useLimitedSize(9, LARGEST_SCALE);
  const content = (
    <>
      <Icon icon={iconName} size={fontSize} color={typeof color === 'string' ? color : undefined} style={style} />
      {label && (
        <TextComponent centered primary style={{ fontSize: labelSize }}>
          {label}
        </TextComponent>
      )}
    </>
  );
  if (!onPress) {
    return (
      <View testID={testID} style={[styles.container, containerStyle]}>
        {content}
      </View>
    );
  }
  // The arrow function drops the press event, so `onPress` is called without arguments.
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.container, containerStyle]}
    >
      {content}
      <HitSlopArea hitSlop={HIT_SLOP} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
});

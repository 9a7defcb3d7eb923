/*
 * Renders a touchable list row from a text block, an optional icon and either a value or a
 * chevron. `ItemCell` builds the divider, the text and the right-hand element once, then places
 * them in one of two layouts, with the icon column on the left or on the right. Small helpers turn
 * props that accept a string or an element into views: strings get the default look, and elements
 * are rendered as they are. The row keeps no state, and its touch handlers go straight to the
 * touchable.
 */
import { memo, type ReactElement, type ReactNode } from 'react';
import {
  Image,
  PixelRatio,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableHighlight,
  type TouchableHighlightProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { testProperties } from '@/ui/testProperties';
import { TextComponent, type TextComponentProps } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { GRAY } from '@/ui/theme/sharedStyles';

type TouchProps = Pick<
  TouchableHighlightProps,
  | 'onPress'
  | 'onLongPress'
  | 'onPressIn'
  | 'onPressOut'
  | 'delayLongPress'
  | 'delayPressIn'
  | 'delayPressOut'
  | 'style'
  | 'accessible'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'underlayColor'
>;

/**
 * `memo` compares these props shallowly, so an inline element or callback that is new on each
 * render makes the cell render again.
 */
export interface ItemCellProps extends TouchProps {
  /** Title of the cell. */
  children?: ReactNode;
  /**
   * A function receives the default subtitle style and has to apply it itself. `subtitleStyle`
   * isn't passed to it.
   */
  subtitle?: string | ((style: TextStyle) => ReactElement);
  /** Shown on the right, instead of a chevron. */
  value?: string | ReactElement;
  /**
   * Also gives the row the button role for screen readers, even without `onPress`. The chevron
   * gives way to a `value`.
   */
  showDisclosureIndicator?: boolean;
  chevronColor?: string;
  /** URL of an image, or an element. */
  icon?: string | ReactElement;
  /**
   * Moves the icon column to the right and aligns the icon to the top. `disableLeft` has no effect
   * in this layout.
   */
  rightHandIcon?: boolean;
  /** Hides the left column with the icon. */
  disableLeft?: boolean;
  noBorder?: boolean;
  /**
   * Painted on the view inside the touchable, so that `underlayColor` can show through while the
   * row is pressed.
   */
  backgroundColor?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  /**
   * Used only for a title without a subtitle.
   */
  titleProps?: TextComponentProps;
  /**
   * In the default layout, this style applies to the view that also holds the divider. With
   * `rightHandIcon`, it applies to a view below the divider, which is a column unless this style
   * sets another direction.
   */
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Older list row, with an icon and a value or a chevron. */
export const ItemCell = memo(function ItemCell({
  children,
  subtitle,
  value,
  showDisclosureIndicator = false,
  chevronColor = Colors.MEDIUM_GREY,
  icon,
  rightHandIcon = false,
  disableLeft = false,
  noBorder = false,
  backgroundColor = 'white',
  titleStyle,
  subtitleStyle,
  titleProps,
  containerStyle,
  underlayColor = '#D9D9D9',
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  delayLongPress,
  delayPressIn,
  delayPressOut,
  style,
  accessible,
  accessibilityLabel,
  accessibilityHint,
  testID = 'item-cell',
}: ItemCellProps) {
  const touch = { onPress, onLongPress, onPressIn, onPressOut, delayLongPress, delayPressIn, delayPressOut };
  // Both columns contain this line at their top edge, so that together they draw it across the
  // whole row. With `disableLeft`, only the content column remains to draw it.
  const divider = !noBorder && <View style={styles.divider} />;
  const text = (
    <CellText subtitle={subtitle} titleStyle={titleStyle} subtitleStyle={subtitleStyle} titleProps={titleProps}>
      {children}
    </CellText>
  );
  // With a large font size, the title and the value would break within words.
  const isStacked = useIsLargeText() && typeof value === 'string';
  const disclosure = showDisclosureIndicator && !value ? <Chevron color={chevronColor} /> : <Value value={value} />;
  // `TouchableHighlight` accepts exactly one child, so each layout is wrapped in a single `cell`
  // view.
  return (
    <TouchableHighlight
      {...touch}
      style={style}
      accessible={accessible}
      focusable={Boolean(onPress)}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      accessibilityRole={onPress || showDisclosureIndicator ? 'button' : undefined}
      underlayColor={underlayColor}
      {...testProperties(testID)}
    >
      {rightHandIcon ? (
        <View style={[styles.cell, { backgroundColor }]}>
          <View style={styles.content}>
            {divider}
            <View style={containerStyle}>
              {text}
              {disclosure}
            </View>
          </View>
          <View style={styles.iconColumn}>
            {divider}
            <View style={styles.topIcon}>
              <CellIcon icon={icon} />
            </View>
          </View>
        </View>
      ) : (
        <View style={[styles.cell, { backgroundColor }]}>
          {!disableLeft && (
            <View style={styles.iconColumn}>
              {divider}
              <View style={styles.centeredIcon}>
                <CellIcon icon={icon} />
              </View>
            </View>
          )}
          <View style={[styles.content, containerStyle]}>
            {divider}
            <View style={[styles.row, isStacked && styles.stacked]}>
              {text}
              {disclosure}
            </View>
          </View>
        </View>
      )}
    </TouchableHighlight>
  );
});

/**
 * Without an icon this renders nothing, but the left column keeps its minimum width of 15 as an
 * indent. An image widens the column to 29 + 2 × 12 = 53.
 */
function CellIcon({ icon }: Pick<ItemCellProps, 'icon'>) {
  if (typeof icon !== 'string') {
    return icon;
  }
  return icon && <Image accessibilityIgnoresInvertColors source={{ uri: icon }} style={styles.image} />;
}

type CellTextProps = Pick<ItemCellProps, 'children' | 'subtitle' | 'titleStyle' | 'subtitleStyle' | 'titleProps'>;

function CellText({ children, subtitle, titleStyle, subtitleStyle, titleProps }: CellTextProps) {
  // `style` comes after the spread and would replace the style in `titleProps`, so that one is
  // merged in again, last, and wins over `titleStyle`.
  if (!subtitle) {
    return (
      <View style={[styles.text, styles.titleAlone]}>
        <TextComponent {...titleProps} style={[titleStyle, titleProps?.style]}>
          {children}
        </TextComponent>
      </View>
    );
  }
  // The title has 6 above it and the subtitle 6 below it, whereas a title alone has 12 on both
  // sides.
  return (
    <View style={styles.text}>
      {children && (
        <TextComponent bold style={[styles.title, titleStyle]}>
          {children}
        </TextComponent>
      )}
      {typeof subtitle === 'function' ? (
        subtitle(styles.subtitle)
      ) : (
        <TextComponent style={[styles.subtitle, subtitleStyle]}>{subtitle}</TextComponent>
      )}
    </View>
  );
}

function Chevron({ color }: { color: string }) {
  return <Icon icon="chevron-right" size={20} color={color} style={styles.chevron} />;
}

/**
 * Only strings get the right alignment and padding of `styles.value`. An element has to bring its
 * own.
 */
function Value({ value }: Pick<ItemCellProps, 'value'>) {
  if (typeof value !== 'string') {
    return value;
  }
  return value && <TextComponent style={styles.value}>{value}</TextComponent>;
}

/**
 * The divider is one physical pixel high: with a pixel ratio of 3, its height is 1/3. `marginLeft:
 * 'auto'` pushes the chevron or value to the right edge of the row, also after `stacked` has let
 * the value wrap onto its own line.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row', minHeight: Platform.OS === 'ios' ? 43 : 48 },
  divider: { height: 1 / PixelRatio.get(), backgroundColor: GRAY },
  iconColumn: { minWidth: 15 },
  centeredIcon: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  topIcon: { paddingTop: 20 },
  image: { width: 29, height: 29, borderRadius: 8, marginHorizontal: 12 },
  content: { flex: 1 },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  stacked: { flexWrap: 'wrap', paddingBottom: 6 },
  text: { flexShrink: 1 },
  titleAlone: { paddingVertical: 12 },
  title: { paddingTop: 6 },
  subtitle: { paddingBottom: 6 },
  chevron: { marginLeft: 'auto', paddingRight: 20 },
  value: { flexShrink: 1, marginLeft: 'auto', paddingLeft: 12, paddingRight: 20, textAlign: 'right' },
});

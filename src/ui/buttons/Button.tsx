/*
 * Draws a button either as a plain text or as a filled box. `Button` first settles the text and
 * the press handler, including the question of a warning button, and then hands both to one of two
 * inner components. Each of them registers its view in the shared `mainButtons` set and blocks
 * presses while disabled or loading. Props are compared deeply, so an inline style with the same
 * contents causes no new render, but an inline handler does, because functions are compared by
 * identity.
 */
import equal from 'fast-deep-equal/react';
import { memo, type ReactNode, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableHighlight,
  type TouchableHighlightProps,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { useRegisterLandmark } from '@/ui/layers/landmarks';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { DARK_GRAY, LIGHT, sharedStyles } from '@/ui/theme/sharedStyles';
import { type ButtonType, getButtonColors } from './buttonLooks';
import { HitSlopArea } from './HitSlopArea';
import { mainButtons } from './mainButtons';
import { useConfirmWithSecondPress } from './useConfirmWithSecondPress';

/**
 * `onPress` is redefined without a parameter, so callers can't depend on the press event.
 */
export interface ButtonProps extends Omit<TouchableHighlightProps, 'onPress' | 'disabled' | 'children'> {
  type?: ButtonType;
  /** Overrides `title`, which overrides a string in `children`. */
  label?: string;
  title?: string;
  /** Anything except a string replaces the button's whole content. */
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Blocks presses like `disabled`, but keeps the colours of the button's type.
   */
  loading?: boolean;
  /** Replaces the label with the spinner while loading. */
  centeredSpinner?: boolean;
  /**
   * Comes after the spinner's own position in the style array, so it can move the spinner.
   */
  loadingStyle?: StyleProp<ViewStyle>;
  icon?: string;
  /**
   * Replaces the background of the type, even while the button is disabled. Without another border
   * colour, it colours the border too.
   */
  colorBg?: string;
  /**
   * Also the colour of the spinner and of the underlay that appears during a press.
   */
  colorFg?: string;
  colorBorder?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** With type "warning", the first press asks for confirmation and the second calls `onPress`. */
export const Button = memo(function Button({ type = 'primary', label, title, onPress, style, ...props }: ButtonProps) {
  const { t } = useL10n();
  const question = useConfirmWithSecondPress();
  const press = () => {
    // `question.press()` changes state, so it must run once per press. The check of the type comes
    // first and keeps other buttons from ever asking.
    if (type !== 'warning' || question.press()) {
      onPress?.();
    }
  };
  // The question takes the place of the label, which also gives it priority over a string in
  // `children`. If both `label` and `title` are undefined, the inner component falls back to
  // `children`.
  const text = question.isAsking ? t('button-label-confirm', 'Are you sure?') : (label ?? title);
  if (type === 'plain') {
    return <PlainButton {...props} label={text} onPress={press} style={style} />;
  }
  return <FilledButton {...props} type={type} label={text} onPress={press} style={style} />;
}, equal);

/**
 * "send" becomes "send-text". Without a `testID`, the text gets none either.
 */
function getTextIdentifier(testID: string | undefined): string | undefined {
  return testID && `${testID}-text`;
}

/**
 * The spread props follow the default role and touch target, so callers can replace these.
 * `disabled` comes after them and combines both blocking states. Only `disabled` greys the text;
 * there is no spinner for `loading`.
 */
function PlainButton({ label, children, textStyle, testID, disabled, loading, ...props }: ButtonProps) {
  const self = useRegisterLandmark(mainButtons, { isFilled: false });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={PLAIN_HIT_SLOP}
      {...props}
      ref={self}
      testID={testID}
      disabled={disabled || loading}
    >
      <TextComponent
        testID={getTextIdentifier(testID)}
        style={[styles.plainText, textStyle, disabled && styles.plainDisabled]}
      >
        {label ?? children}
      </TextComponent>
      <HitSlopArea hitSlop={PLAIN_HIT_SLOP} />
    </TouchableOpacity>
  );
}

function FilledButton({
  type = 'primary',
  label,
  children,
  disabled = false,
  loading = false,
  centeredSpinner = false,
  loadingStyle,
  icon,
  colorBg,
  colorFg,
  colorBorder,
  style,
  textStyle,
  testID,
  hitSlop,
  onShowUnderlay,
  onHideUnderlay,
  ...props
}: ButtonProps) {
  // Follows the underlay's callbacks, so the text changes colour together with the background.
  const [isDepressed, setIsDepressed] = useState(false);
  // "disabled" is looked up like a type and takes precedence over the real one.
  const look = getButtonColors(disabled ? 'disabled' : type);
  // Judged by the colours of the type, not by `colorBg`. For example, "primaryTransparent" has the
  // background `LIGHT` and doesn't count as filled, whatever custom background it gets.
  const self = useRegisterLandmark(mainButtons, { isFilled: look.background !== LIGHT });
  const background = colorBg ?? look.background;
  const foreground = colorFg ?? look.foreground;
  // With "primary" and the `colorBg` "#123456", the border is "#123456" as well, because that type
  // has no border. "transparentBordered" keeps its `GRAY` border with the same `colorBg`.
  const border = colorBorder ?? look.border ?? background;
  const lineLimit = useLineLimitUnlessLargeText(2);
  // The icon is left out in this case, but the text is only made transparent: it still takes up
  // its space, so the button doesn't shrink to the size of the dots.
  const isSpinnerAlone = loading && centeredSpinner;
  // An empty `label` still wins over `children`, because `??` skips only null and undefined.
  const text = label ?? (typeof children === 'string' ? children : undefined);
  // While pressed, the button swaps its text and background colours.
  const color = isDepressed ? background : foreground;

  return (
    <TouchableHighlight
      accessibilityRole="button"
      // For iOS and Android. Browsers use `aria-busy`.
      accessibilityState={{ busy: loading }}
      aria-busy={loading}
      {...props}
      ref={self}
      hitSlop={hitSlop}
      testID={testID}
      disabled={disabled || loading}
      underlayColor={foreground}
      onShowUnderlay={() => {
        // The caller's handlers were taken out of `props` because these functions replace them.
        // They have to be called here or they would be lost.
        setIsDepressed(true);
        onShowUnderlay?.();
      }}
      onHideUnderlay={() => {
        setIsDepressed(false);
        onHideUnderlay?.();
      }}
      style={[sharedStyles.secondaryButton, styles.button, { backgroundColor: background, borderColor: border }, style]}
    >
      {children && typeof children !== 'string' ? (
        <View>{children}</View>
      ) : (
        <View style={styles.content}>
          {icon && !isSpinnerAlone && <Icon icon={icon} size={15} color={color} style={styles.icon} />}
          {text !== undefined && (
            <TextComponent
              numberOfLines={lineLimit}
              testID={getTextIdentifier(testID)}
              aria-live={type === 'warning' ? 'polite' : undefined}
              style={[sharedStyles.buttonText, styles.text, { color }, textStyle, isSpinnerAlone && styles.hidden]}
            >
              {text}
            </TextComponent>
          )}
          {loading && (
            <BouncingDots
              color={foreground}
              style={[centeredSpinner ? styles.centeredSpinner : styles.spinner, loadingStyle]}
            />
          )}
          {typeof hitSlop === 'object' && hitSlop && <HitSlopArea hitSlop={hitSlop} />}
        </View>
      )}
    </TouchableHighlight>
  );
}

/** Extends the touch target of a line of text to 44 points. */
const PLAIN_HIT_SLOP = { top: 14, bottom: 14, left: 14, right: 14 };

/**
 * `button` comes after the shared style in the array, so its automatic height and its minimum of
 * 48 win. Both spinner styles are absolute, which keeps the label in place when loading starts.
 */
const styles = StyleSheet.create({
  // The button grows with the font size.
  button: { height: 'auto', minHeight: 48 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  icon: { marginRight: 20 },
  // Breaks a word that is wider than the button.
  text: { flexShrink: 1, minWidth: 0 },
  hidden: { opacity: 0 },
  // The dots bounce upwards, so they start slightly below the centre of the button.
  spinner: { position: 'absolute', right: 20, top: '50%', marginTop: -11 },
  // Without offsets, an absolute view is centred by its parent's `justifyContent`.
  centeredSpinner: { position: 'absolute' },
  plainText: { color: Colors.SECONDARY, fontSize: 14, fontFamily: Fonts.SEMIBOLD },
  plainDisabled: { color: DARK_GRAY },
});

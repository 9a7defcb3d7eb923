/*
 * Renders a password input inside a bordered box, next to a button that switches between hidden
 * and readable text. The parent owns the password through `value` and `onChangeText`, while the
 * component keeps only whether the text is hidden and whether the input has focus. Focus decides
 * the border and, together with the value, whether the button appears. The hidden state decides
 * which text the parent receives: a hidden password is reported as typed, a visible one goes
 * through `normalizePassword` first.
 */
import { type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
} from 'react-native';
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { withoutOutline } from './fieldStyles';
import { NO_AUTOCORRECT } from './InputPassword';
import { setInputKind } from './inputKind';
import { getFontScaleProps } from './textScale';
import { normalizePassword } from './typedText';

interface VInputPasswordProps extends Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur'> {
  label?: string;
  /**
   * Only its truthiness matters here: null, false and an empty string keep the normal border. The
   * message itself isn't rendered.
   */
  error?: string | readonly string[] | boolean | null;
  style?: StyleProp<TextStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
  ref?: Ref<TextInputInstance>;
}

/** The password field of the older screens, with a "Show" or "Hide" button. */
export function VInputPassword({ label, error, style, onFocus, onBlur, onChangeText, ...props }: VInputPasswordProps) {
  const { t } = useL10n();
  // Blur doesn't reset this, so a password that is shown stays readable until the button is
  // pressed again or the field unmounts.
  const [isHidden, setIsHidden] = useState(true);
  const [isFocused, setIsFocused] = useState(false);
  // An empty field without focus has no button. If the parent passes no `value`, the button shows
  // only during focus.
  const hasToggle = isFocused || Boolean(props.value);
  // A bottom margin in `style` applies to the surrounding box, not to the text input.
  const { marginBottom = sharedStyles.formBox.marginBottom } = StyleSheet.flatten(style) ?? {};
  return (
    <View
      style={[
        sharedStyles.formBox,
        styles.box,
        { marginBottom },
        Boolean(error) && sharedStyles.borderError,
        isFocused && styles.focusedBox,
      ]}
    >
      <TextInput
        accessibilityLabel={label ?? t('password-label', 'Password')}
        placeholderTextColor={Colors.MEDIUM_GREY}
        {...getFontScaleProps()}
        {...NO_AUTOCORRECT}
        {...props}
        secureTextEntry={isHidden}
        style={[style, sharedStyles.textBox, styles.field]}
        onFocus={() => {
          setIsFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setIsFocused(false);
          onBlur?.();
        }}
        onChangeText={(text) => onChangeText?.(isHidden ? text : normalizePassword(text))}
      />
      {hasToggle && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={
            isHidden ? t('password-button-show', 'Show password') : t('password-button-hide', 'Hide password')
          }
          onPress={() => setIsHidden(!isHidden)}
          style={styles.toggle}
        >
          <TextComponent>
            {isHidden ? t('password-label-show', 'Show') : t('password-label-hide', 'Hide')}
          </TextComponent>
        </TouchableOpacity>
      )}
    </View>
  );
}
VInputPassword.displayName = 'InputPassword';
setInputKind(VInputPassword, 'text');

/**
 * The box has a minimum height instead of a fixed one, so that it can grow with its content.
 * `field` comes after the caller's style and resets the margin that the box has already taken
 * over.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', height: 'auto', minHeight: sharedStyles.formBox.height, padding: 0 },
  focusedBox: { borderColor: Colors.NEVER_RED, borderWidth: 2 },
  field: { flex: 1, minWidth: 0, height: 'auto', borderWidth: 0, marginBottom: 0, ...withoutOutline },
  toggle: { minWidth: 44, paddingHorizontal: 12, justifyContent: 'center' },
});

import { memo, useContext, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { FloatingLabelContext } from './FloatingLabelContext';
import { PlainTextInput, type PlainTextInputProps } from './PlainTextInput';
import { normalizePassword } from './typedText';

export interface InputPasswordProps extends PlainTextInputProps {
  /** Hides the eye button, so that the password can't be shown. The space for the button remains. */
  hideIcons?: boolean;
}

/** Keyboards correct and learn visible text, including a password after the member has pressed "Show password". */
export const NO_AUTOCORRECT = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  // Smart insertion would add spaces around a pasted password.
  smartInsertDelete: false,
} as const;

/** A password field with an eye button that shows and hides the password. */
export const InputPassword = memo(function InputPassword({
  hideIcons = false,
  style,
  onChangeText,
  ...props
}: InputPasswordProps) {
  const { t } = useL10n();
  const { isActive } = useContext(FloatingLabelContext);
  const [isHidden, setIsHidden] = useState(true);
  return (
    <>
      <PlainTextInput
        {...NO_AUTOCORRECT}
        {...props}
        secureTextEntry={isHidden}
        style={[styles.field, style]}
        onChangeText={(text) => onChangeText?.(isHidden ? text : normalizePassword(text))}
      />
      {isActive && !hideIcons && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={
            isHidden ? t('password-button-show', 'Show password') : t('password-button-hide', 'Hide password')
          }
          accessibilityHint={t('password-hint-toggle', 'Show or hide password input')}
          onPress={() => setIsHidden(!isHidden)}
          style={styles.toggle}
        >
          <Icon icon={isHidden ? 'eye-off' : 'eye'} size={20} color={Colors.MEDIUM_GREY} />
        </TouchableOpacity>
      )}
    </>
  );
});

const TOGGLE_WIDTH = 44;

const styles = StyleSheet.create({
  field: { paddingRight: TOGGLE_WIDTH },
  toggle: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: TOGGLE_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

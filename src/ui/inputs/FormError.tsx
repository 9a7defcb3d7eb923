/*
 * Shows one translated error message under a field, with an optional icon, and describes it to
 * screen readers. The outer component decides whether there is anything to show; the inner one
 * translates the text, registers the line together with its field and renders it.
 */
import { memo } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { TextScaledIcon } from '@/ui/icon/TextScaledIcon';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { Colors } from '@/ui/theme/Colors';
import { useRegisterErrorLine } from './errorLines';
import { useLineLimitUnlessLargeText } from './textScale';

interface FormErrorProps {
  error?: string;
  /** Label of the invalid field. Screen readers read it before the error. */
  field?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Colours both the icon and the text. `textStyle` is applied later and can change the text
   * alone.
   */
  color?: string;
  hideIcon?: boolean;
  /** Shows the whole text instead of truncating it to one line. */
  expanded?: boolean;
}

/**
 * An empty string counts as no error: `InputMasked` joins its errors and passes an empty string if
 * there are none. The hooks sit in `ErrorLine`, so nothing is registered until there is an error.
 */
export const FormError = memo(function FormError({ error, ...props }: FormErrorProps) {
  return error ? <ErrorLine {...props} error={error} /> : null;
});

function ErrorLine({
  error,
  field,
  style,
  textStyle,
  color = Colors.RED,
  hideIcon,
  expanded,
}: FormErrorProps & { error: string }) {
  const lineLimit = useLineLimitUnlessLargeText(1);
  const { t } = useL10n();
  const text = useTranslatedSentence()(error);
  // Registers the translated text, so that the description matches what is displayed.
  const { line, description } = useRegisterErrorLine(text, field);
  return (
    <View
      ref={line}
      accessible
      accessibilityRole="none"
      // In browsers, the accessible name leaves out the field's label, so that only the input has that name.
      accessibilityLabel={Platform.OS === 'web' ? text : description}
      accessibilityHint={t('form-error-hint', 'This is an error message')}
      aria-live="polite"
      {...testProperties('form-error')}
      style={[styles.line, style]}
    >
      {!hideIcon && (
        <TextScaledIcon aria-hidden icon="x-circle" size={12} lineHeight={15} color={color} style={styles.icon} />
      )}
      <View style={styles.column}>
        <TextComponent
          numberOfLines={expanded ? undefined : lineLimit}
          {...testProperties('form-error-text')}
          style={[styles.text, { color }, textStyle]}
        >
          {text}
        </TextComponent>
      </View>
    </View>
  );
}

/**
 * The text's font size and line height match the icon's `size` of 12 and `lineHeight` of 15.
 * Change them together, or the icon no longer sits in the middle of the first line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 8 },
  icon: { marginRight: 4 },
  column: { flex: 1, marginRight: 10 },
  text: { fontSize: 12, lineHeight: 15 },
});

import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { TextIcon } from '@/ui/icon/TextIcon';
import { useLineLimit } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { tokens } from './tokens';

interface VDSFormErrorProps {
  error?: string;
  errorTextStyle?: StyleProp<TextStyle>;
  hideIcon?: boolean;
  /** Lets a long text take as many lines as it needs. */
  expanded?: boolean;
}

/** The red line under a field of the design system. */
export const VDSFormError = memo(function FormError({ error, errorTextStyle, hideIcon, expanded }: VDSFormErrorProps) {
  const lineLimit = useLineLimit(1);
  if (!error) {
    return null;
  }
  return (
    <View
      accessible
      accessibilityRole="none"
      accessibilityLabel={error}
      accessibilityHint="This is an error message"
      aria-live="polite"
      style={styles.line}
    >
      {!hideIcon && (
        <TextIcon
          aria-hidden
          icon="x-circle"
          size={12}
          lineHeight={15}
          color={tokens.color.system.errorDark}
          style={styles.icon}
        />
      )}
      <View style={styles.column}>
        <TextComponent p3 numberOfLines={expanded ? undefined : lineLimit} style={[styles.text, errorTextStyle]}>
          {error}
        </TextComponent>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', marginTop: 4 },
  icon: { marginRight: 4 },
  column: { flex: 1, marginRight: 10 },
  text: { color: tokens.color.system.errorDark },
});

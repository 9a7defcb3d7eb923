/*
 * Adds an optional title and a default label to `FloatingAmountInput`. Other props are passed on,
 * but the label and the accessibility label come after the spread, so they win over an
 * `accessibilityLabel` from the caller.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { TextComponent } from '@/ui/text/TextComponent';

interface AmountInputProps extends ComponentProps<typeof FloatingAmountInput> {
  /** Shown above the field. */
  title?: string;
}

export const AmountInput = memo(function AmountInput({ title, label, ...props }: AmountInputProps) {
  const { t } = useL10n();
  // Only a missing label gets the default. An empty string is kept, because `??` replaces just
  // null and undefined.
  const shownLabel = label ?? t('card-controls-input-label-limit-increase', 'Amount');
  return (
    <View>
      {title && (
        <TextComponent p1 bold style={styles.title}>
          {title}
        </TextComponent>
      )}
      <FloatingAmountInput
        {...props}
        label={shownLabel}
        // Includes the title, because a screen can have several fields with the label "Amount".
        accessibilityLabel={title && `${shownLabel}, ${title}`}
      />
    </View>
  );
});

const styles = StyleSheet.create({ title: { marginBottom: 12 } });

import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { TextComponent } from '@/ui/text/TextComponent';

interface AmountInputProps extends ComponentProps<typeof FloatingAmountInput> {
  /** Stands above the field. */
  title?: string;
}

/** A money field with a title of its own. */
export const AmountInput = memo(function AmountInput({ title, label, ...props }: AmountInputProps) {
  const { t } = useL10n();
  return (
    // Several fields of one screen may be named "Amount".
    <View role="group" aria-label={title}>
      {title && (
        <TextComponent p1 bold style={styles.title}>
          {title}
        </TextComponent>
      )}
      <FloatingAmountInput {...props} label={label ?? t('card-controls-input-label-limit-increase', 'Amount')} />
    </View>
  );
});

const styles = StyleSheet.create({ title: { marginBottom: 12 } });

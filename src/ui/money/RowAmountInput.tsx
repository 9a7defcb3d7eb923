/*
 * Shows an amount field as a row of a form, with the label on the left and the amount aligned to
 * the right. A tap elsewhere in the row focuses the field through a ref, so the whole row acts as
 * the touch target.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type TextInputInstance } from 'react-native';
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { TransferAmountInput, type TransferAmountInputProps } from './TransferAmountInput';

/**
 * Takes its types from `TransferAmountInput`, so that the two can't drift apart. `amount` is
 * passed on as `value`.
 */
interface RowAmountInputProps extends Pick<TransferAmountInputProps, 'setFieldValue' | 'error'> {
  amount: TransferAmountInputProps['value'];
}

export function RowAmountInput({ amount, setFieldValue, error }: RowAmountInputProps) {
  const { t } = useL10n();
  // Null until the field is mounted, so `onPress` uses `?.`.
  const input = useRef<TextInputInstance>(null);
  return (
    // Not focusable, because screen readers and keyboards use the text field inside the row.
    <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={styles.row}>
      <TextComponent aria-hidden numberOfLines={1} semiBold dark style={styles.label}>
        {t('transfer-form-label-amount', 'Amount')}
      </TextComponent>
      <TransferAmountInput
        ref={input}
        doNotFocus
        value={amount}
        setFieldValue={setFieldValue}
        error={error}
        selectionColor={Colors.BLACK}
        containerStyle={styles.field}
        style={styles.amount}
      />
    </Pressable>
  );
}

/**
 * The negative margin takes 12 points off the field at the top and at the bottom. For example, a
 * field 44 points high would add only 44 - 24 = 20 to the row, the line height of the label.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginRight: 20, lineHeight: 20 },
  // Keeps the row as high as other rows, although the field is taller than its text.
  field: { flex: 1, marginVertical: -12 },
  amount: { fontSize: 16, lineHeight: 20, fontFamily: Fonts.BOLD, color: Colors.BLACK, textAlign: 'right' },
});

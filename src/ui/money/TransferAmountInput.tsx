/*
 * Renders a controlled amount field whose text is derived from `value` on each render, so the form
 * owns the amount and the component keeps no copy. A keystroke goes through `change`, which parses
 * the whole text and hands an accepted amount to `setFieldValue`. The form's next `value` is then
 * formatted again, and that text also determines the font size and the cursor props.
 */
import { type Ref, useImperativeHandle } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { INPUT_HIT_SLOP } from '@/constants';
import { useFocusAfterNavigating } from '@/hooks/focus/useFocusAfterNavigating';
import { useL10n } from '@/l10n';
import { type Cents, formatUtils } from '@/library';
import { FormError } from '@/ui/inputs/FormError';
import { withoutOutline } from '@/ui/inputs/fieldStyles';
import { getFontScaleProps } from '@/ui/inputs/textScale';
import { parseTypedAmount } from '@/ui/inputs/typedAmount';
import { useAmountCursor } from '@/ui/inputs/useAmountCursor';
import { KATextInput } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useAmountSize } from './useAmountSize';

export interface TransferAmountInputProps {
  value: Cents;
  /** Sets the value of the form field "amount". */
  setFieldValue(name: 'amount', amount: Cents, shouldValidate: boolean): void;
  /** No maximum if undefined or 0. */
  maximum?: Cents;
  /** Disables the automatic focus after the screen transition. */
  doNotFocus?: boolean;
  autoFocus?: boolean;
  error?: string;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  selectionColor?: ColorValue;
  ref?: Ref<TextInputInstance>;
}

/** Large amount field of the older forms. Digits are entered from the right, as on a cash register. */
export function TransferAmountInput({
  value,
  setFieldValue,
  maximum = 0,
  doNotFocus,
  autoFocus,
  error,
  style,
  containerStyle,
  selectionColor = Colors.NEVER_RED,
  ref,
}: TransferAmountInputProps) {
  const { t } = useL10n();
  const input = useFocusAfterNavigating(doNotFocus, true);
  // `useFocusAfterNavigating` supplies the ref that is attached to the text input, so the caller's
  // `ref` is pointed at the same instance instead of taking its place.
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => input.current, [input]);
  const shown = formatUtils.currency(value);
  // Measured on the formatted text, so its separators count towards the length. A text of 12
  // characters gets 44 * 9 / 12 = 33, before the division by the text scale. A font size in
  // `style` overrides this one, because `style` comes later in the array.
  const size = useAmountSize(shown);
  const change = (text: string) => {
    const typed = parseTypedAmount(text);
    // Text that can't be parsed or exceeds the maximum is dropped without an error message, so
    // `value` and the shown amount stay as they were. With a `maximum` of 500, 500 is accepted and
    // 501 isn't; with 0, both are.
    if (typed !== undefined && (maximum === 0 || typed <= maximum)) {
      setFieldValue('amount', typed, true);
    }
  };
  const label = t('transfer-form-label-amount', 'Amount');
  return (
    <View style={containerStyle}>
      <KATextInput
        {...getFontScaleProps()}
        {...useAmountCursor(shown)}
        ref={input}
        Component={TextInput}
        testID="amount-input"
        accessibilityLabel={label}
        value={shown}
        onChangeText={change}
        autoFocus={autoFocus}
        keyboardType="number-pad"
        returnKeyType="done"
        selectionColor={selectionColor}
        hitSlop={INPUT_HIT_SLOP}
        style={[styles.amount, size, style]}
      />
      <FormError field={label} error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  amount: {
    // Minimum height of a touch target.
    minHeight: 44,
    padding: 0,
    fontFamily: Fonts.MATIERE.BOLD,
    color: Colors.NEVER_RED,
    ...withoutOutline,
  },
});

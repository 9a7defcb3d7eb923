import { type Cents, formatUtils } from '@/library';
import {
  KeyboardAvoidingTextInput,
  type KeyboardAvoidingTextInputProps,
} from '@/ui/keyboard/KeyboardAvoidingTextInput';
import { parseTypedAmount } from './typedAmount';
import { useAmountCursor } from './useAmountCursor';

interface FloatingAmountInputProps
  extends Pick<
    KeyboardAvoidingTextInputProps,
    'label' | 'accessibilityLabel' | 'error' | 'editable' | 'unEditableStyle' | 'customContainerStyle' | 'testID'
  > {
  amount?: Cents | null;
  setAmount?: (amount: Cents) => void;
  /** Called instead of `setAmount(0)` when the member clears the field. Only for optional amounts. */
  onEmpty?: () => void;
  /** Hides the cents, so that the member types whole dollars. `amount` stays in cents. */
  showDollars?: boolean;
}

/** An amount field that fills from the right, like a cash register: typing 5 and 0 shows $0.05, then $0.50. */
export function FloatingAmountInput({
  amount,
  setAmount,
  onEmpty,
  label,
  accessibilityLabel,
  error,
  showDollars = false,
  editable = true,
  unEditableStyle,
  customContainerStyle,
  testID = 'amount-input',
}: FloatingAmountInputProps) {
  const shown = formatUtils.currency(amount, { truncate: showDollars });
  return (
    <KeyboardAvoidingTextInput
      {...useAmountCursor(shown)}
      value={shown}
      onChangeText={(text) => {
        const typed = parseTypedAmount(text, showDollars);
        // Typing a zero and deleting the last digit both result in 0, but only deleting clears the field.
        const isZeroTyped = text.startsWith('0') || (amount === 0 && text.startsWith(shown));
        if (typed === 0 && onEmpty && !isZeroTyped) {
          onEmpty();
        } else if (typed !== undefined) {
          setAmount?.(typed);
        }
      }}
      keyboardType="number-pad"
      returnKeyType="done"
      label={label}
      accessibilityLabel={accessibilityLabel}
      error={error}
      editable={editable}
      unEditableStyle={unEditableStyle}
      customContainerStyle={customContainerStyle}
      testID={testID}
    />
  );
}

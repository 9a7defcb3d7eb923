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
  /** For an amount that may be left out: called when the field is emptied, which otherwise gives an amount of nothing. */
  onEmpty?: () => void;
  /** Shows and edits whole dollars only. */
  showDollars?: boolean;
}

/** The money field. Digits enter from the right, like on a till. */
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
        // Of an amount that is being deleted, less is left than "$0.00". Behind that, more zeros may be typed.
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

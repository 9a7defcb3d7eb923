import { type ComponentType, type ReactNode, type Ref, useState } from 'react';
import { Platform, StyleSheet, type TextInputInstance, type TextInputProps } from 'react-native';
import { ERROR } from '@/ui/theme/sharedStyles';
import { FormError } from './FormError';
import { setInputKind } from './inputKind';
import { getMask, isInvalidDate, type Mask, type MaskedInputValue, type TypedValue } from './masks';
import { useAmountCursor } from './useAmountCursor';
import type { FieldErrors } from './useErrorManagement';
import { VTextInput } from './VTextInput';

/** Props that InputMasked passes to its `renderTextInput` component. */
interface DrawnInputProps extends Omit<TextInputProps, 'onFocus' | 'onBlur' | 'onSubmitEditing'> {
  label?: string;
  error?: FieldErrors;
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  ref?: Ref<TextInputInstance>;
}

interface InnerProps extends Omit<DrawnInputProps, 'value' | 'onChangeText' | 'label'>, Partial<Mask> {
  type?: string;
  value?: MaskedInputValue;
  // A method, so that TypeScript lets a parent accept only strings or only dates.
  onChangeText?(value: TypedValue): void;
  /** Called after each edit with the formatted text that the field shows. */
  onDisplayText?: (text: string) => void;
  /** Component that renders the text input. VTextInput if undefined. */
  renderTextInput?: ComponentType<DrawnInputProps>;
  inputLabel?: string;
}

interface InputMaskedProps<Type extends string> extends Omit<InnerProps, 'onChangeText'> {
  /**
   * "dob", "tin", "ein", "currency", "routing", "accountNumber", "memberNumber", "zipCode", "phone", "code" or "name".
   * Any other type has no mask.
   */
  type?: Type;
  /** Called with a Date for "dob" ("" while it is incomplete), and with dollars such as "12.30" for "currency". */
  onChangeText?(value: Type extends 'dob' ? Date | '' : string): void;
}

const NUMERIC_KEYBOARD = Platform.select({ ios: 'decimal-pad', default: 'phone-pad' } as const);

/** For account numbers that can contain letters or an equals sign, which number pads lack. */
export const KEYBOARD_WITH_LETTERS = Platform.select({ ios: 'numbers-and-punctuation', default: 'default' } as const);

/** Keyboards by `type`. Types that aren't listed use NUMERIC_KEYBOARD. */
const KEYBOARDS: Partial<Record<string, Pick<TextInputProps, 'keyboardType' | 'autoCapitalize'>>> = {
  phone: { keyboardType: 'phone-pad' },
  accountNumber: { keyboardType: 'number-pad' },
  // Member numbers can contain a dash, which the number pad on iOS lacks.
  memberNumber: { keyboardType: Platform.select({ ios: 'numbers-and-punctuation', default: 'numeric' }) },
  name: { keyboardType: 'default', autoCapitalize: 'words' },
};

function isSameValue(one: MaskedInputValue, other: MaskedInputValue): boolean {
  return one instanceof Date && other instanceof Date
    ? Object.is(one.getTime(), other.getTime())
    : Object.is(one, other);
}

function UncontrolledInput({
  type,
  value,
  onChangeText,
  onDisplayText,
  onSubmitEditing,
  sanitizeText,
  valueFromText,
  textFromValue,
  masked,
  formatted,
  renderTextInput: Drawn = VTextInput,
  inputLabel,
  error,
  ...props
}: InnerProps) {
  const mask = getMask(type);
  const { keyboardType } = { keyboardType: NUMERIC_KEYBOARD, ...KEYBOARDS[type ?? ''], ...props };
  const sanitize = sanitizeText ?? mask.sanitizeText;
  const readText = valueFromText ?? mask.valueFromText;
  const writeValue = textFromValue ?? mask.textFromValue;

  const [isFocused, setIsFocused] = useState(false);
  const [text, setText] = useState(() => writeValue(value));
  // The text exactly as typed, after an edit in its middle. Formatting it would move the cursor.
  const [editedInside, setEditedInside] = useState<string>();
  const [knownValue, setKnownValue] = useState(value);
  if (!isSameValue(value, knownValue)) {
    setKnownValue(value);
    // While a date is incomplete, the parent passes back an empty value, which must not clear the typed text.
    if (!isSameValue(value, readText(text))) {
      setText(writeValue(value));
      setEditedInside(undefined);
    }
  }

  const show = (isFocused ? masked : formatted) ?? (isFocused ? mask.masked : mask.formatted);
  const shown = editedInside ?? show(text);
  const { onFocus, ...amountSelection } = useAmountCursor(shown);
  const isAmount = type === 'currency';
  // An incomplete date shows no error while the member types, unless the parent reports one. "Required" is then
  // replaced with "Please enter a valid date", because the date isn't missing.
  const isWrongDate = isInvalidDate(type, text) && (!isFocused || text.length === 8 || Boolean(error));
  const shownError = isWrongDate ? 'Please enter a valid date' : error;

  const edit = (typed: string) => {
    const newText = sanitize(typed);
    // If the last character is unchanged, the edit was in the middle. Formatting would then move the cursor to another
    // digit, because phones keep its distance from the end of the text.
    const isInside = !isAmount && typed !== '' && typed.at(-1) === shown.at(-1);
    if (isInside && typed.at(-1) === text.at(-1) && newText === sanitize(typed.slice(0, -1))) {
      // The number already has its maximum length, so the new digit would cut off the last one.
      return;
    }
    setText(newText);
    // Some Android keyboards insert a word again if the application changes the text before the word ends.
    const isHeld = keyboardType === 'default' && Platform.OS === 'android';
    setEditedInside(isInside || isHeld ? typed : undefined);
    onChangeText?.(readText(newText) ?? '');
    onDisplayText?.(show(newText));
  };
  return (
    <>
      <Drawn
        autoCapitalize="none"
        autoCorrect={false}
        {...KEYBOARDS[type ?? '']}
        {...props}
        keyboardType={keyboardType}
        {...(isAmount && amountSelection)}
        label={inputLabel}
        error={shownError}
        value={shown}
        onChangeText={edit}
        onSubmitEditing={() => onSubmitEditing?.()}
        onFocus={() => {
          setIsFocused(true);
          onFocus();
        }}
        onBlur={() => {
          setIsFocused(false);
          setEditedInside(undefined);
        }}
      />
      {Drawn === VTextInput && (
        <FormError
          field={inputLabel}
          error={[shownError].flat().join(', ')}
          // The same colour as the other errors in the older form (boundForm).
          color={ERROR}
          hideIcon
          expanded
          style={styles.error}
        />
      )}
    </>
  );
}
UncontrolledInput.displayName = 'InputMasked';

/** A text input that formats its value while the member types, such as a date of birth or an account number. */
export const InputMasked: <Type extends string = string>(props: InputMaskedProps<Type>) => ReactNode = setInputKind(
  UncontrolledInput,
  'masked',
);

const styles = StyleSheet.create({ error: { marginTop: 0, marginBottom: 10 } });

import { type ComponentType, type ReactNode, type Ref, useState } from 'react';
import { Platform, StyleSheet, type TextInputInstance, type TextInputProps } from 'react-native';
import { ERROR } from '@/ui/theme/sharedStyles';
import { FormError } from './FormError';
import { setInputKind } from './inputKind';
import { getMask, isInvalidDate, type Mask, type MaskedInputValue, type TypedValue } from './masks';
import { useAmountCursor } from './useAmountCursor';
import type { FieldErrors } from './useErrorManagement';
import { VTextInput } from './VTextInput';

/** What an input gets that a masked one is drawn with. */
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
  // Written as a method, so that an owner of one type needn't expect the values of all.
  onChangeText?(value: TypedValue): void;
  /** Gets the text as it is shown, after each edit. */
  onDisplayText?: (text: string) => void;
  /** Draws the input. Its props are those of the platform's own field, with a `label` and an `error`. */
  renderTextInput?: ComponentType<DrawnInputProps>;
  inputLabel?: string;
}

interface InputMaskedProps<Type extends string> extends Omit<InnerProps, 'onChangeText'> {
  /**
   * "dob", "tin", "ein", "currency", "routing", "accountNumber", "memberNumber", "zipCode", "phone", "code" or "name"; any
   * other has no mask.
   */
  type?: Type;
  /** Gets a date for "dob", dollars as a text for "currency", and the empty text while the value isn't whole. */
  onChangeText?(value: Type extends 'dob' ? Date | '' : string): void;
}

const NUMERIC_KEYBOARD = Platform.select({ ios: 'decimal-pad', default: 'phone-pad' } as const);

/** For numbers that may hold letters or an equals sign, which no number pad has. */
export const KEYBOARD_WITH_LETTERS = Platform.select({ ios: 'numbers-and-punctuation', default: 'default' } as const);

/** The keyboards of the types that need more keys than `NUMERIC_KEYBOARD` has, or fewer. */
const KEYBOARDS: Partial<Record<string, Pick<TextInputProps, 'keyboardType' | 'autoCapitalize'>>> = {
  phone: { keyboardType: 'phone-pad' },
  accountNumber: { keyboardType: 'number-pad' },
  // The number pad of iPhones has no dash.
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
  // What the member has made of the number after an edit in its middle, with the separators that were left there.
  const [editedInside, setEditedInside] = useState<string>();
  const [knownValue, setKnownValue] = useState(value);
  if (!isSameValue(value, knownValue)) {
    setKnownValue(value);
    // The owner's echo of a value that isn't whole yet must not take away what has been typed of it.
    if (!isSameValue(value, readText(text))) {
      setText(writeValue(value));
      setEditedInside(undefined);
    }
  }

  const show = (isFocused ? masked : formatted) ?? (isFocused ? mask.masked : mask.formatted);
  const shown = editedInside ?? show(text);
  const { onFocus, ...amountSelection } = useAmountCursor(shown);
  const isAmount = type === 'currency';
  // While a date is typed, nothing is wrong with it yet. But what stands there isn't missing either.
  const isWrongDate = isInvalidDate(type, text) && (!isFocused || text.length === 8 || Boolean(error));
  const shownError = isWrongDate ? 'Please enter a valid date' : error;

  const edit = (typed: string) => {
    const newText = sanitize(typed);
    // Phones keep the caret's distance from the end: a separator that came or went behind it would take it to another digit.
    // Where the last character is a new one, the caret stands behind it, and nothing can go wrong.
    const isInside = !isAmount && typed !== '' && typed.at(-1) === shown.at(-1);
    if (isInside && typed.at(-1) === text.at(-1) && newText === sanitize(typed.slice(0, -1))) {
      // For a digit too many, the last one would have to go. A space behind the number is none.
      return;
    }
    setText(newText);
    // Some keyboards of Android hold a word until it ends, and would enter all of it again if it were changed meanwhile.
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
          // As the older form draws those of its other fields.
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

/** A field for numbers that have a form of their own, such as dates of birth and account numbers. */
export const InputMasked: <Type extends string = string>(props: InputMaskedProps<Type>) => ReactNode = setInputKind(
  UncontrolledInput,
  'masked',
);

const styles = StyleSheet.create({ error: { marginTop: 0, marginBottom: 10 } });

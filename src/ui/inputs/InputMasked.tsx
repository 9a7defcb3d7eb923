import { type ComponentType, type ReactNode, type Ref, useState } from 'react';
import { Platform, type TextInputInstance, type TextInputProps } from 'react-native';
import { FormError } from './FormError';
import { markInput } from './inputKind';
import { getMask, isImpossibleDate, type Mask, type MaskedInputValue, type TypedValue } from './masks';
import { useAmountSelection } from './useAmountSelection';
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
  /** "dob", "tin", "ein", "currency", "routing", "accountNumber", "zipCode" or "phone"; any other has no mask. */
  type?: Type;
  /** Gets a date for "dob", dollars as a text for "currency", and the empty text while the value isn't whole. */
  onChangeText?(value: Type extends 'dob' ? Date | '' : string): void;
}

const NUMERIC_KEYBOARD = Platform.select({ ios: 'decimal-pad', default: 'phone-pad' } as const);

function isSameValue(one: MaskedInputValue, other: MaskedInputValue): boolean {
  return one instanceof Date && other instanceof Date
    ? Object.is(one.getTime(), other.getTime())
    : Object.is(one, other);
}

function Inner({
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
  keyboardType = type === 'phone' ? 'phone-pad' : NUMERIC_KEYBOARD,
  ...props
}: InnerProps) {
  const mask = getMask(type);
  const readText = valueFromText ?? mask.valueFromText;
  const writeValue = textFromValue ?? mask.textFromValue;

  const [isFocused, setIsFocused] = useState(false);
  const [text, setText] = useState(() => writeValue(value));
  const [knownValue, setKnownValue] = useState(value);
  if (!isSameValue(value, knownValue)) {
    setKnownValue(value);
    // The owner's echo of a value that isn't whole yet must not take away what has been typed of it.
    if (!isSameValue(value, readText(text))) {
      setText(writeValue(value));
    }
  }

  const show = (isFocused ? masked : formatted) ?? (isFocused ? mask.masked : mask.formatted);
  const shown = show(text);
  const { onFocus, ...amountSelection } = useAmountSelection(shown);
  const ownError = isImpossibleDate(type, text) ? 'Please enter a valid date' : undefined;
  return (
    <>
      <Drawn
        autoCapitalize="none"
        autoCorrect={false}
        {...props}
        {...(type === 'currency' && amountSelection)}
        keyboardType={keyboardType}
        label={inputLabel}
        error={error || ownError}
        value={shown}
        onChangeText={(typed) => {
          const newText = (sanitizeText ?? mask.sanitizeText)(typed);
          setText(newText);
          onChangeText?.(readText(newText) ?? '');
          onDisplayText?.(show(newText));
        }}
        onSubmitEditing={() => onSubmitEditing?.()}
        onFocus={() => {
          setIsFocused(true);
          onFocus();
        }}
        onBlur={() => setIsFocused(false)}
      />
      {Drawn === VTextInput && !error && <FormError error={ownError} expanded />}
    </>
  );
}
Inner.displayName = 'InputMasked';

/** A field for numbers that have a form of their own, such as dates of birth and account numbers. */
export const InputMasked: <Type extends string = string>(props: InputMaskedProps<Type>) => ReactNode = markInput(
  Inner,
  'masked',
);

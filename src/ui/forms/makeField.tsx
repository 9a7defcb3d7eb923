import type { ReactNode } from 'react';
import { type FieldPath, type FieldValue, getIn, setIn, useLatestForm } from '@/library';
import { findError, useEnclosingForm } from './EnclosingForm';

interface FieldProps<Values extends object, Name extends FieldPath<Values>> {
  name: Name;
  /** As the form does, when absent. */
  validateOnChange?: boolean;
  validateOnEndEdit?: boolean;
  /** Draws an input of the kit with `{...field}`. */
  children(field: BoundField<FieldValue<Values, Name>>): ReactNode;
}

/** What binds an input to its field. Every input takes the props that it knows, so that one spread fits them all. */
interface BoundField<Value> {
  error: string | undefined;
  // While the values are on their way, a change would be lost.
  editable: boolean;
  disabled: boolean;

  // Text fields
  value: Value;
  onChangeText(value: Value): void;
  onEndEditing(): void;
  // The memo of a payment
  handleChange(text: Value): void;
  // Amounts
  amount: Value;
  setAmount(amount: Value, shouldValidate?: boolean): void;
  // Accounts, days, frequencies and other choices out of a drawer
  selected: Value;
  date: Value;
  choice: Value;
  onSelect(value: Value): void;
  // Dropdowns, where null takes the choice back
  onChangeValue(value: Value | null): void;
  // Checkboxes, which only say that they were pressed, and radio buttons
  onChange(chosen?: unknown): void;

  // For what is no input of the kit
  /** Stores a new value. With false as its second argument it isn't validated yet. */
  handleChangeText(value: Value, shouldValidate?: boolean): void;
  handleEndEditing(): void;
}

function Field<Values extends object, Name extends FieldPath<Values>>({
  name,
  validateOnChange,
  validateOnEndEdit = true,
  children,
}: FieldProps<Values, Name>) {
  const enclosing = useEnclosingForm<Values>();
  const form = useLatestForm(enclosing.form);
  const value: FieldValue<Values, Name> = getIn(form.values, name);

  const write = (next: unknown, shouldValidate = validateOnChange ?? enclosing.validateOnChange) => {
    form.setValues((values) => setIn(values, name, next), shouldValidate);
  };
  const change = (next: FieldValue<Values, Name>) => write(next);
  const leave = () => {
    enclosing.leaveField(name);
    if (validateOnEndEdit) {
      form.validateForm();
    }
  };
  return children({
    error: findError(form, name, enclosing.leftFields),
    editable: !enclosing.isSending,
    disabled: enclosing.isSending,
    value,
    onChangeText: change,
    onEndEditing: leave,
    handleChange: change,
    amount: value,
    setAmount: write,
    selected: value,
    date: value,
    choice: value,
    onSelect: change,
    onChangeValue: (next) => write(next ?? (typeof value === 'string' ? '' : undefined)),
    onChange: (chosen) => {
      if (typeof value === 'boolean') {
        write(!value);
      } else if (typeof chosen !== 'object') {
        // A text field reports an event here, beside the text.
        write(chosen);
      }
    },
    handleChangeText: write,
    handleEndEditing: leave,
  });
}

export type FieldOf<Values extends object> = <Name extends FieldPath<Values>>(
  props: FieldProps<Values, Name>,
) => ReactNode;

/** Gives the component that binds an input to a value of the form around it, for forms with these values. */
export function makeField<Values extends object>(): FieldOf<Values> {
  return Field;
}

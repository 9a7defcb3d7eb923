import type { ReactNode } from 'react';
import { type FieldPath, type FieldValue, getIn, setIn, useLatestForm } from '@/library';
import { findError, useEnclosingForm } from './EnclosingForm';

interface FieldProps<Values extends object, Name extends FieldPath<Values>> {
  name: Name;
  /** Same as the form's `validateOnChange` if undefined. */
  validateOnChange?: boolean;
  validateOnEndEdit?: boolean;
  /** Renders an input with the props `{...field}`. */
  children(field: BoundField<FieldValue<Values, Name>>): ReactNode;
}

/** Props for all types of inputs. Each input uses those that it supports and ignores the rest. */
interface BoundField<Value> {
  error: string | undefined;
  // Inputs are disabled while the form is being submitted, because changes would be lost.
  editable: boolean;
  disabled: boolean;

  // Text inputs
  value: Value;
  onChangeText(value: Value): void;
  onEndEditing(): void;
  // Memo inputs
  handleChange(text: Value): void;
  // Amount inputs
  amount: Value;
  setAmount(amount: Value, shouldValidate?: boolean): void;
  // Selectors that open a drawer, such as accounts, dates and frequencies
  selected: Value;
  date: Value;
  choice: Value;
  onSelect(value: Value): void;
  // Dropdowns, which pass null when the member deselects an item
  onChangeValue(value: Value | null): void;
  // Checkboxes, which toggle the value, and radio buttons, which pass the id of the selected option
  onChange(chosen?: unknown): void;

  // Custom inputs
  /** Sets the value. It isn't validated if `shouldValidate` is false. */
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
        // Only radio buttons pass an id. Text inputs pass an event object, which must not be stored.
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

/** Returns `Field`, which binds an input to a form field, with types for the form's values. */
export function makeField<Values extends object>(): FieldOf<Values> {
  return Field;
}

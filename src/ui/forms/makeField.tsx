import { getIn } from 'formik';
import type { ReactNode } from 'react';
import { type FieldPath, type FieldValue, useFormReader } from '@/library';
import { findError, useEnclosingForm } from './EnclosingForm';

interface FieldState<Value> {
  value: Value;
  error: string | undefined;
  /** Stores a new value. With false as its second argument it isn't validated yet. */
  handleChangeText(value: Value, shouldValidate?: boolean): void;
  handleEndEditing(): void;
}

interface FieldProps<Values extends object, Name extends FieldPath<Values>> {
  name: Name;
  /** As the form does, when absent. */
  validateOnChange?: boolean;
  validateOnEndEdit?: boolean;
  children(field: FieldState<FieldValue<Values, Name>>): ReactNode;
}

function Field<Values extends object, Name extends FieldPath<Values>>({
  name,
  validateOnChange,
  validateOnEndEdit = true,
  children,
}: FieldProps<Values, Name>) {
  const enclosing = useEnclosingForm<Values>();
  const form = useFormReader(enclosing.form);
  return children({
    value: getIn(form.values, name),
    error: findError(form, name, enclosing.leftFields),
    handleChangeText: (value, shouldValidate = validateOnChange ?? enclosing.validateOnChange) => {
      form.setFieldValue(name, value, shouldValidate);
    },
    handleEndEditing: () => {
      enclosing.leaveField(name);
      if (validateOnEndEdit) {
        form.validateForm();
      }
    },
  });
}

export type FieldOf<Values extends object> = <Name extends FieldPath<Values>>(
  props: FieldProps<Values, Name>,
) => ReactNode;

/** Gives the component that binds an input to a value of the form around it, for forms with these values. */
export function makeField<Values extends object>(): FieldOf<Values> {
  return Field;
}

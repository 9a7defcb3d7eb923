import compareContent from 'fast-deep-equal';
import type { AnyObjectSchema } from 'yup';
import { reuseEqualParts } from '../memo/reuseEqualParts';
import { setAllTrue, setIn } from './fieldPaths';
import { findErrors } from './findErrors';

export interface FormConfiguration<Values extends object> {
  initialValues: Values;
  validationSchema?: AnyObjectSchema;
  /** Called with the values after successful validation. */
  onSubmit?: (values: Values) => unknown;
}

type IsRecord<Value> = NonNullable<Value> extends string | number | boolean | Date | readonly unknown[] ? false : true;

/** Path of a field, such as "amount" or "recurringRule.untilDate". */
export type FieldPath<Values> = {
  [Name in keyof Values & string]:
    | Name
    | (IsRecord<Values[Name]> extends true ? `${Name}.${keyof NonNullable<Values[Name]> & string}` : never);
}[keyof Values & string];

export type FieldValue<Values, Path> = Path extends keyof Values
  ? Values[Path]
  : Path extends `${infer Name extends keyof Values & string}.${infer Member}`
    ? NonNullable<Values[Name]>[Member & keyof NonNullable<Values[Name]>]
    : never;

/** A `Fact` about each field, such as its error. Nested objects have the same structure as in `Values`. */
type ByField<Values, Fact> = {
  [Name in keyof Values]?: IsRecord<Values[Name]> extends true ? ByField<NonNullable<Values[Name]>, Fact> : Fact;
};

type FormErrors<Values> = ByField<Values, string>;
type FormTouched<Values> = ByField<Values, boolean>;

/** State of a form. Each property keeps its reference until its content changes. */
export interface FormData<Values extends object> {
  values: Values;
  errors: FormErrors<Values>;
  touched: FormTouched<Values>;
  /** Values after the last reset. */
  pristineValues: Values;
  /** True if `values` differ from `pristineValues`. */
  dirty: boolean;
  /** True if the last validation found no errors. */
  isValid: boolean;
  validationSchema: AnyObjectSchema | undefined;
}

type SubmitResult<Values> = { success: true; values: Values } | { success: false };

let showErrors = () => {};

/** Registers the function that scrolls to the first invalid field after a rejected submission. */
export function registerErrorPresenter(present: () => void): void {
  showErrors = present;
}

/** Keeps the state of a form outside of React, so that a change re-renders only the components that use it. */
export function createFormState<Values extends object>(configuration: FormConfiguration<Values>) {
  const { validationSchema, onSubmit } = configuration;
  let { initialValues } = configuration;
  let data: FormData<Values> = {
    values: initialValues,
    pristineValues: initialValues,
    errors: {},
    touched: {},
    dirty: false,
    isValid: true,
    validationSchema,
  };
  let newestValidation = 0;
  const listeners = new Set<() => void>();

  function change(changes: Partial<FormData<Values>>): void {
    const { values, errors, ...rest } = { ...data, ...changes };
    const dirty = !compareContent(values, rest.pristineValues);
    data = { ...rest, values, errors, dirty, isValid: Object.keys(errors).length === 0 };
    for (const listener of listeners) {
      listener();
    }
  }

  /** Validates the current values. The result is ignored after a newer validation or a reset. */
  async function validateForm(): Promise<FormErrors<Values>> {
    newestValidation += 1;
    const validation = newestValidation;
    const errors = await findErrors(data.values, data.validationSchema);
    if (validation === newestValidation) {
      change({ errors: reuseEqualParts(data.errors, errors) });
    }
    return errors;
  }

  /** Changes the values immediately. The promise resolves after validation. */
  async function setValues(values: Values | ((current: Values) => Values), shouldValidate = true): Promise<void> {
    change({ values: reuseEqualParts(data.values, typeof values === 'function' ? values(data.values) : values) });
    if (shouldValidate) {
      await validateForm();
    }
  }

  function setFieldValue<Path extends FieldPath<Values>>(
    path: Path,
    value: FieldValue<Values, Path>,
    shouldValidate?: boolean,
  ): Promise<void> {
    return setValues((values) => setIn(values, path, value), shouldValidate);
  }

  /** Sets an error that the schema can't detect, such as an exceeded limit. */
  function setFieldError(path: FieldPath<Values>, message: string | undefined): void {
    change({ errors: setIn(data.errors, path, message) });
    if (message) {
      showErrors();
    }
  }

  /** Resets the form to its initial values, or to the given ones. */
  function resetForm({ values = initialValues }: { values?: Values } = {}): void {
    newestValidation += 1;
    change({ values: reuseEqualParts(data.values, values), pristineValues: values, errors: {}, touched: {} });
  }

  /** Replaces the initial values, but keeps the fields that the member has edited. */
  function changeInitialValues(values: Values): void {
    if (compareContent(values, initialValues)) {
      return;
    }
    const changedFields = Object.entries(data.values).filter(
      ([name, value]) => !compareContent(value, Reflect.get(data.pristineValues, name)),
    );
    initialValues = values;
    change({
      values: reuseEqualParts(data.values, { ...values, ...Object.fromEntries(changedFields) }),
      pristineValues: values,
    });
    if (!data.isValid) {
      validateForm();
    }
  }

  /** Shows the errors of all fields, or calls `onSubmit` if there are none. */
  async function submitForm(): Promise<SubmitResult<Values>> {
    const { values } = data;
    change({ touched: reuseEqualParts(data.touched, setAllTrue(values)) });
    const errors = await validateForm();
    if (Object.keys(errors).length > 0) {
      showErrors();
      return { success: false };
    }
    onSubmit?.(values);
    return { success: true, values };
  }

  return {
    getData: () => data,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    actions: {
      setFieldValue,
      setValues,
      setFieldError,
      resetForm,
      changeInitialValues,
      validateForm,
      submitForm,
      setValidationSchema: (validationSchema: AnyObjectSchema | undefined) => change({ validationSchema }),
    },
  };
}

export type FormState<Values extends object> = ReturnType<typeof createFormState<Values>>;

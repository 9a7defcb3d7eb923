import compareContent from 'fast-deep-equal';
import type { AnyObjectSchema } from 'yup';
import { reuseEqualParts } from '../memo/reuseEqualParts';
import { setAllTrue, setIn } from './fieldPaths';
import { findErrors } from './findErrors';

export interface FormConfiguration<Values extends object> {
  initialValues: Values;
  validationSchema?: AnyObjectSchema;
  /** Called with the values that were found valid. */
  onSubmit?: (values: Values) => unknown;
}

type IsRecord<Value> = NonNullable<Value> extends string | number | boolean | Date | readonly unknown[] ? false : true;

/** The name of a field, or of a member of one: "amount", "recurringRule.untilDate". */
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

/** Something about each field, and of a record about each of its members. */
type ByField<Values, Fact> = {
  [Name in keyof Values]?: IsRecord<Values[Name]> extends true ? ByField<NonNullable<Values[Name]>, Fact> : Fact;
};

type FormErrors<Values> = ByField<Values, string>;
type FormTouched<Values> = ByField<Values, boolean>;

/** What a form holds. Each member keeps its identity while its content is the same. */
export interface FormData<Values extends object> {
  values: Values;
  errors: FormErrors<Values>;
  touched: FormTouched<Values>;
  /** Those of the last reset. Fields that nobody has changed hold the same. */
  pristineValues: Values;
  /** Whether the values differ from them. */
  dirty: boolean;
  /** Whether the last validation found no error. */
  isValid: boolean;
  validationSchema: AnyObjectSchema | undefined;
}

type SubmitResult<Values> = { success: true; values: Values } | { success: false };

let showErrors = () => {};

/** Says how the application leads a member to what is wrong with a form that was refused because of its values. */
export function registerErrorPresenter(present: () => void): void {
  showErrors = present;
}

/** One filled-in form. It lives outside of React, so that a change reaches only the components that read it. */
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

  /** Finds the errors of the current values. A result that comes after a newer one, or after a reset, isn't shown. */
  async function validateForm(): Promise<FormErrors<Values>> {
    newestValidation += 1;
    const validation = newestValidation;
    const errors = await findErrors(data.values, data.validationSchema);
    if (validation === newestValidation) {
      change({ errors: reuseEqualParts(data.errors, errors) });
    }
    return errors;
  }

  /** The values change at once. The promise waits for their validation. */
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

  /** What only shows after the form was found valid refuses it all the same. */
  function setFieldError(path: FieldPath<Values>, message: string | undefined): void {
    change({ errors: setIn(data.errors, path, message) });
    if (message) {
      showErrors();
    }
  }

  /** Back to the form's own initial values, or to the given ones. */
  function resetForm({ values = initialValues }: { values?: Values } = {}): void {
    newestValidation += 1;
    change({ values: reuseEqualParts(data.values, values), pristineValues: values, errors: {}, touched: {} });
  }

  /** Takes over other initial values, but leaves the fields alone whose values have been changed. */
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

  /** Shows every field's error. The values of the result are the ones that were validated. */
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

import { type ReactNode, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type AnyObjectSchema, object, ValidationError } from 'yup';
import {
  createFormState,
  type FieldPath,
  type FieldValue,
  type FormState,
  useLatestForm,
  useObjectMemo,
  useReferenceTo,
} from '@/library';
import { EnclosingFormProvider, findError } from './EnclosingForm';
import { Listeners } from './Listeners';
import { type FieldOf, makeField } from './makeField';
import { SubmitErrorToast } from './SubmitErrorToast';

export interface FormHandle<Values extends object> {
  setFieldValue<Name extends FieldPath<Values>>(
    name: Name,
    value: FieldValue<Values, Name>,
    shouldValidate?: boolean,
  ): void;
  resetForm(): void;
}

interface FormTools<Values extends object> extends FormHandle<Values> {
  values: Values;
  /** The values before the member edited them. */
  pristineValues: Values;
  Field: FieldOf<Values>;
  /** Returns the function that sets the value of a field. */
  handleChange<Name extends FieldPath<Values>>(name: Name): (value: FieldValue<Values, Name>) => void;
  getError(name: FieldPath<Values>): string | undefined;
  handleSubmit(): void;
  isSubmitting: boolean;
  SubmitErrorToast: typeof SubmitErrorToast;
  Listeners: typeof Listeners<Values>;
}

type Validate<Values> = (values: Values) => Partial<Record<keyof Values, string>> | undefined;

interface FormProps<Values extends object> {
  /** If the initial values change, all fields that the member hasn't edited are updated. */
  initialValues: Values;
  /** A schema of `validation` rules. */
  validationSchema?: AnyObjectSchema;
  /** Returns the errors by field. An alternative to `validationSchema`. */
  validate?: Validate<Values>;
  /** Called with valid values. The form can't be submitted again until the returned promise has settled. */
  onSubmit(values: Values, form: FormHandle<Values>): unknown;
  validateOnChange?: boolean;
  innerRef?: Ref<FormHandle<Values>>;
  children(form: FormTools<Values>): ReactNode;
}

/** Creates a schema that passes the values of the form to `validate`, because yup omits empty strings. */
function createSchema<Values extends object>(getValues: () => Values, validate: Validate<Values>): AnyObjectSchema {
  return object().test('validate', (_values, { createError }) => {
    const errors = Object.entries(validate(getValues()) ?? {}).filter(([, message]) => message);
    return (
      errors.length === 0 ||
      new ValidationError(errors.map(([path, message]) => createError({ path, message: String(message) })))
    );
  });
}

function useFormState<Values extends object>({
  initialValues,
  validationSchema,
  validate,
}: Pick<FormProps<Values>, 'initialValues' | 'validationSchema' | 'validate'>): FormState<Values> {
  const [form] = useState(() => createFormState({ initialValues }));
  const { getData, actions } = form;
  const latestValidate = useReferenceTo(validate);
  const [ownSchema] = useState(() =>
    createSchema(
      () => getData().values,
      (values) => latestValidate.current?.(values),
    ),
  );
  const schema = validationSchema ?? ownSchema;
  useEffect(() => actions.setValidationSchema(schema), [actions, schema]);
  // A layout effect runs before painting. The old initial values, such as another loan's amount, are never visible.
  useLayoutEffect(() => actions.changeInitialValues(initialValues), [actions, initialValues]);
  return form;
}

/** The form of the newer screens. It stores and validates the values, and calls `onSubmit` if they are valid. */
export function Form<Values extends object>({
  onSubmit,
  validateOnChange = true,
  innerRef,
  children,
  ...definition
}: FormProps<Values>) {
  const form = useFormState(definition);
  const { values, pristineValues, errors, touched, setFieldValue, resetForm, submitForm } = useLatestForm(form);
  const [leftFields, setLeftFields] = useState<readonly string[]>([]);
  const [refusals, setRefusals] = useState(0);
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [isSending, setIsSending] = useState(false);
  // A ref changes immediately. With state, a double tap could submit the form twice.
  const isBusy = useRef(false);

  const handle: FormHandle<Values> = {
    setFieldValue: (name, value, shouldValidate = validateOnChange) => {
      setFieldValue(name, value, shouldValidate);
    },
    resetForm: () => {
      setLeftFields([]);
      resetForm();
    },
  };
  useImperativeHandle(innerRef, () => handle);

  const submit = async () => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    setIsSubmitting(true);
    try {
      const result = await submitForm();
      if (result.success) {
        setIsSending(true);
        await onSubmit(result.values, handle);
      } else {
        setRefusals((count) => count + 1);
      }
    } finally {
      isBusy.current = false;
      setIsSubmitting(false);
      setIsSending(false);
    }
  };

  const enclosing = useObjectMemo({
    form,
    validateOnChange,
    leftFields,
    leaveField: (name: string) => setLeftFields((names) => (names.includes(name) ? names : [...names, name])),
    refusals,
    isSending,
  });
  return (
    <EnclosingFormProvider value={enclosing}>
      {children({
        ...handle,
        values,
        pristineValues,
        Field: makeField<Values>(),
        handleChange: (name) => (value) => handle.setFieldValue(name, value),
        getError: (name) => findError({ errors, touched }, name, leftFields),
        handleSubmit: submit,
        isSubmitting,
        SubmitErrorToast,
        Listeners,
      })}
    </EnclosingFormProvider>
  );
}

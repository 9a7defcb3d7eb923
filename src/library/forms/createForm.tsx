/*
 * Creates forms whose state lives outside the components that use them. `useForm` takes the
 * instance of the nearest `Provider` of the same form, and otherwise the one cached for the owner
 * from `FormOwnerContext`. The context and the cache belong to one `createForm` call, so call it
 * at module level: a call during rendering would start with an empty cache and a new `Provider`
 * type each time.
 */
import { type Context, createContext, type PropsWithChildren, useContext, useState } from 'react';
import { useReferenceTo } from '../memo/useReferenceTo';
import { FormOwnerContext } from './FormsProvider';
import { createFormState, type FormConfiguration, type FormState } from './formState';
import { type Form, useLatestForm } from './useLatestForm';

type FormContext<Values extends object> = Context<FormState<Values> | undefined>;

type FormProviderProps<Values extends object> = PropsWithChildren<
  Partial<Pick<FormConfiguration<Values>, 'initialValues' | 'onSubmit'>>
>;

interface OwnFormProps<Values extends object> extends FormProviderProps<Values> {
  OwnFormContext: FormContext<Values>;
  configuration: FormConfiguration<Values>;
}

function FormWithContext<Values extends object>({
  OwnFormContext,
  configuration,
  children,
  ...own
}: OwnFormProps<Values>) {
  // The form state outlives a single render, so it calls `onSubmit` through this reference instead
  // of holding on to the callback of the first render.
  const submit = useReferenceTo(own.onSubmit ?? configuration.onSubmit);
  // `useState` uses its initializer for the first render only, so later changes of `initialValues`
  // don't affect an existing form.
  const [form] = useState(() =>
    createFormState({
      ...configuration,
      initialValues: own.initialValues ?? configuration.initialValues,
      onSubmit: (values) => submit.current?.(values),
    }),
  );
  return <OwnFormContext value={form}>{children}</OwnFormContext>;
}

function withOwnForm<Values extends object>(
  OwnFormContext: FormContext<Values>,
  configuration: FormConfiguration<Values>,
) {
  return function FormProvider(props: FormProviderProps<Values>) {
    return <FormWithContext OwnFormContext={OwnFormContext} configuration={configuration} {...props} />;
  };
}

type GetFormOf<Values extends object> = (owner: object) => FormState<Values>;

function createFormCache<Values extends object>(configuration: FormConfiguration<Values>): GetFormOf<Values> {
  // The key is the owner object and not the user id, so a member who signs out and in again gets a
  // new form. Weak keys let the old form be freed once nothing else refers to its owner.
  const forms = new WeakMap<object, FormState<Values>>();
  return (owner) => {
    const form = forms.get(owner) ?? createFormState(configuration);
    forms.set(owner, form);
    return form;
  };
}

function useEnclosingForm<Values extends object>(
  OwnFormContext: FormContext<Values>,
  getFormOf: GetFormOf<Values>,
): Form<Values> {
  const ownForm = useContext(OwnFormContext);
  const owner = useContext(FormOwnerContext);
  // There is no owner outside a `FormsProvider`, and a `WeakMap` doesn't accept undefined as a
  // key.
  const form = ownForm ?? (owner && getFormOf(owner));
  if (!form) {
    throw new Error('useForm must be used within a FormProvider');
  }
  return useLatestForm(form);
}

/**
 * Creates a form. Each member has one instance, which keeps its values between screens. Inside the form's own
 * `Provider`, `useForm` returns a separate instance, which is discarded when the `Provider` unmounts.
 */
export function createForm<Values extends object>(configuration: FormConfiguration<Values>) {
  const OwnFormContext: FormContext<Values> = createContext<FormState<Values> | undefined>(undefined);
  const getFormOf = createFormCache(configuration);
  return {
    Provider: withOwnForm(OwnFormContext, configuration),
    /** Re-renders the component only if a property changes that the component has read. */
    useForm: () => useEnclosingForm(OwnFormContext, getFormOf),
  };
}

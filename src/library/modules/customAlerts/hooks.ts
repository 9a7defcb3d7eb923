/*
 * Gives screens access to the custom alert form, its errors and the descriptions of saved queries.
 * A screen calls `onValidate` first, and creates the request payload if it returns true.
 */
import { useEffect, useMemo } from 'react';
import { useFormErrorToasts } from '../../forms/useFormErrorToasts';
import { useLibrary } from '../../provider/useLibrary';
import { createCustomAlertPayload, customAlertForm } from './form';
import { describeQuery, type KnownAccounts } from './terms';

/** Returns the form, and resets it on unmount. */
export function useCustomAlertForm() {
  const form = customAlertForm.useForm();
  const { resetForm } = form;
  // The effect does nothing but return its cleanup function. A new `resetForm` function would also
  // trigger the reset.
  useEffect(() => () => resetForm(), [resetForm]);
  return {
    form,
    values: form.values,
    onValidate: async () => (await form.submitForm()).success,
    resetForm,
    // Uses the values of the render in which this function was created.
    createRequestPayload: () => createCustomAlertPayload(form.values),
  };
}

/** Shows validation errors as toasts, for screens whose fields don't display them. */
export function useFormErrors(): void {
  useFormErrorToasts(customAlertForm.useForm().errors);
}

/**
 * `accounts` should keep its identity between renders, because a new object or array creates a new
 * describeQuery function.
 */
export function useCustomAlertTerms(accounts: KnownAccounts) {
  const translations = useLibrary('translations');
  return useMemo(
    () => ({ describeQuery: (query?: string | null) => describeQuery(query, accounts, translations) }),
    [accounts, translations],
  );
}

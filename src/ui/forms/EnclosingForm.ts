import { createContext, useContext } from 'react';
import { type FormState, getIn } from '@/library';

interface EnclosingForm<Values extends object> {
  form: FormState<Values>;
  validateOnChange: boolean;
  /** Names of the fields that have lost focus at least once. */
  leftFields: readonly string[];
  leaveField(name: string): void;
  /** Number of submissions that have failed validation. */
  refusals: number;
  /** True while `onSubmit` is running. */
  isSending: boolean;
}

const EnclosingFormContext = createContext<unknown>(undefined);

export const EnclosingFormProvider = EnclosingFormContext.Provider;

/** Returns the `Form` that contains the component. The type of the form's values isn't checked. */
export function useEnclosingForm<Values extends object>(): EnclosingForm<Values> {
  const form = useContext(EnclosingFormContext);
  if (!form) {
    throw new Error('useEnclosingForm must be used within a Form');
  }
  return form as EnclosingForm<Values>;
}

/** Returns the error of a field, or undefined until the member has left the field or tried to submit the form. */
export function findError(
  { errors, touched }: { errors: object; touched: object },
  name: string,
  leftFields: readonly string[] = [],
): string | undefined {
  return getIn(touched, name) || leftFields.includes(name) ? getIn(errors, name) : undefined;
}

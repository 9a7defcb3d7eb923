import { createContext, useContext } from 'react';
import { type FormState, getIn } from '@/library';

interface EnclosingForm<Values extends object> {
  form: FormState<Values>;
  validateOnChange: boolean;
  /** The fields that the member has left at least once. */
  leftFields: readonly string[];
  leaveField(name: string): void;
  /** How many submissions were refused because of the values. */
  refusals: number;
  /** Whether `onSubmit` is at work with the values. */
  isSending: boolean;
}

const EnclosingFormContext = createContext<unknown>(undefined);

export const EnclosingFormProvider = EnclosingFormContext.Provider;

/** The kit's form around a component. The component says which values it expects there. */
export function useEnclosingForm<Values extends object>(): EnclosingForm<Values> {
  const form = useContext(EnclosingFormContext);
  if (!form) {
    throw new Error('This component belongs into a form of the kit.');
  }
  return form as EnclosingForm<Values>;
}

/** What is wrong with a field, once the member has left it or tried to send the form. */
export function findError(
  { errors, touched }: { errors: object; touched: object },
  name: string,
  leftFields: readonly string[] = [],
): string | undefined {
  return getIn(touched, name) || leftFields.includes(name) ? getIn(errors, name) : undefined;
}

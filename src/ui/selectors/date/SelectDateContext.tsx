import { createContext, type PropsWithChildren, useState } from 'react';

/** Lets one field of a form, such as the payee, say which days another one may offer. */
export const SelectDateContext = createContext({
  minDate: undefined as string | undefined,
  setMinDate: (_day: string) => {},
  disabledDates: [] as string[],
  setDisabledDates: (_days: string[]) => {},
});

export function SelectDateProvider({ children }: PropsWithChildren) {
  const [minDate, setMinDate] = useState<string>();
  const [disabledDates, setDisabledDates] = useState<string[]>([]);
  return (
    <SelectDateContext value={{ minDate, setMinDate, disabledDates, setDisabledDates }}>{children}</SelectDateContext>
  );
}

import { createContext, type PropsWithChildren, useState } from 'react';

/** Lets another field of the form, such as the payee, limit the dates that can be selected. */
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

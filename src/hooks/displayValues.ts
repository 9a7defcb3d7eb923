import { useEffect, useState } from 'react';
import { useReferenceTo } from '@/library';
import { useSmartTimer } from './useSmartTimer';

type DisplayValues = Record<string, string>;

/**
 * Keeps the texts that a form's selectors showed, such as the name of an account, for the screen that reviews the form.
 * Nothing is drawn again when one arrives, and the functions keep their identity.
 */
export function useDisplayValues<Values extends DisplayValues>(initialValues: Values) {
  const [functions] = useState(() => {
    let values = initialValues;
    return {
      getDisplayValues: () => values,
      handleDisplayChange: (key: keyof Values) => (text: string) => {
        values = { ...values, [key]: text };
      },
    };
  });
  return functions;
}

/** Tells a selector's form which text it shows, once it has been drawn. */
export function useDisplayValue<Value>(value: Value, onChange: (value: Value) => void = () => {}): Value {
  const { addSmartTimeout } = useSmartTimer();
  const latest = useReferenceTo(onChange);
  useEffect(() => {
    const report = latest.current;
    addSmartTimeout(() => report(value), 0);
  }, [value, latest, addSmartTimeout]);
  return value;
}

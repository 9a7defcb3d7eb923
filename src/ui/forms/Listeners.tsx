/*
 * Compares the form's latest `values` object by identity after a render and hands a new one to the
 * newest callback.
 */
import { useEffect, useRef } from 'react';
import { useLatestForm, useReferenceTo } from '@/library';
import { useEnclosingForm } from './EnclosingForm';

/** Calls `onChangeValues` whenever the values of the surrounding form change. Renders nothing. */
export function Listeners<Values extends object>({ onChangeValues }: { onChangeValues(values: Values): void }) {
  const { values } = useLatestForm(useEnclosingForm<Values>().form);
  const report = useReferenceTo(onChangeValues);
  // Starts with the values of the first render, so mounting reports nothing.
  const known = useRef(values);
  useEffect(() => {
    if (values !== known.current) {
      known.current = values;
      report.current(values);
    }
  }, [values, report]);
  return null;
}

import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';

/** Gives the reference to a field that takes the focus so long after it was shown, except under an automated test. */
export function useAutoFocus(delayMs: number, isShown = true) {
  const input = useRef<TextInputInstance>(null);
  useEffect(() => {
    if (!isShown || buildConfiguration.IS_E2E_TEST) {
      return;
    }
    const timer = setTimeout(() => input.current?.focus(), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs, isShown]);
  return input;
}

import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';

/** Returns a ref that focuses a text field `delayMs` after it has become visible. Disabled in end-to-end tests. */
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

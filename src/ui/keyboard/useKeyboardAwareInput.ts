/*
 * Measures an input against the scrolled content and reports its top to the context, trying again
 * after a failure. The first success also applies `autoFocus`.
 */
import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { useKeyboardAvoidanceContext } from './KeyboardAvoidance';

/**
 * The third failure finds no delay here and ends the attempts.
 */
const RETRY_DELAYS_MS = [10, 100];

/** Returns a ref for an input, and a function that reports the input's position and applies `autoFocus`. */
export function useKeyboardAwareInput(identifier: string, autoFocus: boolean) {
  const { onTextInputLayout, scrollViewRef } = useKeyboardAvoidanceContext();
  const input = useRef<TextInputInstance>(null);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this flag, each later measurement would pull the focus back to the input.
  const hasTakenFocus = useRef(false);
  useEffect(() => () => clearTimeout(retry.current), []);

  const measure = (attempt = 0) => {
    const content = scrollViewRef.current?.getInnerViewRef();
    if (!input.current || !content) {
      return;
    }
    // A new measurement replaces a pending retry, so two series never run side by side.
    clearTimeout(retry.current);
    input.current.measureLayout(
      content,
      (_left, top) => {
        onTextInputLayout(identifier, top);
        if (autoFocus && !hasTakenFocus.current) {
          hasTakenFocus.current = true;
          input.current?.focus();
        }
      },
      () => {
        console.warn(`View measurement failed for TextInput: ${identifier}`);
        const delayMs = RETRY_DELAYS_MS[attempt];
        if (delayMs !== undefined) {
          retry.current = setTimeout(() => measure(attempt + 1), delayMs);
        }
      },
    );
  };

  return { input, measure };
}

import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { isTextInputFocused } from '@/platform/focusedField';
import { useAfterScreenTransition } from './useAfterScreenTransition';

/**
 * Returns a ref for the input that is focused after the screen transition, each time or only the first time (`once`). A
 * field that the member has already tapped keeps the focus.
 */
export function useFocusAfterNavigating(doNotFocus = false, once = false) {
  const input = useRef<TextInputInstance>(null);
  const hasArrived = useRef(false);
  useAfterScreenTransition(() => {
    if (!doNotFocus && !(once && hasArrived.current) && !isTextInputFocused()) {
      input.current?.focus();
    }
    hasArrived.current = true;
  });
  return input;
}

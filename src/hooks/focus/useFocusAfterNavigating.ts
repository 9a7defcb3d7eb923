import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { isTextInputFocused } from '@/platform/focusedField';
import { useAfterScreenTransition } from './useAfterScreenTransition';

/**
 * Gives a reference to the input that takes the focus when a member arrives, each time or only the first. Who is quicker, and in
 * a field already, stays there.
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

import { useRef } from 'react';
import type { HostInstance } from 'react-native';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { useAfterScreenTransition } from './useAfterScreenTransition';

/** The screen reader first announces the new screen. Moving its focus earlier would interrupt the announcement. */
const ANNOUNCEMENT_MS = 500;

/** Returns a ref for the element, such as the heading, that gets the screen reader's focus when the screen opens. */
export function useFocusForA11y() {
  const element = useRef<HostInstance>(null);
  useAfterScreenTransition(() => {
    if (element.current) {
      focusScreenReader(element.current);
    }
  }, ANNOUNCEMENT_MS);
  return element;
}

import { useRef } from 'react';
import type { HostInstance } from 'react-native';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { useAfterScreenTransition } from './useAfterScreenTransition';

/** The screen reader announces a new screen first, and would talk over the element. */
const ANNOUNCEMENT_MS = 500;

/** Gives a reference to the element, such as the screen's heading, that a screen reader goes to on arrival. */
export function useFocusForA11y() {
  const element = useRef<HostInstance>(null);
  useAfterScreenTransition(() => {
    if (element.current) {
      focusScreenReader(element.current);
    }
  }, ANNOUNCEMENT_MS);
  return element;
}

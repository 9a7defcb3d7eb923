import { createContext, type RefObject, useContext } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

interface KeyboardAvoidance {
  onTextInputFocus: (identifier: string) => void;
  onTextInputBlur: () => void;
  /** Tells where the input's top lies within the scrolled content. */
  onTextInputLayout: (identifier: string, top: number) => void;
  /** Scrolls as little as shows all of an element that has just opened. */
  showWhole: (element: HostInstance) => void;
  scrollViewRef: RefObject<ScrollViewInstance | null>;
}

/** What an input finds that stands in no keyboard-avoiding scroll view. */
export const KeyboardAvoidanceContext = createContext<KeyboardAvoidance>({
  onTextInputFocus: () => {},
  onTextInputBlur: () => {},
  onTextInputLayout: () => {},
  showWhole: () => {},
  scrollViewRef: { current: null },
});

export function useKeyboardAvoidanceContext(): KeyboardAvoidance {
  return useContext(KeyboardAvoidanceContext);
}

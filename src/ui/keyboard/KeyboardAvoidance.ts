import { createContext, type RefObject, useContext } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';

interface KeyboardAvoidance {
  onTextInputFocus: (identifier: string) => void;
  onTextInputBlur: () => void;
  /** Registers the top of an input, relative to the scrolled content. */
  onTextInputLayout: (identifier: string, top: number) => void;
  /** Scrolls just far enough to show a whole element, such as an opened dropdown list. */
  showWhole: (element: HostInstance) => void;
  scrollViewRef: RefObject<ScrollViewInstance | null>;
}

/** The default functions do nothing, for inputs outside a KeyboardAvoidingScrollView. */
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

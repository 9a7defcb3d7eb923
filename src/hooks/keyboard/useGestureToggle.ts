import { useKeyboardState } from 'react-native-keyboard-controller';

/**
 * Returns false while the keyboard is open. A swipe back would show the previous screen with empty space for the
 * keyboard.
 */
export function useGestureToggle(): boolean {
  return useKeyboardState((keyboard) => !keyboard.isVisible);
}

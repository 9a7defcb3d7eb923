import { useKeyboardState } from 'react-native-keyboard-controller';

/**
 * True if the member can swipe back. Disabled while the keyboard is open, because the previous screen would appear with
 * empty space for the keyboard.
 */
export function useGestureToggle(): boolean {
  return useKeyboardState((keyboard) => !keyboard.isVisible);
}

import { useKeyboardState } from 'react-native-keyboard-controller';

/** Whether a swipe may go back. With the keyboard open it may not: the screen below would be drawn around it. */
export function useGestureToggle(): boolean {
  return useKeyboardState((keyboard) => !keyboard.isVisible);
}

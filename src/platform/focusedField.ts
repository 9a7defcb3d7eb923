import { TextInput } from 'react-native';
import { FocusedInputEvents, KeyboardEvents } from 'react-native-keyboard-controller';

/** Used to prevent moving the focus while the member is typing. */
export function isTextInputFocused(): boolean {
  return Boolean(TextInput.State.currentlyFocusedInput());
}

/** Returns the position of the focused text field in the window, if there is one. */
export function measureFocusedField(): { top: number; bottom: number } | undefined {
  return TextInput.State.currentlyFocusedInput()?.getBoundingClientRect();
}

let keyboardHeight = 0;
// Android sometimes opens the keyboard without `keyboardWillShow`, so `keyboardDidShow` is needed too.
for (const event of ['keyboardWillShow', 'keyboardDidShow', 'keyboardDidHide'] as const) {
  KeyboardEvents.addListener(event, ({ height }) => {
    keyboardHeight = height;
  });
}

/** While the keyboard is opening, returns its final height. */
export function getKeyboardHeight(): number {
  return keyboardHeight;
}

/** Calls the listener when another text field gets the focus, and when the keyboard opens or closes. */
export function subscribeToFocusedField(listener: () => void): () => void {
  const subscriptions = [
    // Fires early enough to move elements before the keyboard covers them.
    KeyboardEvents.addListener('keyboardWillShow', listener),
    // The focused field has its final position only after the keyboard has opened.
    KeyboardEvents.addListener('keyboardDidShow', listener),
    KeyboardEvents.addListener('keyboardDidHide', listener),
    // If the keyboard is already open, a focus change causes no keyboard event.
    FocusedInputEvents.addListener('focusDidSet', listener),
  ];
  return () => {
    for (const subscription of subscriptions) {
      subscription.remove();
    }
  };
}

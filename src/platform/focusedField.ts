import { TextInput } from 'react-native';
import { FocusedInputEvents, KeyboardEvents } from 'react-native-keyboard-controller';

/** Nothing may take the focus from somebody who is in a field. */
export function isTextInputFocused(): boolean {
  return Boolean(TextInput.State.currentlyFocusedInput());
}

/** Where in the window the field lies that is being edited, if there is one. */
export function measureFocusedField(): { top: number; bottom: number } | undefined {
  return TextInput.State.currentlyFocusedInput()?.getBoundingClientRect();
}

let keyboardHeight = 0;
// Android may bring it back without announcing it.
for (const event of ['keyboardWillShow', 'keyboardDidShow', 'keyboardDidHide'] as const) {
  KeyboardEvents.addListener(event, ({ height }) => {
    keyboardHeight = height;
  });
}

/** How much of the window the keyboard covers, or is about to. */
export function getKeyboardHeight(): number {
  return keyboardHeight;
}

/** Is told whenever the member goes on to another field, or the keyboard comes or goes. Returns the function that ends it. */
export function subscribeToFocusedField(listener: () => void): () => void {
  const subscriptions = [
    // Before it rises over what has to make room for it.
    KeyboardEvents.addListener('keyboardWillShow', listener),
    // The field has its place by then.
    KeyboardEvents.addListener('keyboardDidShow', listener),
    KeyboardEvents.addListener('keyboardDidHide', listener),
    // A keyboard that stays says nothing.
    FocusedInputEvents.addListener('focusDidSet', listener),
  ];
  return () => {
    for (const subscription of subscriptions) {
      subscription.remove();
    }
  };
}

import { Keyboard, TextInput } from 'react-native';
import { FocusedInputEvents } from 'react-native-keyboard-controller';

/** Nothing may take the focus from somebody who is in a field. */
export function isInField(): boolean {
  return Boolean(TextInput.State.currentlyFocusedInput());
}

/** Where in the window the field lies that is being edited, if there is one. */
export function measureFocusedField(): { top: number; bottom: number } | undefined {
  return TextInput.State.currentlyFocusedInput()?.getBoundingClientRect();
}

/** Is told whenever the member goes on to another field, once that has its place. Returns the function that ends it. */
export function onFieldChange(listener: () => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', listener),
    Keyboard.addListener('keyboardDidHide', listener),
    // A keyboard that stays says nothing.
    FocusedInputEvents.addListener('focusDidSet', listener),
  ];
  return () => {
    for (const subscription of subscriptions) {
      subscription.remove();
    }
  };
}

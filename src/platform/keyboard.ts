import { Platform } from 'react-native';

/** Android draws the application behind its keyboard: the window doesn't shrink, whatever its mode is called. */
export function isFocusedFieldCovered(): boolean {
  return Platform.OS === 'android';
}

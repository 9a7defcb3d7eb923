import { Platform } from 'react-native';

/** True on Android, where the window isn't resized when the keyboard opens, whatever its `windowSoftInputMode`. */
export function doesKeyboardCoverWindow(): boolean {
  return Platform.OS === 'android';
}

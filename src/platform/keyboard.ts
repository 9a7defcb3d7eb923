import { Platform } from 'react-native';

/** True on Android, where no `windowSoftInputMode` resizes the window when the keyboard opens. */
export function doesKeyboardCoverWindow(): boolean {
  return Platform.OS === 'android';
}

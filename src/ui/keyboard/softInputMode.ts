/*
 * Sets how Android's window reacts to the keyboard, and remembers the last mode in the module so
 * that repeated requests are skipped.
 */
import { Platform } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Values of Android's `windowSoftInputMode`, which defines how the window makes space for the keyboard. */
export const SoftInputMode = {
  ADJUST_RESIZE: 16,
  ADJUST_PAN: 32,
  ADJUST_NOTHING: 48,
  16: 'ADJUST_RESIZE',
  32: 'ADJUST_PAN',
  48: 'ADJUST_NOTHING',
} as const;

type SoftInputModeValue = 16 | 32 | 48;

let currentMode: SoftInputModeValue | undefined;

export function setSoftInputMode(mode: SoftInputModeValue): void {
  if (Platform.OS !== 'android' || mode === currentMode) {
    return;
  }
  try {
    KeyboardController.setInputMode(mode);
    // Recorded only after the call has succeeded, so a mode that failed can be requested again.
    currentMode = mode;
  } catch {
    console.warn(`SoftInputModeManager encountered an error setting mode: ${mode}`);
  }
}

/*
 * Passes a text to the phone's screen reader to be spoken.
 */
import { AccessibilityInfo } from 'react-native';

export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}

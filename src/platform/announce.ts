import { AccessibilityInfo } from 'react-native';

/** Lets the screen reader, if one is running, speak the text. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}

/*
 * Moves the screen reader to an element with a focus event.
 */
import { AccessibilityInfo, type HostInstance } from 'react-native';

export function focusScreenReader(element: HostInstance): void {
  AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}

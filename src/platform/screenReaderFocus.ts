import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Moves the screen reader to the element. */
export function focusScreenReader(element: HostInstance): void {
  AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}

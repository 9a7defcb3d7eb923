import { AccessibilityInfo } from 'react-native';

/** Calls `onRead` with the current settings, and again after each change. */
export function watchAccessibilitySettings(
  onRead: (settings: { isScreenReaderEnabled: boolean; isReduceMotionEnabled: boolean }) => void,
): () => void {
  const read = async () => {
    const [isScreenReaderEnabled, isReduceMotionEnabled] = await Promise.all([
      AccessibilityInfo.isScreenReaderEnabled(),
      AccessibilityInfo.isReduceMotionEnabled(),
    ]);
    onRead({ isScreenReaderEnabled, isReduceMotionEnabled });
  };
  // If reading fails, the previous settings stay in effect.
  const tryToRead = () => {
    read().catch(() => {});
  };
  tryToRead();
  const subscriptions = [
    AccessibilityInfo.addEventListener('reduceMotionChanged', tryToRead),
    AccessibilityInfo.addEventListener('screenReaderChanged', tryToRead),
  ];
  return () => {
    for (const subscription of subscriptions) {
      subscription.remove();
    }
  };
}

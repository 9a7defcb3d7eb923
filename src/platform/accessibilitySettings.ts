import { AccessibilityInfo } from 'react-native';

/** Reads both settings, and again whenever the person changes one of them. Returns how to stop. */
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
  // What can't be read stays as it was.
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

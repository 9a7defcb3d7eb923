import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

/** Returns the height of the window without the status bar. */
export function useMaxDrawerHeight(): number {
  return useSafeAreaFrame().height - useSafeAreaInsets().top;
}

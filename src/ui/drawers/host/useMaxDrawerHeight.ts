import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

/** The height below the status bar. */
export function useMaxDrawerHeight(): number {
  return useSafeAreaFrame().height - useSafeAreaInsets().top;
}

import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Returns a style that keeps the end of a screen clear of the home indicator. */
export function useDefaultBottomPadding(): { paddingBottom: number } {
  const { bottom } = useSafeAreaInsets();
  return useMemo(() => ({ paddingBottom: bottom === 0 ? 20 : Math.max(32, bottom) }), [bottom]);
}

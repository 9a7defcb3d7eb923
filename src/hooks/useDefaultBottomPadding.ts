import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Keeps a screen's last element clear of the home indicator. The style keeps its identity while nothing changes. */
export function useDefaultBottomPadding(): { paddingBottom: number } {
  const { bottom } = useSafeAreaInsets();
  return useMemo(() => ({ paddingBottom: bottom === 0 ? 20 : Math.max(32, bottom) }), [bottom]);
}

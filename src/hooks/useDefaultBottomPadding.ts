import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useObjectMemo } from '@/library';

/** Keeps a screen's last element clear of the home indicator. */
export function useDefaultBottomPadding(): { paddingBottom: number } {
  const { bottom } = useSafeAreaInsets();
  return useObjectMemo({ paddingBottom: bottom === 0 ? 20 : Math.max(32, bottom) });
}

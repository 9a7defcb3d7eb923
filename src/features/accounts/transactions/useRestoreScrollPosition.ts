import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * Restores a list's scroll position when its screen is visible again. Browsers reduce a covered screen to zero height,
 * which resets the position. Phones don't.
 */
export function useRestoreScrollPosition<Item>() {
  const listRef = useRef<FlashListRef<Item>>(null);
  const offset = useRef(0);
  const isCovered = useRef(false);
  return {
    listRef,
    keepPlace: (y: number) => {
      if (!isCovered.current) {
        offset.current = y;
      }
    },
    restorePlace: ({ nativeEvent }: LayoutChangeEvent) => {
      const wasCovered = isCovered.current;
      isCovered.current = nativeEvent.layout.height === 0;
      if (wasCovered && !isCovered.current) {
        const place = offset.current;
        // The list needs one frame to measure its height again.
        requestAnimationFrame(() => listRef.current?.scrollToOffset({ offset: place, animated: false }));
      }
    },
  };
}

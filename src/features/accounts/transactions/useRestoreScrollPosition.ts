import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * Brings a reader back to where they were. Browsers take all height from a screen that another one covers, and with it
 * the place in its list; phones never do.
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
        // The list first has to find its own height again.
        requestAnimationFrame(() => listRef.current?.scrollToOffset({ offset: place, animated: false }));
      }
    },
  };
}

import { useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';

/**
 * Counts how often a list has slid down because it became too short for where it was scrolled to. Its rows keep their places
 * among each other, and yet another one lies under the finger.
 */
export function useListShiftCount() {
  /** How long the list was, and how far down it was shown. */
  const before = useRef({ length: 0, shownTo: 0 });
  const [slides, setSlides] = useState(0);
  const look = (length: number, shownTo = Math.min(before.current.shownTo, length)) => {
    if (length < before.current.length && length < before.current.shownTo) {
      setSlides((count) => count + 1);
    }
    before.current = { length, shownTo };
  };
  const listProps: Pick<ScrollViewProps, 'onScroll' | 'onContentSizeChange'> = {
    onScroll: ({ nativeEvent: { contentSize, contentOffset, layoutMeasurement } }) =>
      look(contentSize.height, contentOffset.y + layoutMeasurement.height),
    onContentSizeChange: (_width, height) => look(height),
  };
  return { slides, listProps };
}

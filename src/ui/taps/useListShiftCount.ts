import { useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';

/**
 * Counts how often a list has moved down because its content became shorter than the scroll position. The rows keep
 * their indexes, but another row is then under the finger.
 */
export function useListShiftCount() {
  /** Previous height of the content, and previous lower edge of its visible part. */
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

import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Distance from the end of the list that counts as reached, as a fraction of the visible height. */
export const END_THRESHOLD = 0.3;

function isNearEnd({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent): boolean {
  const below = contentSize.height - contentOffset.y - layoutMeasurement.height;
  return below <= END_THRESHOLD * layoutMeasurement.height;
}

/** Returns list props that call `onEndReached` at most once per drag, and once before the first drag. */
export function useEndReachedHandler(onEndReached?: () => void) {
  const mayReport = useRef(true);
  const allow = () => {
    mayReport.current = true;
  };
  const report = () => {
    if (onEndReached && mayReport.current) {
      mayReport.current = false;
      onEndReached();
    }
  };
  return {
    onEndReached: report,
    onScrollBeginDrag: allow,
    // The list doesn't call `onEndReached` for a drag that starts at its end.
    onScrollEndDrag: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (isNearEnd(nativeEvent)) {
        report();
      }
    },
    // In browsers, the list has no drag events, only touch and wheel events.
    overrideProps: { onTouchStart: allow, onWheel: allow },
  };
}

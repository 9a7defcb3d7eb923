import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How near the end counts as reached, as a part of the visible length. */
export const END_THRESHOLD = 0.3;

function isNearEnd({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent): boolean {
  const below = contentSize.height - contentOffset.y - layoutMeasurement.height;
  return below <= END_THRESHOLD * layoutMeasurement.height;
}

/** Lets a list report its end once for each drag, and once before the first, however often it comes near. */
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
    // The list itself reports an end only when it comes near it, and not to somebody who is there already.
    onScrollEndDrag: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (isNearEnd(nativeEvent)) {
        report();
      }
    },
    // Browsers don't tell of a drag, but of the finger or the wheel that makes it.
    overrideProps: { onTouchStart: allow, onWheel: allow },
  };
}

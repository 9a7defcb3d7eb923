import { useEffect, useRef } from 'react';
import type { FlatList, FlatListProps } from 'react-native';
import type { DualApproval } from '@/library';
import { DOUBLE_TAP_MS } from '@/ui/taps/doubleTap';

/** An approval request, or undefined for the row with the error message. */
type Row = DualApproval | undefined;

/** Space above the row to which the list has scrolled. */
const MARGIN = 20;

/** Scrolls the list to the first new request, after the animation that inserts the new rows. */
export function useScrollToNew(rows: readonly Row[], newIds?: readonly string[]) {
  const ref = useRef<FlatList<Row>>(null);
  const handled = useRef(newIds);
  const index = rows.findIndex((approval) => approval && newIds?.includes(approval.id));
  useEffect(() => {
    if (index < 0 || handled.current === newIds) {
      return undefined;
    }
    // Until the new rows have been laid out, the list can only estimate their positions.
    const timer = setTimeout(() => {
      handled.current = newIds;
      // Scrolls without an animation, so that the member can't tap a moving button.
      ref.current?.scrollToIndex({ index, viewOffset: MARGIN, animated: false });
    }, DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [index, newIds]);
  const onScrollToIndexFailed: FlatListProps<Row>['onScrollToIndexFailed'] = ({ averageItemLength }) =>
    ref.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
  return { ref, onScrollToIndexFailed };
}

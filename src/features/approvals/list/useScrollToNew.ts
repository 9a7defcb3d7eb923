import { useEffect, useRef } from 'react';
import type { FlatList, FlatListProps } from 'react-native';
import type { DualApproval } from '@/library';
import { DOUBLE_TAP_MS } from '@/ui/taps/doubleTap';

/** `undefined` is a row without a request. */
type Row = DualApproval | undefined;

/** The space above the first row. */
const MARGIN = 20;

/** Scrolls a list once to the first of the new requests, after the rows below it have made space. */
export function useScrollToNew(rows: readonly Row[], newIds?: readonly string[]) {
  const ref = useRef<FlatList<Row>>(null);
  const handled = useRef(newIds);
  const index = rows.findIndex((approval) => approval && newIds?.includes(approval.id));
  useEffect(() => {
    if (index < 0 || handled.current === newIds) {
      return undefined;
    }
    // Until then the list can only estimate where the row is.
    const timer = setTimeout(() => {
      handled.current = newIds;
      // The member must not be able to tap a button that still moves.
      ref.current?.scrollToIndex({ index, viewOffset: MARGIN, animated: false });
    }, DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [index, newIds]);
  const onScrollToIndexFailed: FlatListProps<Row>['onScrollToIndexFailed'] = ({ averageItemLength }) =>
    ref.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
  return { ref, onScrollToIndexFailed };
}

import { memo, type ReactElement, startTransition, useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { shallowEqual } from 'react-redux';
import { runWhenIdle } from '@/hooks/runWhenIdle';

/** Minimum height of a touch target, and so of a row. */
const MIN_ROW_HEIGHT = 44;

/** Few enough to render without a noticeable delay. */
const ROWS_AT_A_TIME = 20;

interface RowProps<Item> {
  item: Item;
  index: number;
  renderRow(item: Item, index: number): ReactElement;
}

function isSameRow({ item, ...one }: RowProps<unknown>, { item: otherItem, ...other }: RowProps<unknown>): boolean {
  return shallowEqual(one, other) && shallowEqual(item, otherItem);
}

const Row = memo(function Row({ item, index, renderRow }: RowProps<unknown>) {
  return renderRow(item, index);
}, isSameRow) as <Item>(props: RowProps<Item>) => ReactElement;

/**
 * Returns the rows to render: first enough to fill the screen, then 20 more whenever the phone is idle. In the end, all
 * rows are rendered, so that screen readers, the keyboard and the browser's text search can reach them.
 *
 * State that changes with a tap, such as `isSelected`, belongs in the item, so that only the changed row re-renders.
 */
export function useIncrementalRows<Item extends { id: string | number }>(
  items: readonly Item[],
  renderRow: RowProps<Item>['renderRow'],
  lowestRow = MIN_ROW_HEIGHT,
): { rows: ReactElement[]; isWhole: boolean } {
  const { height } = useWindowDimensions();
  const [drawn, setDrawn] = useState(Math.ceil(height / lowestRow));
  const isWhole = drawn >= items.length;
  useEffect(
    () => (isWhole ? undefined : runWhenIdle(() => startTransition(() => setDrawn(drawn + ROWS_AT_A_TIME)))),
    [isWhole, drawn],
  );
  const rows = items
    .slice(0, drawn)
    .map((item, index) => <Row key={item.id} item={item} index={index} renderRow={renderRow} />);
  return { rows, isWhole };
}

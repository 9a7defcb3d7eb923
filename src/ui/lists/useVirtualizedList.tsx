import { memo, type ReactElement, startTransition, useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { shallowEqual } from 'react-redux';
import { runWhenIdle } from '@/hooks/runWhenIdle';

/** No row that can be pressed is lower. */
const MIN_ROW_HEIGHT = 44;

/** So few that drawing them holds nobody up. */
const ROWS_AT_A_TIME = 20;

interface RowProps<Item> {
  item: Item;
  index: number;
  renderRow(item: Item, index: number): ReactElement;
}

function isSameRow({ item, ...one }: RowProps<unknown>, { item: otherItem, ...other }: RowProps<unknown>): boolean {
  return shallowEqual(one, other) && shallowEqual(item, otherItem);
}

/** Memoised, so that neither the few that follow nor a choice draw again what stands already. */
const Row = memo(function Row({ item, index, renderRow }: RowProps<unknown>) {
  return renderRow(item, index);
}, isSameRow) as <Item>(props: RowProps<Item>) => ReactElement;

/**
 * Gives the rows of a list of any length that are to be drawn by now: at first what fills the screen, then a few more
 * whenever the phone rests. Soon all of them are there for screen readers, keyboards and a browser's search.
 *
 * What changes by a tap, such as whether a row is chosen, belongs into its item: then that row alone is drawn again.
 */
export function useVirtualizedList<Item extends { id: string | number }>(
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

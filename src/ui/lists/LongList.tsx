import type { ReactElement, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { useIncrementalRows } from './useIncrementalRows';

interface LongListProps<Item> extends Omit<ViewProps, 'children'> {
  items: readonly Item[];
  renderRow(item: Item, index: number): ReactElement;
  /** Minimum row height, 44 by default. Determines how many rows are rendered first. */
  lowestRow?: number;
  /** Shown below the last row, once all rows are rendered. */
  children?: ReactNode;
}

/** List inside a scroll view. Fills the screen with rows first, and renders the remaining rows in idle time. */
export function LongList<Item extends { id: string | number }>({
  items,
  renderRow,
  lowestRow,
  children,
  ...props
}: LongListProps<Item>) {
  const { rows, isWhole } = useIncrementalRows(items, renderRow, lowestRow);
  return (
    <>
      {rows.length > 0 && <View {...props}>{rows}</View>}
      {isWhole && children}
    </>
  );
}

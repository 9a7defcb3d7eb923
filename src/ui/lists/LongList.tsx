import type { ReactElement, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { useVirtualizedList } from './useVirtualizedList';

interface LongListProps<Item> extends Omit<ViewProps, 'children'> {
  items: readonly Item[];
  renderRow(item: Item, index: number): ReactElement;
  /** The least height of a row, where that is much more than a finger needs. Fewer fill the screen then. */
  lowestRow?: number;
  /** Stands below the last row, and so appears with it. */
  children?: ReactNode;
}

/** Rows that scroll with their page, however many there are. */
export function LongList<Item extends { id: string | number }>({
  items,
  renderRow,
  lowestRow,
  children,
  ...props
}: LongListProps<Item>) {
  const { rows, isWhole } = useVirtualizedList(items, renderRow, lowestRow);
  return (
    <>
      {rows.length > 0 && <View {...props}>{rows}</View>}
      {isWhole && children}
    </>
  );
}

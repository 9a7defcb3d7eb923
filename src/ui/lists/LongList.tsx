import type { ReactElement, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { useLongList } from './useLongList';

interface LongListProps<Item> extends Omit<ViewProps, 'children'> {
  items: readonly Item[];
  renderRow(item: Item, index: number): ReactElement;
  /** Stands below the last row, and so appears with it. */
  children?: ReactNode;
}

/** Rows that scroll with their page, however many there are. */
export function LongList<Item extends { id: string | number }>({
  items,
  renderRow,
  children,
  ...props
}: LongListProps<Item>) {
  const { rows, isWhole } = useLongList(items, renderRow);
  return (
    <>
      {rows.length > 0 && <View {...props}>{rows}</View>}
      {isWhole && children}
    </>
  );
}

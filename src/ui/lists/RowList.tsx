/*
 * Renders items through `LongList`, with a separator above each row except the first, so that none
 * appears at either end. The separator and its row share one fragment and therefore count as a
 * single row of the list.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { LongList } from './LongList';

interface RowListProps<Item> {
  items: readonly Item[];
  renderRow(item: Item, index: number): ReactElement;
}

/** Rows of a collapsible section. */
export function RowList<Item extends { id: string | number }>({ items, renderRow }: RowListProps<Item>) {
  return (
    <LongList
      items={items}
      renderRow={(item, index) => (
        <>
          {index > 0 && <ItemSeparator />}
          {renderRow(item, index)}
        </>
      )}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });

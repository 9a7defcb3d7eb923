import { Fragment, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

interface RowListProps<Item> {
  items: readonly Item[];
  renderRow(item: Item, index: number): ReactElement;
}

/** The few rows of a section that unfolds. */
export function RowList<Item extends { id: string | number }>({ items, renderRow }: RowListProps<Item>) {
  return (
    <View style={styles.list}>
      {items.map((item, index) => (
        <Fragment key={item.id}>
          {index > 0 && <ItemSeparator />}
          {renderRow(item, index)}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });

/*
 * Draws pairs of label and value as rows, with a separator above each row except the first. An
 * empty list draws nothing. The label doubles as the React key of its row, so labels must differ
 * within one list.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { TextComponent } from '@/ui/text/TextComponent';

interface BreakdownItem {
  label: string;
  value: string;
}

export function Breakdown({ items }: { items: readonly BreakdownItem[] }) {
  return items.map((item, index) => (
    <Fragment key={item.label}>
      {index > 0 && <ItemSeparator />}
      <BreakdownRow item={item} />
    </Fragment>
  ));
}

function BreakdownRow({ item }: { item: BreakdownItem }) {
  return (
    <View style={styles.row}>
      <TextComponent p1 dark shrink>
        {item.label}
      </TextComponent>
      <TextComponent p1 bold dark>
        {item.value}
      </TextComponent>
    </View>
  );
}

// `flexWrap` moves a long amount below its label instead of cutting it off.
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});

import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { TextComponent } from '@/ui/text/TextComponent';

interface BreakdownItem {
  label: string;
  value: string;
}

/** The parts of an amount, one below the other. */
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

// A large amount goes below its label rather than out of sight.
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});

import { type ComponentType, Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import type { AccessOption } from '../access/accountOptions';

interface MultipleSelectListProps {
  options: AccessOption[];
  /** Is given the id of the row whose tick changed. */
  onChange(id: string): void;
  ItemSeparatorComponent?: ComponentType;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** Rows to tick. They are part of the page and scroll with it. */
export function MultipleSelectList({
  options,
  onChange,
  ItemSeparatorComponent = ItemSeparator,
  contentContainerStyle = styles.list,
}: MultipleSelectListProps) {
  return (
    <View style={contentContainerStyle}>
      {options.map(({ id, label, selected }, index) => (
        <Fragment key={id}>
          {index > 0 && <ItemSeparatorComponent />}
          <Checkbox id={id} label={label} selected={selected} onChange={() => onChange(id)} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 12 } });

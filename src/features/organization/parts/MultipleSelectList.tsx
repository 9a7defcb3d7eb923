import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useStableCallback } from '@/hooks/useStableCallback';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { LongList } from '@/ui/lists/LongList';
import type { AccessOption } from '../access/accountOptions';

interface MultipleSelectListProps {
  options: AccessOption[];
  /** Called with the id of the row whose checkbox was pressed. */
  onChange(id: string): void;
  ItemSeparatorComponent?: ComponentType;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Rendered below the last row, once all rows have been rendered. */
  children?: ReactNode;
}

/** A list of checkboxes that scrolls together with its page. */
export function MultipleSelectList({
  options,
  onChange,
  ItemSeparatorComponent = ItemSeparator,
  contentContainerStyle = styles.list,
  children,
}: MultipleSelectListProps) {
  const change = useStableCallback(onChange);
  return (
    <LongList
      items={options}
      renderRow={(option, index) => (
        <>
          {index > 0 && <ItemSeparatorComponent />}
          <Checkbox {...option} onChange={() => change(option.id)} />
        </>
      )}
      style={contentContainerStyle}
    >
      {children}
    </LongList>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 12 } });

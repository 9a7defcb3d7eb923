import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { LongList } from '@/ui/lists/LongList';
import type { DrawerScreenProps } from '../protocol';
import { OptionRow } from './OptionRow';
import { useSelectAndClose } from './useSelectAndClose';

interface SelectionOption {
  id: string;
  value: string;
  /** Shown in place of the value. */
  displayValue?: string;
}

export interface Selection {
  options: readonly SelectionOption[];
  /** The id of the current choice. */
  choice?: string;
  /** A second press on the chosen row takes the choice back. */
  allowDeselect?: boolean;
}

interface SelectionListProps extends Selection, Pick<DrawerScreenProps, 'emit' | 'close'> {
  /** Stands behind the options. */
  children?: ReactNode;
  testID?: string;
  optionTestID?: string;
}

/** A page of a drawer on which one of a list is chosen. It emits "choose" with each choice, the first one at once. */
export function SelectionList({
  options,
  choice: initialChoice,
  allowDeselect = false,
  emit,
  close,
  children,
  testID = 'options',
  optionTestID,
}: SelectionListProps) {
  const [choice, setChoice] = useState(initialChoice);
  const press = useSelectAndClose({ choice, choose: setChoice, close, allowDeselect });

  useEffect(() => {
    if (choice !== undefined) {
      emit('choose', { choice });
    }
  }, [emit, choice]);

  return (
    <ScrollViewWithScrollContext testID={testID} bounces={false} contentContainerStyle={styles.list}>
      <LongList
        accessibilityRole="menu"
        items={options.map(({ id, value, displayValue }) => ({
          id,
          text: displayValue || value,
          isSelected: id === choice,
        }))}
        renderRow={({ id, text, isSelected }, index) => (
          <>
            {index > 0 && <ItemSeparator />}
            <OptionRow testID={optionTestID} value={text} isSelected={isSelected} onPress={() => press(id)} />
          </>
        )}
      >
        {children}
      </LongList>
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ list: { padding: 20 } });

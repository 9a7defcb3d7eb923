/*
 * Keeps the selected id in state and derives the check marks from it. A press goes through
 * `useSelectAndClose`, which sets the new id and, unless it was a deselection, closes the drawer
 * shortly afterwards. The opener learns of the change from an effect that watches the state, not
 * from the press itself.
 */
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
  /** Shown instead of `value`. */
  displayValue?: string;
}

export interface Selection {
  options: readonly SelectionOption[];
  /** Id of the selected option. */
  choice?: string;
  /** If true, pressing the selected option deselects it. */
  allowDeselect?: boolean;
}

interface SelectionListProps extends Selection, Pick<DrawerScreenProps, 'emit' | 'close'> {
  /** Shown below the options. */
  children?: ReactNode;
  testID?: string;
  optionTestID?: string;
}

/** List for selecting one option. Emits "choose" after each change, and on mount if an option is already selected. */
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
  // The prop only provides the first value. A different `choice` passed later doesn't move the
  // check mark.
  const [choice, setChoice] = useState(initialChoice);
  const press = useSelectAndClose({ choice, choose: setChoice, close, allowDeselect });

  // Undefined means that nothing has been selected yet, while an empty string means deselected and
  // is emitted. With "a" selected and `allowDeselect` set, pressing "a" emits an empty choice and
  // leaves the drawer open. Pressing "b" then emits "b", and the drawer closes 400 ms later.
  // Pressing the selected option without `allowDeselect` changes no state, so it emits nothing but
  // still closes the drawer.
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

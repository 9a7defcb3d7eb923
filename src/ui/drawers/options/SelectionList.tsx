import { Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDebounce } from '@/hooks/useDebounce';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import type { DrawerScreenProps } from '../protocol';
import { OptionRow } from './OptionRow';

/** A member who changes their mind at once needn't open the drawer again. */
const CLOSE_DELAY_MS = 400;

export interface SelectionOption {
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
  const closeSoon = useDebounce(() => close(), CLOSE_DELAY_MS);

  useEffect(() => {
    if (choice !== undefined) {
      emit('choose', { choice });
    }
  }, [emit, choice]);

  // The second tap of a double tap takes nothing back.
  const isClosing = useRef(false);
  const press = (id: string) => {
    if (allowDeselect && id === choice && !isClosing.current) {
      setChoice('');
    } else {
      isClosing.current = true;
      setChoice(id);
      closeSoon();
    }
  };
  return (
    <ScrollViewWithScrollContext testID={testID} bounces={false} contentContainerStyle={styles.list}>
      {options.length > 0 && (
        <View accessibilityRole="menu">
          {options.map(({ id, value, displayValue }, index) => (
            <Fragment key={id}>
              {index > 0 && <ItemSeparator />}
              <OptionRow
                testID={optionTestID}
                value={displayValue || value}
                isSelected={id === choice}
                onPress={() => press(id)}
              />
            </Fragment>
          ))}
        </View>
      )}
      {children}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ list: { padding: 20 } });

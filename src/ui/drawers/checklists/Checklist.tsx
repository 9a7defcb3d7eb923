/*
 * Draws a list of checkbox rows and keeps the selected ids in its own state. The parent supplies
 * the options, the button texts and the functions `emit` and `close`. A press on a row or on the
 * header button computes the next array of ids and stores it, and an effect then emits the stored
 * array as "update". No handler emits directly, so the event and the checkboxes come from the same
 * state.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useStableCallback } from '@/hooks/useStableCallback';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { LongList } from '@/ui/lists/LongList';
import { TextComponent } from '@/ui/text/TextComponent';
import type { DrawerScreenProps } from '../protocol';
import { ChecklistRow } from './ChecklistRow';

interface ChecklistOption {
  id: string;
  displayValue: string;
  description?: string;
}

export interface ChecklistParams {
  /** Allows several selections (default). If false, a selection closes the drawer. */
  multiSelect?: boolean;
  /** Shows the title and the "Select all" button. With `multiSelect`, they are always shown. */
  selectAll?: boolean;
}

interface ChecklistProps extends ChecklistParams, Pick<DrawerScreenProps, 'emit' | 'close'> {
  title: string;
  options: readonly ChecklistOption[];
  /**
   * Read only on mount, as the initial state. A later change of this prop does not alter the
   * selection.
   */
  initialChoices?: readonly string[];
  /** Button that selects all options. `noneButton` replaces it once all options are selected. */
  allButton: { text: string; label: string };
  noneButton: { text: string; label: string };
  rowTestID: string;
  /** Loading, error or empty state, shown if `options` is empty. */
  children?: ReactNode;
}

const HIT_SLOP = { top: 14, bottom: 14, left: 12, right: 12 };

/** Checklist that emits "update" with the selected ids on mount and after each change, the latest selection first. */
export function Checklist({
  title,
  options,
  initialChoices = [],
  multiSelect = true,
  selectAll = true,
  allButton,
  noneButton,
  rowTestID,
  children,
  emit,
  close,
}: ChecklistProps) {
  const [choices, setChoices] = useState(initialChoices);
  // Compares `choices` by identity, so it runs for each newly stored array. `emit` has to keep its
  // identity too, or renders without a change would emit again.
  useEffect(() => emit('update', { choices }), [emit, choices]);

  // Shared by the rows and the header button, so without `multiSelect` the header button closes
  // the drawer too. The effect emits the new selection after the next render, which is later than
  // the call of `close`.
  const choose = (next: readonly string[]) => {
    setChoices(next);
    if (!multiSelect) {
      close();
    }
  };
  // With ["b", "a"], a press on "c" gives ["c", "b", "a"], and a press on "b" gives ["a"].
  const toggle = (id: string) => (choices.includes(id) ? choices.filter((chosen) => chosen !== id) : [id, ...choices]);
  // Without `multiSelect`, the pressed id replaces the selection, so pressing the selected row
  // again does not deselect it.
  const press = useStableCallback((id: string) => choose(multiSelect ? toggle(id) : [id]));
  // Also true if `options` is empty, but then the header is hidden. Ids in `choices` that match no
  // option are ignored here, and a press on the header button drops them.
  const isAllChosen = options.every(({ id }) => choices.includes(id));
  const button = isAllChosen ? noneButton : allButton;
  return (
    <View style={styles.page}>
      {(multiSelect || selectAll) && options.length > 0 && (
        <View style={styles.header}>
          <TextComponent mediumGrey p2 style={styles.title}>
            {title}
          </TextComponent>
          <VTouchableOpacity
            accessibilityLabel={button.label}
            hitSlop={HIT_SLOP}
            onPress={() => choose(isAllChosen ? [] : options.map(({ id }) => id))}
          >
            <TextComponent primary semiBold p2>
              {button.text}
            </TextComponent>
          </VTouchableOpacity>
        </View>
      )}
      <ScrollViewWithScrollContext testID="options" bounces={false}>
        {options.length === 0 && children}
        <LongList
          items={options.map((option) => ({ ...option, isSelected: choices.includes(option.id) }))}
          renderRow={({ id, displayValue, description, isSelected }) => (
            <ChecklistRow
              testID={rowTestID}
              label={displayValue}
              description={description}
              isSelected={isSelected}
              onPress={() => press(id)}
            />
          )}
        />
      </ScrollViewWithScrollContext>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexShrink: 1, paddingTop: 20, paddingHorizontal: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  title: { flex: 1 },
});

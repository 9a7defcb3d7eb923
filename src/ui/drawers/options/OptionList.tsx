/*
 * Renders a card for each option and reports the id of the pressed one. `Option` delays its
 * `onPress` by 100 ms to show the pressed look, so `select` runs after that delay and not at the
 * moment of the tap.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { triggerHaptic } from '@/platform/haptics';
import { Option } from './Option';

export interface DrawerOption {
  id: string;
  title: string;
  description: string;
  icon?: ReactNode;
  label?: string;
}

interface OptionListProps {
  options: readonly DrawerOption[];
  onSelect(id: string): void;
  testID?: string;
}

export function OptionList({ options, onSelect, testID = 'option-list' }: OptionListProps) {
  // The caller gets the id, but analytics gets the title, so rewording or translating a title also
  // changes what is logged. `onSelect` runs first, and if it throws, there is neither a haptic nor
  // a log entry.
  const select = (id: string, title: string) => {
    onSelect(id);
    triggerHaptic('selection');
    logFirebaseEvent('tap_option', title);
  };
  return (
    <View testID={testID} style={styles.list}>
      {options.map(({ id, ...option }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a pressed card stays highlighted when `options` changes
        <Option key={`option-${index}`} {...option} onPress={() => select(id, option.title)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 20, paddingHorizontal: 20 } });

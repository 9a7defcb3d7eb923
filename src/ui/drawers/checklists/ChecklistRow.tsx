/*
 * Draws one checkbox row with a label and an optional description. The row holds no state: the
 * checkbox changes only when the parent handles `onPress` and renders the row again with a new
 * `isSelected`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { FilledCheckbox } from '@/ui/inputs/choices/FilledCheckbox';
import { TextComponent } from '@/ui/text/TextComponent';

interface ChecklistRowProps {
  label: string;
  /**
   * Shown below the label, and also given to screen readers as the hint of the row.
   */
  description?: string;
  isSelected?: boolean;
  onPress(): void;
  testID?: string;
}

export function ChecklistRow({ label, description, isSelected = false, onPress, testID }: ChecklistRowProps) {
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityHint={description}
      aria-checked={isSelected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={onPress}
      style={styles.row}
    >
      <FilledCheckbox active={isSelected} />
      <View style={styles.texts}>
        <TextComponent p1>{label}</TextComponent>
        {description && (
          <TextComponent p3 mediumGrey>
            {description}
          </TextComponent>
        )}
      </View>
    </TouchableOpacity>
  );
}

/**
 * A row with one short line is still 44 high. `flex: 1` limits the texts to the width beside the
 * checkbox, so long ones wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, minHeight: 44, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
});

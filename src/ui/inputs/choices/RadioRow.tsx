/*
 * Lays out one radio option as an icon beside a label and an optional description. It handles no
 * press and sets no accessibility state, since `RadioButtons` wraps it in a touchable that does
 * both.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { RadioButton } from './RadioButton';

interface RadioRowProps {
  label: string;
  description?: string;
  showDescriptionWhenSelected?: boolean;
  isSelected: boolean;
  error?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const RadioRow = memo(function RadioRow({
  label,
  description,
  showDescriptionWhenSelected = false,
  isSelected,
  error,
  style,
}: RadioRowProps) {
  // Without `showDescriptionWhenSelected`, a description is visible whatever the selection. With
  // it, only the selected row shows one, so row heights change as the selection moves.
  const hasDescription = description && (isSelected || !showDescriptionWhenSelected);
  return (
    <View style={[styles.row, style]}>
      <RadioButton isSelected={isSelected} error={error} />
      <View style={styles.texts}>
        <TextComponent semiBold={isSelected} style={styles.label}>
          {label}
        </TextComponent>
        {hasDescription && (
          <TextComponent p2 dark>
            {description}
          </TextComponent>
        )}
      </View>
    </View>
  );
});

/**
 * `flexShrink` makes long texts wrap beside the icon instead of running past the edge of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingBottom: 4 },
  texts: { flexShrink: 1, gap: 8, paddingHorizontal: 8 },
  label: { fontSize: 16, lineHeight: 20, color: Colors.DARK_GREY },
});

import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { ICON_GRAY } from '@/ui/theme/sharedStyles';

interface RadioButtonProps {
  isSelected: boolean;
  error?: boolean;
}

/** The circle alone, for rows that are pressed as a whole. */
export const RadioButton = memo(function RadioButton({ isSelected, error = false }: RadioButtonProps) {
  return (
    <View style={[styles.circle, isSelected && styles.selected, error && styles.withError]}>
      {isSelected && <View style={styles.dot} />}
    </View>
  );
});

const styles = StyleSheet.create({
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: ICON_GRAY,
    backgroundColor: Colors.WHITE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { borderColor: Colors.PRIMARY },
  withError: { borderColor: Colors.RED },
  dot: { width: 40 / 3, height: 40 / 3, borderRadius: 8, backgroundColor: Colors.PRIMARY },
});

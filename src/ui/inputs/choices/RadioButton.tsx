/*
 * Draws a bordered circle and, if selected, a filled dot centred in it. The error style comes
 * last, so its red border also replaces the border of a selected button, while the dot keeps its
 * colour.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { ICON_GRAY } from '@/ui/theme/sharedStyles';
import { useTextScale } from '../textScale';

interface RadioButtonProps {
  isSelected: boolean;
  error?: boolean;
}

/** A radio button icon, for rows that handle the press themselves. It scales with the system font size. */
export const RadioButton = memo(function RadioButton({ isSelected, error = false }: RadioButtonProps) {
  const scale = useTextScale();
  // A radius as large as the full size still gives a circle. At a scale of 1.5, the circle is 30
  // wide and the dot 20.
  const draw = (size: number) => ({ width: size * scale, height: size * scale, borderRadius: size * scale });
  return (
    <View style={[styles.circle, draw(20), isSelected && styles.selected, error && styles.withError]}>
      {isSelected && <View style={[styles.dot, draw(40 / 3)]} />}
    </View>
  );
});

const styles = StyleSheet.create({
  circle: {
    borderWidth: 1,
    borderColor: ICON_GRAY,
    backgroundColor: Colors.WHITE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { borderColor: Colors.PRIMARY },
  withError: { borderColor: Colors.RED },
  dot: { backgroundColor: Colors.PRIMARY },
});

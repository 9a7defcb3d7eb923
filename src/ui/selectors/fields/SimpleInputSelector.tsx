import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { FormError } from '@/ui/inputs/FormError';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { type SelectorFieldProps, withoutKeyboard } from './SelectorField';

/** A plain box with the choice alone. */
const SimpleInputSelector = memo(function SimpleInputSelector({
  selected = '',
  onPress,
  error,
  showErrorMessage = true,
  style,
  testID = 'floating-label-selector',
}: SelectorFieldProps) {
  return (
    <View style={error && showErrorMessage ? styles.aboveError : undefined}>
      <TouchableOpacity
        testID={testID}
        accessibilityRole="button"
        accessibilityValue={{ text: selected }}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        onPress={withoutKeyboard(onPress)}
        style={[styles.box, style, error ? styles.withError : undefined]}
      >
        <TextComponent numberOfLines={1} ellipsizeMode="middle">
          {selected}
        </TextComponent>
      </TouchableOpacity>
      {showErrorMessage && <FormError error={error} />}
    </View>
  );
});

export default SimpleInputSelector;

const styles = StyleSheet.create({
  aboveError: { marginBottom: 12 },
  box: { padding: 8, borderWidth: 1, borderColor: Colors.LIGHT_GREY, borderRadius: 4 },
  withError: { borderColor: Colors.RED },
});

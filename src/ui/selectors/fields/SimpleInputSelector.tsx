/*
 * Renders a pressable box with a border around the selected text, and an error message below it.
 * The parent owns the selection and passes it in as `selected`. While that is empty, the box is
 * blank and the label serves as the accessibility label of the text.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { FormError } from '@/ui/inputs/FormError';
import { useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { dismissKeyboardFirst, getAccessibilityProps, type SelectorFieldProps } from './SelectorField';

/** A selector field that shows only the selected value. Its label is for screen readers. */
const SimpleInputSelector = memo(function SimpleInputSelector({
  label,
  selected = '',
  onPress,
  error,
  showErrorMessage = true,
  style,
  testID = 'floating-label-selector',
}: SelectorFieldProps) {
  const lineLimit = useLineLimitUnlessLargeText(1);
  // The error border is last in the style list, so it wins over a border color from `style`. It
  // appears even if `showErrorMessage` hides the message, whereas the bottom margin needs both.
  return (
    <View style={error && showErrorMessage ? styles.aboveError : undefined}>
      <TouchableOpacity
        testID={testID}
        {...getAccessibilityProps({ label, selected })}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        onPress={dismissKeyboardFirst(onPress)}
        style={[styles.box, style, error ? styles.withError : undefined]}
      >
        <TextComponent accessibilityLabel={selected || label} numberOfLines={lineLimit} ellipsizeMode="middle">
          {selected}
        </TextComponent>
      </TouchableOpacity>
      {showErrorMessage && <FormError field={label} error={error} />}
    </View>
  );
});

export default SimpleInputSelector;

/**
 * The minimum height keeps the box at 44 when it has no text.
 */
const styles = StyleSheet.create({
  aboveError: { marginBottom: 12 },
  box: {
    justifyContent: 'center',
    minHeight: 44,
    padding: 8,
    borderWidth: 1,
    borderColor: Colors.LIGHT_GREY,
    borderRadius: 4,
  },
  withError: { borderColor: Colors.RED },
});

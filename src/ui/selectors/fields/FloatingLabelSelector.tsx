/*
 * Renders a pressable box in which a label floats above the selected text, with room for an error
 * message below it. The field keeps no selection of its own: a press only runs `onPress`, and the
 * new value arrives as `selected` from the parent. The label counts as active as soon as
 * `selected` isn't empty. `placeholder` and `disabled` aren't read here.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { Icon } from '@/ui/icon/Icon';
import { FloatingLabelContainer } from '@/ui/inputs/FloatingLabelFrame';
import { FormError } from '@/ui/inputs/FormError';
import { useLineLimitUnlessLargeText, useTextScale } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { dismissKeyboardFirst, getAccessibilityProps, type SelectorFieldProps } from './SelectorField';

/** A selector field that looks like a text field with a floating label. */
const FloatingLabelSelector = memo(function FloatingLabelSelector({
  label,
  selected = '',
  onPress,
  error,
  showErrorMessage = true,
  style,
  dropdownIcon = 'chevron-down',
  testID = 'floating-label-selector',
}: SelectorFieldProps) {
  // Enlarges both the box and the space for the label. At a scale of 1.5, the box is at least 72
  // high and the value has 30 of padding above it.
  const scale = useTextScale();
  const lineLimit = useLineLimitUnlessLargeText(1);
  // A visible message takes up space below the box, so the bottom margin drops from 20 to 12. With
  // `showErrorMessage` set to false, it stays 20.
  return (
    <View style={error && showErrorMessage ? styles.aboveError : styles.field}>
      <TouchableOpacity
        testID={testID}
        {...getAccessibilityProps({ label, selected })}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        onPress={dismissKeyboardFirst(onPress)}
      >
        <FloatingLabelContainer
          isNeomorphic={false}
          label={label}
          isActive={selected !== ''}
          isFocused={false}
          error={Boolean(error)}
          customContainerStyle={[styles.box, { minHeight: HEIGHT * scale }, style]}
        >
          <TextComponent
            numberOfLines={lineLimit}
            ellipsizeMode="middle"
            dark
            style={[styles.value, { paddingTop: LABEL_HEIGHT * scale }]}
          >
            {selected}
          </TextComponent>
          <Icon
            aria-hidden
            icon={dropdownIcon}
            fallbackIcon="chevron-down"
            size={24}
            color={Colors.MEDIUM_GREY}
            style={styles.icon}
          />
        </FloatingLabelContainer>
      </TouchableOpacity>
      {showErrorMessage && <FormError field={label} error={error} />}
    </View>
  );
});

export default FloatingLabelSelector;

/**
 * Minimum height at a text scale of 1. A value that wraps onto more lines makes the box taller.
 */
const HEIGHT = 48;

/** Space above the selected value for the floating label. */
const LABEL_HEIGHT = 20;

/**
 * The automatic left margin keeps the icon at the right edge even if the value is short.
 */
const styles = StyleSheet.create({
  field: { marginBottom: 20 },
  aboveError: { marginBottom: 12 },
  box: { flexDirection: 'row', alignItems: 'center', height: 'auto', paddingHorizontal: 12 },
  value: { flexShrink: 1, paddingBottom: 6, marginRight: 28, lineHeight: 20 },
  icon: { marginLeft: 'auto' },
});

import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { Icon } from '@/ui/icon/Icon';
import { FloatingLabelContainer } from '@/ui/inputs/FloatingLabelFrame';
import { FormError } from '@/ui/inputs/FormError';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { describeField, type SelectorFieldProps, withoutKeyboard } from './SelectorField';

/** A box like that of the text fields, with the choice in it. */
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
  return (
    <View style={error && showErrorMessage ? styles.aboveError : styles.field}>
      <TouchableOpacity
        testID={testID}
        {...describeField({ label, selected })}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        onPress={withoutKeyboard(onPress)}
      >
        <FloatingLabelContainer
          isNeomorphic={false}
          label={label}
          isActive={selected !== ''}
          isFocused={false}
          error={Boolean(error)}
          customContainerStyle={[styles.box, style]}
        >
          <TextComponent numberOfLines={1} ellipsizeMode="middle" dark style={styles.value}>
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
      {showErrorMessage && <FormError error={error} />}
    </View>
  );
});

export default FloatingLabelSelector;

const styles = StyleSheet.create({
  field: { marginBottom: 20 },
  aboveError: { marginBottom: 12 },
  box: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  // Below the label, which has floated up.
  value: { flexShrink: 1, top: 7, marginRight: 28, lineHeight: 20 },
  icon: { marginLeft: 'auto' },
});

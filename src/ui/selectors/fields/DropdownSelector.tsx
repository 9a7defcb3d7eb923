import { memo, useEffect, useRef } from 'react';
import { type HostInstance, StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { FormError } from '@/ui/inputs/FormError';
import { useIsLargeText, useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { dismissKeyboardFirst, getAccessibilityProps, type SelectorFieldProps } from './SelectorField';

const HIT_SLOP = { top: 12, bottom: 12 };

/** Time until the drawer with the choices has closed. */
const FOCUS_DELAY_MS = 1000;

/** Returns a ref for the field. When the selected value changes, the screen reader moves back to the field. */
function useFocusAfterChange(selected: string) {
  const field = useRef<HostInstance>(null);
  const known = useRef(selected);
  const { addSmartTimeout } = useSmartTimer();
  useEffect(() => {
    if (selected !== known.current) {
      known.current = selected;
      addSmartTimeout(() => {
        if (field.current) {
          focusScreenReader(field.current);
        }
      }, FOCUS_DELAY_MS);
    }
  }, [selected, addSmartTimeout]);
  return field;
}

/** A selector field with its label on the left and the selected value on the right. */
const DropdownSelector = memo(function DropdownSelector({
  label,
  selected = '',
  placeholder = '',
  onPress,
  error,
  disabled = false,
  style,
  dropdownIcon = 'chevron-down',
  testID = 'dropdown-open',
}: SelectorFieldProps) {
  const field = useFocusAfterChange(selected);
  const isLarge = useIsLargeText();
  const [labelLimit, valueLimit] = [useLineLimitUnlessLargeText(1), useLineLimitUnlessLargeText(2)];
  return (
    <View style={disabled && styles.disabled}>
      <TouchableOpacity
        ref={field}
        testID={testID}
        {...getAccessibilityProps({ label, selected })}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        hitSlop={HIT_SLOP}
        disabled={disabled}
        onPress={dismissKeyboardFirst(onPress)}
        style={[styles.row, style]}
      >
        <View style={[styles.texts, isLarge && styles.stacked]}>
          <TextComponent numberOfLines={labelLimit} semiBold dark style={styles.label}>
            {label}
          </TextComponent>
          <TextComponent
            numberOfLines={valueLimit}
            ellipsizeMode="middle"
            bold
            black
            right={!isLarge}
            style={[styles.value, !isLarge && styles.besideLabel]}
          >
            {selected || placeholder}
          </TextComponent>
        </View>
        <Icon
          aria-hidden
          icon={dropdownIcon}
          fallbackIcon="chevron-down"
          size={24}
          color={Colors.DARK_GREY}
          style={styles.icon}
        />
        <HitSlopArea hitSlop={HIT_SLOP} />
      </TouchableOpacity>
      <FormError field={label} error={error} />
    </View>
  );
});

export default DropdownSelector;

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // With a large font size, the label and the value don't fit side by side.
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 2 },
  // Browsers would shrink the label to make space for a long value.
  label: { flexShrink: 0, marginRight: 20, lineHeight: 20 },
  value: { lineHeight: 20 },
  besideLabel: { flex: 1 },
  icon: { marginLeft: 8 },
});

/*
 * Draws a square check box from two flags, with no press handling or state of its own. The text
 * scale sizes both the box and the icon inside it, and later entries in the style list override
 * earlier ones.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { ICON_GRAY } from '@/ui/theme/sharedStyles';
import { useTextScale } from '../textScale';

interface FilledCheckboxProps {
  active: boolean;
  disabled?: boolean;
}

/** A checkbox icon, for rows that handle the press and the accessibility state themselves. */
export function FilledCheckbox({ active, disabled = false }: FilledCheckboxProps) {
  const scale = useTextScale();
  const size = 20 * scale;
  // Disabled wins over active: with both set, the box has a grey background and a minus, without
  // the primary border. An inactive box still renders its check, white on white.
  const isOn = active && !disabled;
  return (
    <View
      style={[
        styles.box,
        { width: size, height: size },
        !active && styles.inactive,
        isOn && styles.on,
        disabled && styles.disabled,
      ]}
    >
      <Icon icon={disabled ? 'minus' : 'check'} size={16 * scale} color={isOn ? Colors.ON_PRIMARY : Colors.WHITE} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    borderRadius: 4,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
  },
  on: { borderWidth: 1, borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_GROUND },
  inactive: { backgroundColor: Colors.WHITE, borderWidth: 2, borderColor: ICON_GRAY },
  disabled: { backgroundColor: Colors.LIGHT_GREY },
});

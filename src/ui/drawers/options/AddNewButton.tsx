/*
 * Renders a plus icon and a label as one button. It keeps no state and hands each press straight
 * to `onPress`.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/**
 * Extends the touch area vertically without changing the layout. At the default text size, a
 * single 20-point line becomes 44 points tall. The touchable and `HitSlopArea` get the same
 * object, so both cover the same area.
 */
const HIT_SLOP = { top: 12, bottom: 12 };

interface AddNewButtonProps {
  label: string;
  onPress(): void;
  testID?: string;
}

export function AddNewButton({ label, onPress, testID = 'add-new' }: AddNewButtonProps) {
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={styles.row}
    >
      <Icon aria-hidden icon="plus-circle" size={18} color={Colors.SECONDARY} />
      <TextComponent semiBold style={styles.label}>
        {label}
      </TextComponent>
      <HitSlopArea hitSlop={HIT_SLOP} />
    </TouchableOpacity>
  );
}

/**
 * `flexShrink` on the label lets a long text wrap beside the icon instead of running out of the
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  label: { flexShrink: 1, marginLeft: 4, fontSize: 16, lineHeight: 20, color: Colors.SECONDARY },
});

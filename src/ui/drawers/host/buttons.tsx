import { StyleSheet } from 'react-native';
import { Icon, type IconProps } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

/** The cross that closes a drawer. */
export function HideButton({ style, ...props }: IconProps) {
  return (
    <Icon
      icon="x"
      size={20}
      color={Colors.DARK_GREY}
      accessible
      accessibilityLabel="Close drawer"
      accessibilityHint="Close drawer and return to previous screen"
      {...props}
      style={[styles.hide, style]}
    />
  );
}

/** The way back to the drawer's previous page. */
export function BackButton({ style, ...props }: IconProps) {
  return (
    <Icon
      icon="chevron-left"
      size={20}
      color={Colors.DARK_GREY}
      accessible
      accessibilityLabel="Back"
      accessibilityHint="Go back to previous screen"
      testID="drawer-back"
      {...props}
      style={[styles.back, style]}
    />
  );
}

const styles = StyleSheet.create({
  hide: { left: 6 },
  // Above the header's handle, which would take its taps.
  back: { left: -8, marginRight: 0, zIndex: 1 },
});

/*
 * Draws a chevron that points down while a section is collapsed and up while it is open.
 */
import { StyleSheet } from 'react-native';
import { Icon, type IconProps } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

interface ToggleIconProps extends IconProps {
  collapsed: boolean;
}

/**
 * The caller's props are spread last, so a `style` replaces the default left margin instead of
 * being merged with it.
 */
export function ToggleIcon({ collapsed, ...props }: ToggleIconProps) {
  return (
    <Icon
      icon={collapsed ? 'chevron-down' : 'chevron-up'}
      size={20}
      color={Colors.DARK_GREY}
      style={styles.icon}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ icon: { marginLeft: 8 } });

/*
 * Draws the white icon on a round, darker background that the header's buttons share. Children are
 * drawn inside the button, such as the dot for unread messages.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

interface HeaderButtonProps {
  icon: string;
  label: string;
  hint: string;
  onPress: () => void;
  children?: ReactNode;
}

const ICON_SIZE = 18;
/**
 * Used as padding and again as hit slop: the button measures 18 + 2 × 7.333 = 32.666 points, and
 * its touch area 47.332.
 */
const SPACE = 7.333;

export function HeaderButton({ icon, label, hint, onPress, children }: HeaderButtonProps) {
  return (
    <Icon
      icon={icon}
      size={ICON_SIZE}
      color={Colors.WHITE}
      accessibilityLabel={label}
      accessibilityHint={hint}
      onPress={onPress}
      hitslop={customHitslop}
      style={styles.button}
    >
      {children}
    </Icon>
  );
}

const customHitslop = { top: SPACE, bottom: SPACE, left: SPACE, right: SPACE };

const styles = StyleSheet.create({
  button: { marginLeft: 4, padding: SPACE, borderRadius: 32.666, backgroundColor: Colors.PRIMARY_DARK_20 },
});

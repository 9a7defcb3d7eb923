import type { ReactNode } from 'react';
import { INPUT_HIT_SLOP } from '@/constants';
import { triggerHaptic } from '@/platform/haptics';
import { Icon } from '@/ui/icon/Icon';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';

interface KebabButtonProps {
  onPress: () => void;
  /** If undefined, screen readers skip the button. */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  children?: ReactNode;
}

/** Button with three dots, which opens the options of a screen or row. */
export function KebabButton({ onPress, accessibilityLabel, accessibilityHint, children }: KebabButtonProps) {
  return (
    <Icon
      {...testProperties('kebab-button')}
      icon="more-horizontal"
      size={24}
      color={Colors.DARK_GREY}
      accessible={accessibilityLabel !== undefined}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      hitslop={INPUT_HIT_SLOP}
      onPress={() => {
        triggerHaptic('rigid');
        onPress();
      }}
    >
      {children}
    </Icon>
  );
}

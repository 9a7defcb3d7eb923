/*
 * Draws the back icon of a header and gives it a label and a hint for screen readers. A press runs
 * `goBack`, which records it and then calls `onPress`. By default both steps wait until the
 * keyboard is closed.
 */
import { type Insets, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useWaitForKeyboard } from '@/hooks/keyboard/useWaitForKeyboard';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { recordBackButtonPress } from '@/ui/taps/doubleTap';
import { Colors } from '@/ui/theme/Colors';

interface BackButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  icon?: string;
  /** Closes the keyboard before `onPress` is called. */
  waitForKeyboard?: boolean;
  hitslop?: Insets;
}

const HITSLOP = { top: 12, bottom: 12, left: 12, right: 8 };

export function BackButton({
  onPress,
  style,
  icon = 'chevron-left',
  waitForKeyboard = true,
  hitslop = HITSLOP,
}: BackButtonProps) {
  const goBack = () => {
    // Comes first, so the press is already on record when `onPress` starts to leave the screen.
    recordBackButtonPress();
    onPress();
  };
  // Called even if `waitForKeyboard` is false, because hooks must run in every render.
  const pressWithoutKeyboard = useWaitForKeyboard(goBack);
  const { t } = useL10n();
  return (
    <Icon
      icon={icon}
      size={24}
      color={Colors.DARK_GREY}
      accessible
      accessibilityLabel={t('button-label-back', 'Back')}
      accessibilityHint={t('button-hint-back', 'Go back to previous screen')}
      onPress={waitForKeyboard ? pressWithoutKeyboard : goBack}
      hitslop={hitslop}
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({ button: { marginLeft: -6 } });

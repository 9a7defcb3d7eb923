/*
 * Provides the close and back icons of drawer headers, with translated labels and hints for screen
 * readers. Callers' props come after the defaults and can replace them, while a caller's style is
 * merged with the button's own.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon, type IconProps } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

/** Close button of a drawer. */
export function HideButton({ style, ...props }: IconProps) {
  const { t } = useL10n();
  return (
    <Icon
      icon="x"
      size={20}
      color={Colors.DARK_GREY}
      accessible
      accessibilityLabel={t('drawer-label-close', 'Close drawer')}
      accessibilityHint={t('drawer-hint-close', 'Close drawer and return to previous screen')}
      {...props}
      style={[styles.hide, style]}
    />
  );
}

export function BackButton({ style, ...props }: IconProps) {
  const { t } = useL10n();
  return (
    <Icon
      icon="chevron-left"
      size={20}
      color={Colors.DARK_GREY}
      accessible
      accessibilityLabel={t('button-label-back', 'Back')}
      accessibilityHint={t('button-hint-back', 'Go back to previous screen')}
      testID="drawer-back"
      {...props}
      style={[styles.back, style]}
    />
  );
}

/**
 * The `left` offsets move the icons 6 and 8 points towards the header's edges without changing the
 * space they take up in the row.
 */
const styles = StyleSheet.create({
  hide: { left: 6 },
  // Above the header's drag handle, which would otherwise receive the taps.
  back: { left: -8, marginRight: 0, zIndex: 1 },
});

/*
 * Shows the name of whoever is signed in and, when a profile on the device is not the active one,
 * makes that name a button that opens the profile drawer. The name comes from the saved profiles
 * first and from the session's user second. Both variants share the name element and the label
 * props, so they differ in role, hint and chevron.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { User } from '@/library';
import { selectUser } from '@/store/slices/session';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useLoginSwitcher } from './useLoginSwitcher';
import { useLoginSwitcherDrawer } from './useLoginSwitcherDrawer';

/** Name of the active profile. Opens the profile switcher if the device has other profiles. */
export function InlineLoginSwitcher() {
  const { t } = useL10n();
  const lineLimit = useLineLimitUnlessLargeText(1);
  const { activeProfileName, showSwitchButton } = useLoginSwitcher();
  const user = User.deserialize(useSelector(selectUser));
  // Some banks don't allow saved profiles. The name is then that of the signed-in user.
  const activeName = activeProfileName || user?.getShortDescription();
  // The toast does not appear on selection. This option makes the drawer store the selected
  // profile, and `useProfileSwitch` shows the toast after the sign-in.
  const drawer = useLoginSwitcherDrawer({ context: 'Source: More Screen', throwToastOnSwitch: true });

  // A screen reader gets the fixed label and the name as its value, so the name can change without
  // changing the label.
  const label = {
    accessibilityLabel: t('login-label-inline-switcher', 'Logged in as'),
    accessibilityValue: { text: activeName },
  };
  const name = (
    <TextComponent h2 black shrink numberOfLines={lineLimit}>
      {activeName}
    </TextComponent>
  );
  // Hooks must stay above this return, because React needs the same hooks in every render.
  if (!showSwitchButton) {
    return (
      <View accessible accessibilityRole="header" {...label} accessibilityHint="" style={styles.row}>
        {name}
      </View>
    );
  }
  const open = () => {
    drawer.open();
    logFirebaseEvent('tap_switch_profile', 'Source: More Screen');
  };
  return (
    <VTouchableOpacity
      {...label}
      accessibilityHint={t('login-hint-inline-switcher', 'Tap to switch profiles')}
      onPress={open}
      style={styles.row}
    >
      {name}
      <Icon icon="chevron-down" size={24} color={Colors.BLACK} />
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
});

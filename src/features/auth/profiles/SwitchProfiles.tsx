/*
 * Lets the member pick another saved profile. A press on a row starts the switch in the store,
 * tells the component that opened the drawer through the `select` event, and closes the drawer if
 * asked to. The footer leads to the page where profiles can be removed.
 */
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { type InteractiveProfile, maskUsername } from '@/store/slices/userProfiles';
import { switchProfile } from '@/store/thunks/session';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { type DrawerScreenProps, OptionRow } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ProfileList } from './ProfileList';

interface SwitchProfilesParams {
  context?: string;
  /**
   * False unless the caller of `useLoginSwitcherDrawer` asks for closing.
   */
  closeOnSwitch: boolean;
}

export function SwitchProfiles({ route, navigation, emit, close }: DrawerScreenProps<SwitchProfilesParams>) {
  const { context, closeOnSwitch } = route.params;
  const { t } = useL10n();
  const switchTo = useThunkCallback(switchProfile);

  // The row of the active profile is disabled, so this is meant for the inactive ones. The
  // `select` listener in `useLoginSwitcherDrawer` stores the profile for the later toast, if that
  // was requested, and then calls `onSelect`.
  const select = (profile: InteractiveProfile) => {
    switchTo(profile.id);
    // Emitted synchronously, because the listening component may be unmounted in the next render.
    emit('select', { profile });
    if (closeOnSwitch) {
      close();
    }
    logFirebaseEvent('tap_select_profile', context);
  };
  const manage = () => {
    navigation.navigate('ManageProfiles');
    logFirebaseEvent('tap_manage_profiles', context);
  };

  // For a profile without a name, `subValue` is the empty string and `displayName` shows the
  // masked username. The username `test.tom` thus appears once, as `test.*******`.
  return (
    <ProfileList
      testID="profiles"
      accessibilityRole="menu"
      renderProfile={(profile) => (
        <OptionRow
          value={profile.displayName}
          subValue={profile.name && maskUsername(profile.username)}
          isSelected={profile.active}
          disabled={profile.active}
          onPress={() => select(profile)}
          valueTextStyle={styles.name}
        />
      )}
      footer={
        <>
          <ItemSeparator />
          <View style={styles.manage}>
            <Icon icon="profiles" size={20} color={Colors.SECONDARY} />
            <Button
              type="plain"
              label={t('login-button-manage-profile', 'Manage profiles on this device')}
              onPress={manage}
              style={styles.label}
            />
          </View>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  name: { fontFamily: Fonts.SEMIBOLD },
  manage: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 8 },
  label: { flexShrink: 1 },
});

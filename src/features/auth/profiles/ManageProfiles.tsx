/*
 * Lists the saved profiles and offers removal for those that are not active. The button removes
 * nothing yet: it opens `RemoveProfile` with the chosen profile, and that page asks for
 * confirmation first.
 */
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { type InteractiveProfile, maskUsername } from '@/store/slices/userProfiles';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { TextComponent } from '@/ui/text/TextComponent';
import { ProfileList } from './ProfileList';

export function ManageProfiles({ route, navigation }: DrawerScreenProps<{ context?: string }>) {
  const { t } = useL10n();
  const remove = (profile: InteractiveProfile) => {
    // Passes the profile alone, because `useLoginSwitcherDrawer` already gives the `RemoveProfile`
    // route its `context` as an initial parameter.
    navigation.navigate('RemoveProfile', { profile });
    logFirebaseEvent('tap_remove_from_this_device', route.params.context);
  };
  // The masked username is a second line for profiles that have a name. Without a name,
  // `displayName` already is the masked username, and a second line would repeat it. The active
  // profile has no button, so a member can't remove the profile in use from here.
  return (
    <ProfileList
      testID="manage-profiles"
      renderProfile={(profile) => (
        <View style={styles.profile}>
          <TextComponent p1 black semiBold numberOfLines={1}>
            {profile.displayName}
          </TextComponent>
          {profile.name !== '' && (
            <TextComponent p2 mediumGrey>
              {maskUsername(profile.username)}
            </TextComponent>
          )}
          {!profile.active && (
            <Button
              type="plain"
              label={t('login-button-short-remove-profile', 'Remove from this device')}
              accessibilityLabel={t('login-button-verbose-remove-profile', 'Remove profile')}
              accessibilityHint={t('login-hint-remove-profile', 'Remove this profile from your device')}
              onPress={() => remove(profile)}
              style={styles.remove}
            />
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  profile: { alignItems: 'flex-start', gap: 4 },
  remove: { marginTop: 8, marginBottom: 4 },
});

/*
 * Asks the member to confirm the removal of one profile, then carries it out. The profile arrives
 * as a route parameter from `ManageProfiles`. Confirming dispatches the thunk, closes the drawer,
 * shows a toast and logs the event.
 */
import { StyleSheet } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import type { InteractiveProfile } from '@/store/slices/userProfiles';
import { removeProfile } from '@/store/thunks/session';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { TextComponent } from '@/ui/text/TextComponent';
import { Fonts } from '@/ui/theme/fonts';

/**
 * The two parameters have different sources: `profile` is passed on navigation, and `context` is
 * an initial parameter of the route.
 */
interface RemoveProfileParams {
  profile: InteractiveProfile;
  context?: string;
}

export function RemoveProfile({ route, close }: DrawerScreenProps<RemoveProfileParams>) {
  const { profile, context } = route.params;
  // Both values are read from the route and not from the store, so the toast can still name the
  // profile after it has left the store.
  const { id, displayName } = profile;
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const removeFromDevice = useThunkCallback(removeProfile);

  const remove = () => {
    removeFromDevice(id);
    close();
    // The name is in the fallback and is also passed as a parameter, so that a translation can
    // place it where its grammar needs it. For Ada Lindqvist the fallback reads "Your Ada
    // Lindqvist profile has been removed from this device".
    const fallback = `Your ${displayName} profile has been removed from this device`;
    const message = t('login-toast-success-remove-user', fallback, { displayName });
    throwToast({ kind: 'success', message });
    logFirebaseEvent('tap_remove_profile', context);
  };

  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <TextComponent h3 black role="heading">
        {t('login-label-remove-user', `Remove ${displayName}?`, { displayName })}
      </TextComponent>
      <TextComponent p1 dark>
        {t(
          'login-description-remove-user',
          'The account will not be deleted but it will no longer be one of your linked profiles.',
        )}
      </TextComponent>
      <Button
        label={t('login-button-remove', 'Remove')}
        accessibilityLabel={t('login-label-verbose-remove-user', 'Confirm removal')}
        accessibilityHint={t('login-hint-remove-user', `Confirm that ${displayName} profile should be removed`, {
          displayName,
        })}
        onPress={remove}
        style={styles.remove}
        textStyle={styles.removeText}
      />
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, gap: 12 },
  remove: { alignSelf: 'flex-end', marginTop: 8 },
  removeText: { fontFamily: Fonts.BOLD },
});

/*
 * Tells the member that push notifications are off and links to the device's notification
 * settings. The permission is checked again when the application resumes, so the card disappears
 * once the member comes back after allowing them.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { openNotificationSettings } from '@/platform/pushMessaging';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { usePushNotifications } from './pushNotifications';

/** A card that is shown while push notifications are turned off in the device's settings. */
export function EnablePushNotifications() {
  const { t } = useL10n();
  const { hasPushNotificationsEnabled, hasPushNotificationsFeature } = usePushNotifications();
  // Until the first check has finished, notifications count as enabled, so the card doesn't flash
  // up on opening. Without the feature, allowing them would achieve nothing.
  if (hasPushNotificationsEnabled || !hasPushNotificationsFeature) {
    return null;
  }
  return (
    <View style={styles.card}>
      <TextComponent black>
        {t('alerts-description-enable-push-notifications', 'Push notifications are currently turned off.')}
      </TextComponent>
      <Button
        type="plain"
        label={t('alerts-button-allow-push-notifications', 'Allow push notifications')}
        onPress={openNotificationSettings}
        style={styles.button}
        textStyle={styles.buttonText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)',
  },
  button: { alignSelf: 'flex-start' },
  buttonText: { color: Colors.PRIMARY },
});

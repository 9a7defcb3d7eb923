/*
 * Shows a single action, opening the store page, and reports a failure as a toast that the next
 * successful attempt removes. The screen offers no way back; it goes away when the navigator sees
 * a supported status.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { openStorePage } from '@/platform/storePage';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/**
 * Adds this route to the shared parameter list by declaration merging, so the route is typed next
 * to its screen. `undefined` means that it takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ForceUpgrade: undefined;
  }
}

/** Replaces all other screens if the server no longer supports this version. The member can only update. */
export function ForceUpgradeScreen() {
  const { t } = useL10n();
  const failure = useErrorToast();
  const openInStore = () => {
    const message = t('force-upgrade-toast-error', 'Failed to access external application.');
    // Both handlers are passed to one `then`, so the error toast reports a failure to open the
    // store and not one from `takeBack`.
    openStorePage().then(failure.takeBack, () => failure.tell(message));
  };
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.picture}>
        <Icon icon="download" size={144} color={Colors.PRIMARY} />
      </View>
      <View style={styles.message}>
        <TextComponent h3 black centered role="heading">
          {t('force-upgrade-title', 'Update available')}
        </TextComponent>
        <TextComponent p1 centered>
          {t('force-upgrade-description', 'Please update to the latest version of the app.')}
        </TextComponent>
        <Button label={t('force-upgrade-button-update', 'Update now')} onPress={openInStore} style={styles.button} />
      </View>
    </ScrollView>
  );
}

/**
 * `flexGrow` on the content fills a tall screen but still lets long text scroll. Free height is
 * split 2 to 3: with 500 points left over, the picture gets 200 and the message 300.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { flexGrow: 1 },
  picture: { flexGrow: 2, alignItems: 'center', justifyContent: 'center' },
  message: { flexGrow: 3, gap: 8, paddingHorizontal: 20 },
  button: { marginTop: 24, width: '100%', maxWidth: 440, alignSelf: 'center' },
});

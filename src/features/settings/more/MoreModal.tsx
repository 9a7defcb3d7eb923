import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logFirebaseEvent } from '@/analytics';
import { BiometricSettings, InlineLoginSwitcher, useForgetDeviceDrawer, useLogoutDrawer } from '@/features/auth';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    MoreModal: undefined;
  }
}

/** The More menu: whose profile is open, how its member proves who they are, and the ways out of it. */
export function MoreModal() {
  const { t } = useL10n();
  const logoutDrawer = useLogoutDrawer();
  const forgetDeviceDrawer = useForgetDeviceDrawer();
  const { navigate } = useNavigate();
  const { featureEnabled } = useFeature();

  const logOut = () => {
    logoutDrawer.open();
    logFirebaseEvent('tap_log_out');
  };
  const forgetDevice = () => {
    forgetDeviceDrawer.open();
    logFirebaseEvent('tap_forget_device');
  };
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={styles.header}>
        <Button
          type="plain"
          label={t('more-menu-button-logout', 'Logout')}
          testID="log-out-more-modal"
          onPress={logOut}
        />
      </View>
      <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.content}>
        {featureEnabled('mobile_login_switcher') && <InlineLoginSwitcher />}
        <BiometricSettings />
        <VTouchableOpacity onPress={() => navigate('ManageMFADevices')} style={styles.entry}>
          <TextComponent p1 black>
            {t('more-menu-label-two-factor-auth', 'Two-factor authentication')}
          </TextComponent>
        </VTouchableOpacity>
        <VTouchableOpacity testID="more-button-forget-device" onPress={forgetDevice} style={styles.entry}>
          <TextComponent p1 black>
            {t('more-menu-label-forget-device', 'Forget this device')}
          </TextComponent>
        </VTouchableOpacity>
      </ScrollViewWithScrollContext>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  header: { alignItems: 'flex-end', paddingHorizontal: 20, paddingVertical: 14 },
  content: { paddingHorizontal: 20, gap: 16 },
  entry: { minHeight: 48, justifyContent: 'center' },
});

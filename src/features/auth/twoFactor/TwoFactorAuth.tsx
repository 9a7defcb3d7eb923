/*
 * Connects the container's state to the steps of the two-factor flow. The device list, the code
 * entry and the backup code entry are all rendered, and each gets uiState to decide whether it is
 * visible. Choosing a device starts a request, its answer moves the state on to one of the two
 * entries, and both entries hand their code to the same submit. Errors and the loading indicator
 * belong to the whole screen, so they are rendered once, outside the steps.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useL10n } from '@/l10n';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { Icon } from '@/ui/icon/Icon';
import { FormError } from '@/ui/inputs/FormError';
import { KAScrollView } from '@/ui/keyboard';
import { Transition } from '@/ui/motion/Transition';
import { PAGE } from '@/ui/screens/page';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { Colors } from '@/ui/theme/Colors';
import type { TwoFactorAuthApi, TwoFactorDevice } from './challenge';
import { Devices } from './Devices';
import { Loading } from './Loading';
import { Otp } from './Otp';
import { RecoveryCode } from './RecoveryCode';
import { useTwoFactorAuthContainer } from './useTwoFactorAuthContainer';

interface TwoFactorAuthProps {
  /**
   * Decides which requests are sent. It also supplies cancel and loading, so this component needs
   * no knowledge of navigation or sessions.
   */
  api: TwoFactorAuthApi;
  devices: readonly TwoFactorDevice[];
}

/** Two-factor authentication for a sign-in or a re-authentication, depending on `api`. */
export function TwoFactorAuth({ api, devices }: TwoFactorAuthProps) {
  const { t } = useL10n();
  // The state is kept here, above the steps, so the challenge and the chosen device survive a
  // change from one step to another.
  const container = useTwoFactorAuthContainer(api);
  const { uiState, goToDevices, goToOtp, goToRecoveryCode, submit } = container;
  // Runs on every render, also with the empty string that means there is no error.
  useAnnounceError(useTranslatedSentence()(container.formError));
  return (
    <SafeAreaView style={styles.screen}>
      <KAScrollView config={LAYOUT_WITH_KEYBOARD} contentContainerStyle={styles.content}>
        <View style={styles.icons}>
          <Transition visible={uiState !== 'devices'} duration={250}>
            <Icon
              icon="chevron-left"
              size={24}
              color={Colors.DARK_GREY}
              accessibilityLabel={t('login-label-verbose-2fa-back', 'Back to device list')}
              accessibilityHint={t('login-hint-2fa-back', 'Back to two-factor device list')}
              onPress={goToDevices}
            />
          </Transition>
          <Icon
            icon="x"
            size={24}
            color={Colors.DARK_GREY}
            accessibilityLabel={t('login-button-cancel', 'Cancel')}
            accessibilityHint={t('login-hint-2fa-cancel', 'Cancel two-factor authentication')}
            onPress={container.cancel}
            style={styles.cancel}
          />
        </View>
        <View style={styles.panes}>
          <Devices uiState={uiState} devices={devices} onSubmit={container.sendOtp} />
          <Otp
            uiState={uiState}
            challenge={container.challenge}
            goToDevices={goToDevices}
            goToRecoveryCode={goToRecoveryCode}
            onSubmit={submit}
          />
          <RecoveryCode uiState={uiState} goToOtp={goToOtp} onSubmit={submit} />
          <FormError error={container.formError} hideIcon expanded textStyle={styles.error} />
        </View>
      </KAScrollView>
      <Loading visible={container.loading} />
    </SafeAreaView>
  );
}

/** Leaves half of the viewport above the focused field, so that the title stays visible. */
const LAYOUT_WITH_KEYBOARD = { marginTop: (viewportHeight: number) => viewportHeight / 2 };

/**
 * The automatic left margin keeps the cancel icon at the right edge, whether or not the back icon
 * takes up space.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { flexGrow: 1, paddingVertical: 20 },
  icons: { flexDirection: 'row', minHeight: 24, paddingHorizontal: 20 },
  cancel: { marginLeft: 'auto' },
  panes: { ...PAGE, marginTop: 20 },
  error: { fontSize: 14, lineHeight: 18 },
});

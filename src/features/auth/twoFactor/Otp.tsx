/*
 * Shows the step in which a member types the code they received, and passes it on without a
 * separate submit button. The step is visible only while uiState is otp, and its two links leave
 * for the device list or the backup code. In development the code can be filled in from the
 * message, and OTPInput reports such a default just like typed digits.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { Button } from '@/ui/buttons/Button';
import { Colors } from '@/ui/theme/Colors';
import { ChallengeStep, FOCUS_DELAY_MS } from './ChallengeStep';
import { CELL_COUNT, OTPInput } from './OTPInput';
import { useDescribeSentCode } from './useDescribeSentCode';
import type { UiState } from './useTwoFactorAuthContainer';

interface OtpProps {
  uiState: UiState;
  /**
   * The server's words about the sent code. If they are empty, a default text is shown.
   */
  challenge: string;
  /**
   * Also used for resending, because a new code is requested by choosing a device again.
   */
  goToDevices(): void;
  goToRecoveryCode(): void;
  onSubmit(code: string): void;
}

/** In development, returns the code from the message of a test bank. */
function findTestCode(challenge: string): string | undefined {
  // Takes the first run of digits only. In "Code 123456 sent" that is 123456, but in "Sent to 42:
  // 123456" it is 42, which has the wrong length and gives undefined.
  const [digits] = /\d+/.exec(challenge) ?? [];
  return __DEV__ && !buildConfiguration.IS_E2E_TEST && digits?.length === CELL_COUNT ? digits : undefined;
}

/** Entry of the received code. The last digit submits it. */
export function Otp({ uiState, challenge, goToDevices, goToRecoveryCode, onSubmit }: OtpProps) {
  const { t } = useL10n();
  const describeSentCode = useDescribeSentCode();
  const title = t('login-title-2fa-6-digit-code', '6-digit code');
  return (
    <ChallengeStep
      visible={uiState === 'otp'}
      title={title}
      explanation={describeSentCode(challenge)}
      explanationTestID="two-factor-auth-challenge"
    >
      <OTPInput
        label={title}
        defaultValue={findTestCode(challenge)}
        autoFocusDelay={FOCUS_DELAY_MS}
        onLastDigit={onSubmit}
        testID="two-factor-auth-otp-input"
      />
      <View style={styles.links}>
        <Button
          type="plain"
          label={t('login-button-2fa-resend-code', 'Resend code')}
          onPress={goToDevices}
          testID="two-factor-auth-resend-code"
        />
        <Button
          type="plain"
          label={t('login-button-2fa-backup-code', 'Enter backup code')}
          onPress={goToRecoveryCode}
          textStyle={styles.grey}
          testID="two-factor-auth-go-to-recovery-code"
        />
      </View>
    </ChallengeStep>
  );
}

const styles = StyleSheet.create({
  links: { alignItems: 'flex-start', gap: 28, marginTop: 28, marginBottom: 14 },
  grey: { color: Colors.MEDIUM_GREY },
});

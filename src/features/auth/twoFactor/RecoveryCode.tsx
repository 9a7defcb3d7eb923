/*
 * Lets a member type a backup code and submit it from the keyboard or with the button, both
 * through the same check for an empty field. The text is kept here while it is edited, and the
 * parent receives only the trimmed code. Errors from the bank are shown by the parent, not by this
 * step.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useClearSecretsAfterBackground } from '@/hooks/session/useClearSecretsAfterBackground';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { KATextInput } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';
import { ChallengeStep, FOCUS_DELAY_MS } from './ChallengeStep';
import { useAutoFocus } from './useAutoFocus';
import type { UiState } from './useTwoFactorAuthContainer';

interface RecoveryCodeProps {
  uiState: UiState;
  goToOtp(): void;
  onSubmit(code: string): void;
}

/** Entry of a backup code, for members who don't have their phone with them. */
export function RecoveryCode({ uiState, goToOtp, onSubmit }: RecoveryCodeProps) {
  const { t } = useL10n();
  const [code, setCode] = useState('');
  // Clearing the code doesn't by itself show the missing-code error, which also needs an earlier
  // submit of an empty field.
  useClearSecretsAfterBackground(() => setCode(''));
  // Set only by submit. The error also needs an empty field, so it disappears with the first typed
  // character, and comes back if the text is deleted before the next submit.
  const [isMissing, setIsMissing] = useState(false);
  const isShown = uiState === 'recoveryCode';
  // The delay starts when this step becomes visible, so the field isn't focused while another step
  // is shown.
  const input = useAutoFocus(FOCUS_DELAY_MS, isShown);
  const submit = () => {
    setIsMissing(!code);
    if (code) {
      Keyboard.dismiss();
      onSubmit(code.trim());
    }
  };
  return (
    <ChallengeStep
      visible={isShown}
      title={t('login-title-2fa-backup-code', 'Backup code')}
      explanation={t('login-subheader-2fa-backup-code', 'Please enter your backup code.')}
    >
      <KATextInput
        label={t('login-input-placeholder-2fa-backup-code', 'Backup code')}
        value={code}
        error={isMissing && !code ? t('login-error-2fa-backup-code', 'Please enter a backup code') : undefined}
        onChangeText={setCode}
        onSubmitEditing={submit}
        ref={input}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="go"
        testID="two-factor-auth-recovery-code"
      />
      <Button
        type="plain"
        label={t('login-button-2fa-6-digit-code', 'Enter 6-digit code instead')}
        onPress={goToOtp}
        textStyle={styles.grey}
        testID="two-factor-auth-go-back"
      />
      <Button
        label={t('login-button-cta', 'Log in')}
        onPress={submit}
        style={styles.submit}
        testID="two-factor-auth-submit-recovery-code"
      />
    </ChallengeStep>
  );
}

const styles = StyleSheet.create({ grey: { color: Colors.MEDIUM_GREY }, submit: { marginTop: 28 } });

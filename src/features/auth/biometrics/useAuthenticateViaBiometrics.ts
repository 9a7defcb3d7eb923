/*
 * Offers biometric sign-in to the sign-in screen, as an icon, an availability flag, a loading flag
 * and one function to start it. The feature flag selects between two paths: a signature that the
 * bank verifies, or a scan on the device followed by the caller's own step. Availability follows
 * the same flag, so the caller needn't know which path is in use.
 */
import { useSelector } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { analytics } from '@/platform/analytics';
import { selectSession } from '@/store/slices/session';
import { useActiveUserProfile } from '../profiles/useLoginSwitcher';
import { useHasBioAuthenticationFeature } from './biometricFeatures';
import { useAttemptLimit } from './useAttemptLimit';
import { useBiometricAuthentication } from './useBiometricAuthentication';
import { useBiometrics } from './useBiometrics';

/** Signs a returning member in with biometrics instead of the password. */
export function useAuthenticateViaBiometrics() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  // Biometrics can only unlock a saved session.
  const hasSavedSession = useActiveUserProfile() !== undefined;
  const hasRefreshToken = Boolean(useSelector(selectSession).tokens.refresh.value);
  const { sensor, isFaceId, hasBiometricKeys, enabledForUser, prompt, removeBiometricsForUser } = useBiometrics();
  const isVerifiedByBank = useHasBioAuthenticationFeature();
  const { authenticateWithBiometrics, loading } = useBiometricAuthentication();

  const promptMessage = isFaceId
    ? t('login-label-prompt-message-face', 'Scan your face to unlock')
    : t('login-label-prompt-message-fingerprint', 'Scan your fingerprint to unlock');

  // Runs in place of the fifth attempt with keys, after four failures. It removes the member's
  // biometrics, so the message asks for a password sign-in and a new enrollment.
  const { invokeLimit } = useAttemptLimit(() => {
    removeBiometricsForUser();
    const message = t(
      'login-toast-error-too-many-failed-attempts',
      'You’ve reached the maximum allowed attempts. Please log in and re-enroll in biometrics.',
    );
    throwToast({ kind: 'error', message });
  });

  /** Signs in with a signature that the bank verifies. */
  const signInWithKeys = () => {
    analytics.logEvent('login_v2_doBiometrics_v2');
    // authenticateWithBiometrics only prepares the attempt and returns a function. The limiter
    // wraps that function, so it can withhold the attempt before any request is sent.
    invokeLimit(authenticateWithBiometrics(promptMessage, isFaceId))({
      onError: () => analytics.logEvent('login_v2_doBiometrics_v2_error'),
    });
  };

  /** Verifies the member on the device only. `followUp` then signs in with the stored refresh token. */
  const unlock = async (followUp: () => void) => {
    analytics.logEvent('login_v2_doBiometrics');
    const { success } = await prompt(promptMessage);
    // The caller's step runs only after a successful scan, since it is what uses the stored token.
    if (success) {
      followUp();
    } else {
      analytics.logEvent('login_v2_doBiometrics_error');
    }
  };

  // The bank's path needs a key pair to sign with. The device-only path needs the setting to be on
  // and a refresh token, because the scan itself yields no session. With the setting on but no
  // token, for example, canUseBiometrics is false.
  return {
    biometricsIcon: isFaceId ? 'face-id' : 'fingerprint',
    canUseBiometrics:
      hasSavedSession && sensor.available && (isVerifiedByBank ? hasBiometricKeys : enabledForUser && hasRefreshToken),
    authWithBioLoading: loading,
    doBiometrics: isVerifiedByBank ? signInWithKeys : unlock,
  };
}

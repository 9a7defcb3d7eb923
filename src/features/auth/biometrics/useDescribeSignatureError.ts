/*
 * Chooses the message for a failed biometric signature. The store is read when the returned
 * function is called, not when the component renders, so a public key that was dropped during the
 * failed attempt is already noticed.
 */
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectDevicePublicKey } from '@/store/slices/biometrics';
import { selectToken } from '@/store/slices/session';

export function useDescribeSignatureError() {
  const store = useStore<RootState>();
  const { t } = useL10n();
  return (isFaceId: boolean): string => {
    // Adding a face or fingerprint to the phone invalidates the key pair, so a retry can't succeed.
    if (!selectDevicePublicKey(store.getState())) {
      // Without a session token the member has to log in before enrolling again, so the second
      // text mentions both steps.
      return selectToken(store.getState())
        ? t('toast-biometrics-error-changed', 'The biometrics of this phone have changed. Please re-enroll.')
        : t(
            'login-toast-error-biometrics-changed',
            'The biometrics of this phone have changed. Please log in and re-enroll in biometrics.',
          );
    }
    return isFaceId
      ? t('toast-biometrics-error-face-id', 'There was a problem with Face ID. Please try again.')
      : t('toast-biometrics-error-fingerprint', 'There was a problem scanning your fingerprint. Please try again.');
  };
}

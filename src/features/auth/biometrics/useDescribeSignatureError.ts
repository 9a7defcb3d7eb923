import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectDevicePublicKey } from '@/store/slices/biometrics';
import { selectToken } from '@/store/slices/session';

/** Says why a member's face or finger did not help, and what would. */
export function useDescribeSignatureError() {
  const store = useStore<RootState>();
  const { t } = useL10n();
  return (isFaceId: boolean): string => {
    // A face or a finger that was added to the phone has made the key pair worthless, and no attempt mends that.
    if (!selectDevicePublicKey(store.getState())) {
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

import { useL10n } from '@/l10n';

/** Says that a member's face or finger did not help. */
export function useSignatureProblem() {
  const { t } = useL10n();
  return (isFaceId: boolean): string =>
    isFaceId
      ? t('toast-biometrics-error-face-id', 'There was a problem with Face ID. Please try again.')
      : t('toast-biometrics-error-fingerprint', 'There was a problem scanning your fingerprint. Please try again.');
}

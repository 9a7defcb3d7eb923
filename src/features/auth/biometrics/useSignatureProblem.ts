import { useL10n } from '@/l10n';

/** Says that a member's face or finger did not help. */
export function useSignatureProblem() {
  const { l10n } = useL10n();
  return (isFaceId: boolean): string =>
    isFaceId
      ? l10n.getString('toast-biometrics-error-face-id', null, 'There was a problem with Face ID. Please try again.')
      : l10n.getString(
          'toast-biometrics-error-fingerprint',
          null,
          'There was a problem scanning your fingerprint. Please try again.',
        );
}

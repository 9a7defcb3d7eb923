/*
 * Supplies the translated texts for verifying a linked account. The card uses the title,
 * description, button and input labels, while its container uses the toasts. `toastError` is the
 * fallback for failures from which no server text can be obtained.
 */
import { useL10n } from '@/l10n';

export function useVerifyLabels() {
  const { t } = useL10n();
  return {
    title: t('feed-verify-title', 'Verify your linked account'),
    description: t(
      'feed-verify-description',
      'Check your account for two microdeposits. They should arrive in your account 1-3 business days after you initiated linking your account.',
    ),
    toastSuccess: t('feed-verify-toast-success', 'External account verified.'),
    toastError: t('feed-verify-toast-error', 'We were unable verify your external account. Please try again.'),
    buttonLabel: t('feed-verify-button-verify', 'Verify'),
    firstAmountPlaceholder: t('feed-verify-input-placeholder-first-amount', 'First amount'),
    secondAmountPlaceholder: t('feed-verify-input-placeholder-second-amount', 'Second amount'),
  };
}

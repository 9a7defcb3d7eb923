import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';

/** Returns a function that opens a partner's page, or shows an error if the URL is missing. */
export function useOpenPartnerPage() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  return (
    uri: string | undefined,
    title: string,
    missing = t('partner-label-external-application', 'external application'),
  ) => {
    if (uri) {
      navigate('Webview', { uriParams: { uri }, title });
    } else {
      const message = t('partner-toast-error-page', `Failed to access ${missing}. Please contact support.`, {
        missing,
      });
      throwToast({ kind: 'error', message });
    }
  };
}

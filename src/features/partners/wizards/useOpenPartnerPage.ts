import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';

/** Opens a page of a partner, or says that there is none. */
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

import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { openLink } from '@/platform/links';

export const CANNOT_OPEN = 'Failed to access external application.';

/** Returns functions that start a phone call, an email or a web page. If that fails, an error toast appears. */
export function useOpenContactLinks() {
  const failure = useErrorToast();
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const fail = () => failure.tell(t('help-center-toast-error-open', CANNOT_OPEN));
  const open = (address: string) => openLink(address).then(failure.takeBack, fail);
  return {
    call: (phone: string) => open(`tel:${phone}`),
    write: (email: string) => open(`mailto:${email}`),
    visit: (uri: string, title: string) => navigate('Webview', { uriParams: { uri }, title }),
  };
}

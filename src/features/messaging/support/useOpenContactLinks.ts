import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { openLink } from '@/platform/links';

export const CANNOT_OPEN = 'Failed to access external application.';

/** The ways out to the institution: by phone, by mail and on the web. What can't be opened is told. */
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

import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { openLink } from '@/platform/links';

export const CANNOT_OPEN = 'Failed to access external application.';

/** The ways out to the institution: by phone, by mail and on the web. What can't be opened is told. */
export function useExternalAddresses() {
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const fail = () => throwToast({ kind: 'error', message: t('help-center-toast-error-open', CANNOT_OPEN) });
  const open = (address: string) => openLink(address).catch(fail);
  return {
    call: (phone: string) => open(`tel:${phone}`),
    write: (email: string) => open(`mailto:${email}`),
    visit: (uri: string, title: string) => navigate('Webview', { uriParams: { uri }, title }),
  };
}

import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';

/** Opens a page of a partner, or says that there is none. */
export function useOpenPartnerPage() {
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  return (uri: string | undefined, title: string, missing = 'external application') => {
    if (uri) {
      navigate('Webview', { uriParams: { uri }, title });
    } else {
      throwToast({ kind: 'error', message: `Failed to access ${missing}. Please contact support.` });
    }
  };
}

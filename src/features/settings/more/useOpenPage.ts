import { useNavigation } from '@react-navigation/native';
import { isWebUrl } from '@/features/partners';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { createRecordReader, type MoreItem, miscUtils, useStoredRequest } from '@/library';
import { useLinking } from '@/ui/markdown/useLinking';

interface SignedUrlResponse {
  url: string;
}

const readSignedUrl = createRecordReader<SignedUrlResponse>({ url: 'text' });

const API = { fetchSignedUrl: (url: string) => ({ url, options: { method: 'GET', disableCaching: true } }) };

/** Returns a function that opens a menu entry's URL. Some URLs have to be signed by the bank first. */
export function useOpenPage(item: MoreItem & { browser_url: string }) {
  const { browser_url, display_name: title, use_device_browser, webview_config: config = {} } = item;
  const { navigate } = useNavigate();
  const { isFocused } = useNavigation();
  const openLink = useLinking();

  const show = (uri: string) => {
    if (use_device_browser || !isWebUrl(uri)) {
      openLink(uri);
    } else {
      navigate('Webview', { uriParams: { uri }, title, config });
    }
  };
  const { send, loading } = useStoredRequest({
    action: API.fetchSignedUrl,
    onData: (reply: SignedUrlResponse) => {
      const { url } = readSignedUrl(reply);
      // The member may have opened another screen while the URL was being signed.
      if (isFocused()) {
        show(url);
      }
    },
  });
  const open = () => (miscUtils.getSignedUrl(browser_url) ? send(browser_url) : show(browser_url));
  return { open, loading };
}

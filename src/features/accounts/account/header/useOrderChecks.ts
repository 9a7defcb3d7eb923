import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { createRecordReader } from '@/library';
import { device } from '@/platform/device';
import { selectAuthdFetchApi } from '@/store/slices/session';

type Headers = Record<string, string>;

interface SignedUrl {
  url: string;
  /** Headers that identify the member to the partner's web page. */
  headers?: Headers;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text', 'headers?': 'record' });

/** Renames `Set-Cookie` to `Cookie` on Android, where the web view needs the name of the request header. */
export function fixHeaders(headers: Headers = {}, systemName: string = device.systemName): Headers {
  const { 'Set-Cookie': cookie, ...others } = headers;
  return systemName === 'android' && cookie !== undefined ? { Cookie: cookie, ...others } : headers;
}

/** Prefetches the signed URL of the partner's page for ordering checks. `open` shows that page. */
export function useOrderChecks(accountId: string, isWanted: boolean) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const fetchApi = useSelector(selectAuthdFetchApi);
  const [page, setPage] = useState<{ uri: string; headers: Headers }>();

  useEffect(() => {
    let isCurrent = true;
    const askForAddress = async () => {
      const reply = await fetchApi(`signed_urls/check_order/urls/${accountId}`);
      const { url, headers } = readSignedUrl(await reply.json());
      if (isCurrent) {
        setPage({ uri: url, headers: fixHeaders(headers) });
      }
    };
    if (accountId && isWanted) {
      // An error needs no message, because the menu hides "Order checks" without a URL.
      askForAddress().catch(() => {});
    }
    return () => {
      isCurrent = false;
      setPage(undefined);
    };
  }, [fetchApi, accountId, isWanted]);

  return {
    isAvailable: isWanted && page !== undefined,
    open: () => {
      if (page) {
        const title = t('account-service-link-order-checks', 'Order checks');
        navigate('Webview', { uriParams: page, title });
      }
    },
  };
}

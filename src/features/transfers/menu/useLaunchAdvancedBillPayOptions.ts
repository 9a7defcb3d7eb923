import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useL10n } from '@/l10n';
import { createRecordReader, useRequestWithFeedback } from '@/library';

interface SignedUrl {
  url: string;
  /** Session token that signs the member in to the bill-pay site. */
  session: string;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text', session: 'text' });

const API = { getOptionsUrl: () => ({ url: 'signed_urls/bill_pay/', options: { method: 'GET' } }) };

/** Returns a function that opens the bill-pay site of the institution's partner, with the member already signed in. */
export function useLaunchAdvancedBillPayOptions() {
  const { t } = useL10n();
  const navigate = useNavigateIfFocused();
  const { send, loading } = useRequestWithFeedback();

  /** Rejects if the request fails, after showing an error toast. */
  const launch = async (): Promise<void> => {
    let failure: { error: unknown } | undefined;
    const fail = (error: unknown) => {
      failure = { error };
    };
    await send({
      action: API.getOptionsUrl(),
      messaging: {
        toast: { error: t('bill-pay-toast-error-options', 'There was an error, please try again shortly.') },
      },
      onData(reply) {
        const { url, session } = readSignedUrl(reply);
        navigate('Webview', {
          title: t('screen-title-billpay', 'Bill pay'),
          uriParams: {
            uri: url,
            method: 'POST',
            headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
            body: `op=Login&method=Session&p1=${session}`,
          },
        });
      },
      onError: fail,
    }).catch(fail);
    if (failure) {
      throw failure.error;
    }
  };
  return { launch, loading };
}

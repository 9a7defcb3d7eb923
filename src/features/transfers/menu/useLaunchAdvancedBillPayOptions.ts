import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useL10n } from '@/l10n';
import { createRecordReader, useRequestWithFeedback } from '@/library';

interface SignedUrl {
  url: string;
  /** Signs the member in there. */
  session: string;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text', session: 'text' });

const API = { getOptionsUrl: () => ({ url: 'signed_urls/bill_pay/', options: { method: 'GET' } }) };

/** Opens the bill-pay site of the institution's partner, where the member is signed in already. */
export function useLaunchAdvancedBillPayOptions() {
  const { t } = useL10n();
  const navigate = useNavigateIfFocused();
  const { send, loading } = useRequestWithFeedback();

  /** Rejects with the error of a failed request, of which the member has been told. */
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

import { useNavigation } from '@react-navigation/native';
import { logFirebaseEvent } from '@/analytics';
import { isWebUrl, openInBrowser } from '@/features/partners';
import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { type Action, getApiError, getErrorResponse, useRequestWithFeedback } from '@/library';
import { captureException } from '@/platform/captureException';
import { readSignedUrl } from './signedUrl';

const PATH = 'signed_urls/documents/list';

export const API = {
  fetchSSODataForAccount: (number: string): Action => ({
    url: `${PATH}?account_number=${encodeURIComponent(number)}`,
  }),
  fetchSSODataForTaxDocuments: (): Action => ({ url: `${PATH}?tax_docs_requested=true` }),
};

interface Documents {
  action: Action;
  errorMessage: string;
  /** The name under which a failure is reported. */
  report: string;
  eventName: string;
}

/** Asks for the way into the site that keeps these documents, and opens it in the device's browser. */
export function useDocumentsSite({ action, errorMessage, report, eventName }: Documents) {
  const { isFocused } = useNavigation();
  const { send } = useRequestWithFeedback();
  const { start, isRunning } = useIgnoreWhileRunning(() =>
    send<unknown>({
      action,
      messaging: { toast: { error: errorMessage } },
      onData(reply) {
        const { url, post_body } = readSignedUrl(reply);
        if (!isWebUrl(url)) {
          throw new Error('The way into the documents is no web address.');
        }
        // Whoever has gone on to something else stays there.
        if (isFocused()) {
          openInBrowser(`${url}?Token=${encodeURIComponent(post_body ?? '')}`);
          logFirebaseEvent(eventName);
        }
      },
      async onError(error) {
        // The request's address holds the number of the account, and the failure's own text holds that address.
        const { id } = await getApiError(error);
        captureException(report, { extra: { status: getErrorResponse(error)?.status, id, path: PATH } });
      },
    }).catch(() => {}),
  );
  return { onPress: start, loading: isRunning };
}

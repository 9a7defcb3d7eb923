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
  /** Name of the error in crash reports. */
  report: string;
  eventName: string;
}

/** Fetches a signed URL for the documents, and opens it in the phone's browser. */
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
          throw new Error('The URL of the documents is not a web URL.');
        }
        // The browser must not open after the member has left the screen.
        if (isFocused()) {
          openInBrowser(`${url}?Token=${encodeURIComponent(post_body ?? '')}`);
          logFirebaseEvent(eventName);
        }
      },
      async onError(error) {
        // The error's message contains the URL with the account number, so only these fields are reported.
        const { id } = await getApiError(error);
        captureException(report, { extra: { status: getErrorResponse(error)?.status, id, path: PATH } });
      },
    }).catch(() => {}),
  );
  return { onPress: start, loading: isRunning };
}

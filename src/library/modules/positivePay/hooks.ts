/*
 * Fetches a Base64-encoded page and passes the validated reply to the caller's `onData`, still
 * encoded. If the request fails, the error is resolved to an id and a message, from which the text
 * of a toast is chosen.
 */
import { type LibraryTranslations, useLibrary } from '../../provider/useLibrary';
import {
  type Action,
  type ApiError,
  createRecordReader,
  GENERIC_API_ERROR,
  getApiError,
  type RunProps,
  useStoredRequest,
} from '../../requests';

interface PositivePayReply {
  /** Base64-encoded HTML page. */
  positive_pay_form: string;
}

const API = { fetchPositivePay: (): Action => ({ url: 'positive_pay', options: { method: 'GET' } }) };

const readReply = createRecordReader<PositivePayReply>({ positive_pay_form: 'text' });

/**
 * The id is tested first, so a member who isn't enrolled gets this text even if the response
 * contains a message of its own.
 */
function getErrorText(translations: LibraryTranslations, { id, message }: ApiError): string {
  if (id === 'positive_pay_user_not_enrolled') {
    return translations.getString(
      'positive-pay-error-not-enabled',
      null,
      'It looks like Positive Pay is not enabled. Please contact support if you would like to turn this service on for yourself or your organization.',
    );
  }
  // `getApiError` uses the generic message if the response contains no text for members.
  const isUnexplained = id !== GENERIC_API_ERROR.id && message === GENERIC_API_ERROR.message;
  // An error with a specific id but only the generic message gets the connection text. The generic
  // error itself and errors that come with their own text keep their message.
  return isUnexplained
    ? translations.getString('positive-pay-error-no-connection', null, 'Unable to connect to Positive Pay.')
    : message;
}

/** Loads the page on which a business selects the checks to pay. A caller's `onError` replaces the error toast. */
export function useFetchPositivePayHTML() {
  const { throwToast } = useLibrary('toasts');
  const translations = useLibrary('translations');
  const { send, loading } = useStoredRequest<[], PositivePayReply>({
    action: API.fetchPositivePay,
    isReplaceable: true,
    onError: async (error) => {
      throwToast({ kind: 'error', message: getErrorText(translations, await getApiError(error)) });
    },
  });
  return {
    loading,
    // `onData` is taken out of the callbacks so that the caller receives the validated record, not
    // the raw reply. Without arguments the request is still sent.
    fetchHTML: ({ onData, ...callbacks }: RunProps<PositivePayReply> = {}) =>
      send({ ...callbacks, onData: (reply) => onData?.(readReply(reply)) }),
  };
}

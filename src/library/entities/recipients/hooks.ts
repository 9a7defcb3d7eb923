/*
 * Gives components access to the stored recipients and to the requests that fetch or delete them.
 * `RECIPIENTS` pairs the list request with the action that stores its reply, and is reused
 * wherever the list has to be read again. Components then receive the result through the
 * selectors, not from the request.
 */
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useLibrary } from '../../provider/useLibrary';
import { getServerErrorText } from '../../requests/errorBodies';
import { getErrorResponse } from '../../requests/ResponseError';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { type StateWithRecipients, selectOneRecipient, selectSortedRecipients } from './selectors';
import { actions, type RecipientRecord } from './slice';

/** Fetches all recipients and replaces the stored ones. */
export const RECIPIENTS = {
  action: API.fetchRecipients,
  store: ({ results }: { results: RecipientRecord[] }) => actions.setMany(results),
};

export function useFetchRecipients() {
  const { send, loading, status } = useStoredRequest(RECIPIENTS);
  // Before the first request, the list counts as loading, not as empty.
  return useObjectMemo({
    send,
    status,
    loading: loading || status === 'idle',
    error: status === 'error',
    hasData: false,
  });
}

/** Returns a function that fetches the recipients uncached, because a colleague may have changed an account. */
export function useFetchUncachedRecipients() {
  return useStoredRequest({ ...RECIPIENTS, action: API.readRecipients }).sendAsync;
}

export function useDeleteRecipient() {
  const translations = useLibrary('translations');
  // A conflict (409) gets a fixed text about pending payments. For other errors, the generic text
  // is handed over as the fallback for the server's own.
  const explain = (error: unknown) =>
    getErrorResponse(error)?.status === 409
      ? translations.getString(
          'recipient-delete-conflict-error-banner',
          null,
          'You cannot delete this recipient due to pending payment(s).',
        )
      : getServerErrorText(
          error,
          translations.getString(
            'recipient-delete-error-banner',
            null,
            'Unable to delete recipient. Please try again.',
          ),
        );
  const { send: deleteRecipient, loading } = useStoredRequest({
    action: API.deleteRecipient,
    // The reply isn't JSON and is ignored, so the id comes from the arguments of the call.
    store: (_reply, [id]) => actions.deleteOne(id),
    whenInDoubt: {
      ...RECIPIENTS,
      // A deletion has no record to find, so success means that the id is absent. An empty list
      // therefore counts as deleted too.
      findReply: (recipients, [id]) => recipients.every((recipient) => recipient.id !== id),
    },
    isReplaceable: true,
    messaging: {
      toast: {
        success: translations.getString('recipient-delete-success-banner', null, 'Recipient deleted.'),
        error: explain,
      },
    },
  });
  return useObjectMemo({ deleteRecipient, loading });
}

export const useRecipients = () => useSelector(selectSortedRecipients);

/**
 * Returns undefined without an id and for an id that isn't stored, for example before the list has
 * arrived.
 */
export function useRecipient(id?: string): RecipientRecord | undefined {
  return useSelector((state: StateWithRecipients) => selectOneRecipient(state, id));
}

import { entities } from '@/library';

/** Returns the request for the ACH recipients. It counts as loading until the first response. */
export function useAchRecipientsRequest() {
  const { send, loading, error } = entities.recipients.useFetchRecipients();
  return { send, loading, status: error ? 'error' : 'success' };
}

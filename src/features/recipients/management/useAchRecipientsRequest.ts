import { entities } from '@/library';

/** Returns the request for the ACH recipients. `loading` is true until the first response. */
export function useAchRecipientsRequest() {
  const { send, loading, error } = entities.recipients.useFetchRecipients();
  return { send, loading, status: error ? 'error' : 'success' };
}

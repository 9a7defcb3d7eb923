import { entities } from '@/library';

/** Asks for everybody whom the business pays. It counts as running until the first answer. */
export function useAchRecipientsRequest() {
  const { send, loading, error } = entities.recipients.useFetchRecipients();
  return { send, loading, status: error ? 'error' : 'success' };
}

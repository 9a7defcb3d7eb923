import { useObjectMemo } from '../../memo/useObjectMemo';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { actions, type RecipientRecord } from './slice';

/** A caller's own `onData` takes the place of storing the reply. */
export function useFetchRecipients() {
  const { send, loading, status } = useStoredRequest({
    action: API.fetchRecipients,
    store: ({ results }: { results: RecipientRecord[] }) => actions.setMany(results),
    isReplaceable: true,
  });
  // Nobody knows whether there are any before the first request has ended.
  return useObjectMemo({ send, loading: loading || status === 'idle', error: status === 'error', hasData: false });
}

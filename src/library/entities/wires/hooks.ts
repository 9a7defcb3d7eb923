import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import type { StateWithWires } from './selectors';
import { wiresActions } from './slice';

type WiresReply = Parameters<typeof wiresActions.receive>[1];

// A caller's own `onData` takes the place of storing the reply.

/** Stores the wires that were lately sent from an account. */
export function useFetchRecentWires() {
  return useStoredRequest({
    action: API.fetchRecent,
    store: (reply: WiresReply, [accountId]) => wiresActions.receive(accountId, reply),
    isReplaceable: true,
  });
}

export function useFetchWireRecipients() {
  const { send, loading, status } = useStoredRequest({
    action: API.listWireRecipients,
    store: wiresActions.receiveWireRecipients,
    isReplaceable: true,
  });
  const hasData = useSelector(({ wires }: StateWithWires) => Object.keys(wires.recipients.byId).length > 0);
  return useObjectMemo({ send, loading, error: status === 'error', hasData });
}

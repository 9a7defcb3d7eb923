import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useLibrary } from '../../provider/useLibrary';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { type StateWithWires, selectOneWireRecipient } from './selectors';
import { wiresActions } from './slice';
import type { WireRecipientRecord } from './wire';

type WiresReply = Parameters<typeof wiresActions.receive>[1];

/** Stores the wires that were lately sent from an account. */
export function useFetchRecentWires() {
  return useStoredRequest({
    action: API.fetchRecent,
    store: (reply: WiresReply, [accountId]) => wiresActions.receive(accountId, reply),
  });
}

export function useFetchWireRecipients() {
  const { send, loading, status } = useStoredRequest({
    action: API.listWireRecipients,
    store: wiresActions.receiveWireRecipients,
  });
  const hasData = useSelector(({ wires }: StateWithWires) => Object.keys(wires.recipients.byId).length > 0);
  return useObjectMemo({ send, loading, status, error: status === 'error', hasData });
}

export function useDeleteWireRecipient() {
  const translations = useLibrary('translations');
  const { send: readAnew } = useFetchWireRecipients();
  return useStoredRequest({
    action: API.deleteWireRecipient,
    store: (_reply, [id]) => wiresActions.deleteWireRecipient(id),
    // It may be gone all the same: the answer was lost, or somebody else was faster.
    onError: () => readAnew(),
    messaging: {
      toast: {
        success: translations.getString('wire-recipient-delete-success', null, 'Recipient successfully removed.'),
        error: translations.getString(
          'wire-recipient-delete-error',
          null,
          'Recipient could not be removed. Please try again.',
        ),
      },
    },
  });
}

export function useAddWireRecipientRequest() {
  return useStoredRequest({
    action: API.saveWireRecipient,
    store: (recipient: WireRecipientRecord) => wiresActions.createWireRecipient(recipient),
  });
}

export function useOneWireRecipient(id?: string): WireRecipientRecord | undefined {
  return useSelector((state: StateWithWires) => selectOneWireRecipient(state, id));
}

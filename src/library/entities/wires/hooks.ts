/*
 * Connects components to the wire requests and to the wires in the Redux store. Each request hook
 * pairs an action from `API` with a `store` function that turns the reply into a slice action, so
 * components read the data back through selectors. Adding and deleting a recipient also name the
 * recipient list as the request that settles whether an unclear change took place.
 */
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useLibrary } from '../../provider/useLibrary';
import { findAddedEntry } from '../../requests/findAddedEntry';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { type StateWithWires, selectOneWireRecipient } from './selectors';
import { wiresActions } from './slice';
import type { WireRecipientRecord } from './wire';

type WiresReply = Parameters<typeof wiresActions.receive>[1];

export function useFetchRecentWires() {
  return useStoredRequest({
    action: API.fetchRecent,
    // An empty reply names no account, so the id comes from the arguments of `send`.
    store: (reply: WiresReply, [accountId]) => wiresActions.receive(accountId, reply),
  });
}

const RECIPIENTS = { action: API.listWireRecipients, store: wiresActions.receiveWireRecipients };

export function useFetchWireRecipients() {
  const { send, loading, status } = useStoredRequest(RECIPIENTS);
  // Also true if a recipient was added before any list was loaded, unlike `isKnown` in the slice.
  const hasData = useSelector(({ wires }: StateWithWires) => Object.keys(wires.recipients.byId).length > 0);
  return useObjectMemo({ send, loading, status, error: status === 'error', hasData });
}

export function useDeleteWireRecipient() {
  const translations = useLibrary('translations');
  return useStoredRequest({
    action: API.deleteWireRecipient,
    store: (_reply, [id]) => wiresActions.deleteWireRecipient(id),
    whenInDoubt: {
      ...RECIPIENTS,
      // The deletion is confirmed if no listed recipient has the id. `every` is true for an empty
      // list, so deleting the last recipient is confirmed too.
      findReply: (recipients, [id]) => recipients.every((recipient) => recipient.id !== id),
    },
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
  // Ids in `known` were stored already, which tells an older recipient with the same name and
  // account number apart from the one just added.
  const known = useSelector(({ wires }: StateWithWires) => wires.recipients.byId);
  return useStoredRequest({
    action: API.saveWireRecipient,
    store: (recipient: WireRecipientRecord) => wiresActions.createWireRecipient(recipient),
    whenInDoubt: {
      ...RECIPIENTS,
      findReply: (recipients, [{ name, account_number }]) =>
        findAddedEntry(
          recipients,
          ({ id }) => id in known,
          (recipient) => recipient.name === name && recipient.account_number === account_number,
        ),
    },
  });
}

export function useOneWireRecipient(id?: string): WireRecipientRecord | undefined {
  return useSelector((state: StateWithWires) => selectOneWireRecipient(state, id));
}

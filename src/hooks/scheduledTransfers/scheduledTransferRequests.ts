/*
 * Reads, edits and deletes scheduled transfers and scheduled ACH payments. Before a change, the
 * item as the member saw it is passed to `useChangeScheduledItem` together with a request for the
 * current list, and `find` picks the same item from that list. Both versions are reduced to a
 * `ScheduledItem` by the same function, so that their `terms` can be compared. Transfers are also
 * kept in the store, which has to be updated before the callbacks of the caller run. Payments
 * exist only in the replies.
 */
import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import { type ACHPaymentRecord, findInList, readACHPayments, useObjectMemo, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, type ScheduledTransfer, type ScheduledTransfersReply } from '@/store/slices/scheduledTransfers';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { API, type TransferValues } from './api';
import {
  type ChangeCallbacks,
  type ScheduledItem,
  type ScheduledItemTexts,
  useChangeScheduledItem,
} from './useChangeScheduledItem';

interface ACHPaymentsReply {
  results: ACHPaymentRecord[];
}

export function useFetchScheduledTransfers() {
  return useStoredRequest({ action: API.fetchAll, store: actions.upsertAll });
}

// ACH payments aren't kept in the store, so callers use the response.

export function useFetchScheduledAchPayments() {
  return useStoredRequest<[], ACHPaymentsReply>({ action: API.fetchScheduledAchPayments });
}

export function useFetchAwaitingApprovalAchPayments() {
  return useStoredRequest<[], ACHPaymentsReply>({ action: API.fetchAwaitingApprovalAchPayments });
}

/**
 * Reduces a transfer to the values that matter to the member. The order of `terms` must be the
 * same for both compared versions, so both have to be created here.
 */
function toScheduledItem(transfer: ScheduledTransfer): ScheduledItem {
  const { id, amount, from_account_id, to_account_id, memo, recurring_rule, next_transfer_at } = transfer;
  // A memo can be null, missing or empty. All three become the same text, so they don't look like
  // a change.
  const terms = [amount, from_account_id, to_account_id, memo || '', recurring_rule, next_transfer_at];
  return { id, terms, nextDate: next_transfer_at, record: transfer };
}

function useChangeScheduledTransfer(texts: Omit<ScheduledItemTexts, 'changed' | 'over'>) {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  return useChangeScheduledItem<ScheduledTransfersReply>({
    read: API.fetchAll(),
    // Returns null for an expired transfer, and otherwise the item, or an empty result if the list
    // doesn't contain it.
    find(reply, id, isExpected) {
      // Only creates the action. Its payload is searched first, because the result decides whether
      // the list is stored at all.
      const received = actions.upsertAll(reply);
      const transfer = findInList(received.payload.scheduled_transfers, id, received.payload.meta);
      // If an expected transfer is missing, the list isn't stored. In all other cases it is
      // dispatched before the store is read below, so that the lookup there already includes it.
      if (transfer || !isExpected) {
        dispatch(received);
      }
      if (transfer?.state === 'expired') {
        return null;
      }
      // The stored transfer contains a change that the member has just saved, which the list may not contain yet.
      return transfer && toScheduledItem(store.getState().scheduledTransfers.byId[id] ?? transfer);
    },
    texts: {
      ...texts,
      changed: t(
        'edit-transfer-toast-changed',
        'This transfer has been made or changed in the meantime. Please check it again.',
      ),
      over: t('edit-transfer-toast-over', 'This transfer has been made or deleted in the meantime.'),
    },
  });
}

/** `send` takes the transfer as shown to the member, and doesn't delete it if it has changed since. */
export function useDeleteTransferRequest() {
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { change, loading } = useChangeScheduledTransfer({
    success: t('edit-transfer-toast-success-delete-transfer', 'Transfer deleted.'),
    error: t('edit-transfer-toast-error-delete-transfer', 'Transfer could not be deleted. Please try again.'),
    unknown: t(
      'edit-transfer-toast-unknown-delete-transfer',
      'Your transfer may have been deleted. Please check your scheduled transfers.',
    ),
  });
  // Takes the transfer from the caller instead of the store, which may have received a newer
  // version that the member hasn't seen.
  const send = useCallback(
    (shown: ScheduledTransfer, { onSuccess, ...callbacks }: ChangeCallbacks = {}) => {
      // The transfer leaves the store before `onSuccess` runs, so a screen that opens then no
      // longer finds it.
      const remove = () => {
        dispatch(actions.deleteOne(shown.id));
        onSuccess?.();
      };
      // `onSuccess` was taken out of `callbacks` above and is called by `remove`. Passing it on
      // directly would skip the update of the store.
      change(toScheduledItem(shown), API.delete(shown.id), { ...callbacks, onSuccess: remove });
    },
    [dispatch, change],
  );
  return useObjectMemo({ send, loading });
}

/** Updates a scheduled transfer, unless it has changed since the member last saw it. */
export function useEditScheduledTransferRequest(id: string) {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { change, loading } = useChangeScheduledTransfer({
    success: t('edit-transfer-toast-success-update-transfer', 'Transfer updated.'),
    error: t('edit-transfer-toast-error-update-transfer', 'Transfer could not be updated. Please try again.'),
    unknown: t(
      'edit-transfer-toast-unknown-update-transfer',
      'Your transfer may have been updated. Please check your scheduled transfers.',
    ),
  });
  const { send: fetchTransfers } = useFetchScheduledTransfers();
  // Reads the store at the time of the call, not of the render, so it returns the new version
  // right after a dispatch. An unknown transfer gives an object with only its id.
  const findStored = useCallback(() => store.getState().scheduledTransfers.byId[id] ?? { id }, [store, id]);
  // The version on which the member's input is based. It is deliberately separate from the store:
  // if a background fetch brings a newer version, `seen` keeps the old one, and the difference can
  // be noticed when the edit is sent.
  const [seen, setSeen] = useState(findStored);
  const send = useCallback(
    (values: TransferValues, { onSuccess, onError, onFinally }: ChangeCallbacks = {}) => {
      // `seen` has two uses: it is compared with the current transfer, and its recurrence rule is
      // the basis of the new one. Both must come from the same version.
      change(toScheduledItem(seen), API.edit(values, seen), {
        onSuccess(reply) {
          // Despite its plural name, the field contains only the updated transfer. Some banks omit it or parts of it.
          const transfer = (reply as { scheduled_transfers?: ScheduledTransfer } | undefined)?.scheduled_transfers;
          // An incomplete transfer would overwrite the stored one with missing values, so the
          // whole list is fetched instead. `onSuccess` doesn't wait for that list.
          if (transfer?.id && transfer.amount && transfer.recurring_rule) {
            dispatch(actions.updateOne(transfer));
            // Must follow the dispatch, because `findStored` reads the store. Another edit on the
            // same screen is then compared with the version that was just saved.
            setSeen(findStored());
          } else {
            fetchTransfers();
          }
          onSuccess?.();
        },
        onError,
        // `find` has already stored the received list, so `seen` becomes the current version and
        // the member can send again after checking it. The caller is told of an error, as nothing
        // was saved.
        onChanged() {
          setSeen(findStored());
          onError?.();
        },
        onFinally,
      });
    },
    [dispatch, change, fetchTransfers, seen, findStored],
  );
  return useObjectMemo({ send, loading });
}

function toScheduledPayment(record: ACHPaymentRecord): ScheduledItem {
  const { id, amount, recipient, recurring_rule, next_transfer_at } = record;
  // Unlike for transfers, neither the account nor a memo is compared here.
  const terms = [amount, recipient, recurring_rule, next_transfer_at];
  return { id, terms, nextDate: next_transfer_at, record };
}

export function useDeleteScheduledACHPayment() {
  const { t } = useL10n();
  const { change, loading } = useChangeScheduledItem<ACHPaymentsReply>({
    read: API.fetchScheduledAchPayments(),
    // Works on the reply alone, with no store to update or consult. An expired payment gives null,
    // like an expired transfer.
    find(reply, id) {
      const payment = findInList(readACHPayments(reply).results, id);
      return payment?.state === 'expired' ? null : payment && toScheduledPayment(payment);
    },
    texts: {
      success: t('scheduled-ach-delete-toast-success', 'Payment deleted.'),
      error: t('scheduled-ach-delete-toast-error', 'Payment could not be deleted. Please try again.'),
      unknown: t(
        'scheduled-ach-delete-toast-unknown',
        'Your payment may have been deleted. Please check your scheduled payments.',
      ),
      changed: t(
        'scheduled-ach-toast-changed',
        'This payment has been made or changed in the meantime. Please check it again.',
      ),
      over: t('scheduled-ach-toast-over', 'This payment has been made or deleted in the meantime.'),
    },
  });
  // `shown` has to be the payment from the list that the member sees, because no other copy of it
  // is kept.
  const send = useCallback(
    (shown: ACHPaymentRecord, callbacks: ChangeCallbacks = {}) => {
      // A changed payment can't be shown, because it isn't stored. `onSuccess` closes the screen instead.
      change(toScheduledPayment(shown), API.deleteScheduledACHPayment(shown.id), {
        ...callbacks,
        onChanged: callbacks.onSuccess,
      });
    },
    [change],
  );
  return useObjectMemo({ send, loading });
}

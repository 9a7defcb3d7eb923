/*
 * Gives components a `send` function and a `loading` flag for each request about scheduled
 * transfers and ACH payments. Replies about transfers are written to the Redux store, whereas ACH
 * payments only reach the caller's callbacks. `send` and the returned object are memoised, so that
 * they can be dependencies of effects.
 */
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  findFailedReply,
  type SendOptions,
  useObjectMemo,
  useParsedErrorToastCallback,
  useRequestWithFeedback,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, type ScheduledTransfer, type ScheduledTransfersReply } from '@/store/slices/scheduledTransfers';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useToasts } from '../useToasts';
import { API, type TransferValues } from './api';

/**
 * The hooks create the action themselves, so callers can't pass one.
 */
type RunProps<Data> = Omit<SendOptions<Data>, 'action'>;

// A caller's own callbacks and texts take the place of those given here.

export function useFetchScheduledTransfers() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    (options: RunProps<ScheduledTransfersReply> = {}) => {
      sendRequest({
        action: API.fetchAll(),
        // A caller that passes its own `onData` has to store the reply itself. `onSuccess` leaves
        // this step in place.
        onData: (reply: ScheduledTransfersReply) => {
          dispatch(actions.upsertAll(reply));
        },
        ...options,
      });
    },
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** Nothing stores these payments: the caller takes them from the reply. */
function useFetchPayments(createAction: () => Action) {
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    <Payment>(options: RunProps<{ results: Payment[] }> = {}) => {
      sendRequest({ action: createAction(), ...options });
    },
    [createAction, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/**
 * `createAction` is a dependency of `send`, so it has to be the same function in each render. An
 * inline arrow function here would create a new `send` every time.
 */
export const useFetchScheduledAchPayments = () => useFetchPayments(API.fetchScheduledAchPayments);
export const useFetchAwaitingApprovalAchPayments = () => useFetchPayments(API.fetchAwaitingApprovalAchPayments);

/** A transfer that the bank no longer knows is deleted: an earlier try did it, whose answer was lost. */
export function useDeleteTransferRequest() {
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  // Accepts only three callbacks and calls them in addition to its own steps, so a caller can't
  // replace the store update or the toasts.
  const send = useCallback(
    (
      id: string,
      { onSuccess, onError, onFinally }: Pick<RunProps<unknown>, 'onSuccess' | 'onError' | 'onFinally'> = {},
    ) => {
      // Also runs after a 404, in which case `data` is undefined. The transfer leaves the store
      // before `onSuccess` is called, so that callback already finds it gone.
      const succeed = (data?: unknown) => {
        dispatch(actions.deleteOne(id));
        const message = t('edit-transfer-toast-success-delete-transfer', 'Transfer deleted.');
        throwToast({ kind: 'success', message });
        onSuccess?.(data);
      };
      const fail: typeof onError = (error, setErrorMessage) => {
        // Returns early, so the caller gets `onSuccess` and neither `onError` nor the error toast.
        if (findFailedReply(error)?.status === 404) {
          succeed();
          return;
        }
        const message = t(
          'edit-transfer-toast-error-delete-transfer',
          'Transfer could not be deleted. Please try again.',
        );
        throwToast({ kind: 'error', message });
        onError?.(error, setErrorMessage);
      };
      sendRequest({ action: API.delete(id), onSuccess: succeed, onError: fail, onFinally });
    },
    [dispatch, t, sendRequest, throwToast],
  );
  return useObjectMemo({ send, loading });
}

export function useEditScheduledTransferRequest(id: string) {
  // The store is read only when `send` is called. The edit is then based on the latest stored
  // transfer, and the component doesn't render again when the transfers change. The stored
  // transfer is undefined if `id` isn't loaded.
  const store = useStore<RootState>();
  const { t } = useL10n();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const onError = useParsedErrorToastCallback(
    t('edit-transfer-toast-error-update-transfer', 'Transfer could not be updated. Please try again.'),
  );
  const send = useCallback(
    (values: TransferValues, options: RunProps<{ scheduled_transfers: ScheduledTransfer }> = {}) => {
      const success = t('edit-transfer-toast-success-update-transfer', 'Transfer updated.');
      sendRequest({
        action: API.edit(values, id, store.getState().scheduledTransfers.byId[id]),
        messaging: { toast: { success } },
        // In spite of its name this is the one transfer.
        onData: ({ scheduled_transfers: transfer }: { scheduled_transfers: ScheduledTransfer }) => {
          store.dispatch(actions.updateOne(transfer));
        },
        onError,
        ...options,
      });
    },
    [id, t, onError, sendRequest, store],
  );
  return useObjectMemo({ send, loading });
}

/**
 * Nothing in the store changes, so a caller that shows the payment has to remove it, for example
 * in `onSuccess`.
 */
export function useDeleteScheduledACHPayment() {
  const { t } = useL10n();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    (id: string, options: RunProps<unknown> = {}) => {
      const toast = {
        success: t('scheduled-ach-delete-toast-success', 'Payment deleted.'),
        error: t('scheduled-ach-delete-toast-error', 'Payment could not be deleted. Please try again.'),
      };
      // `messaging` is replaced as a whole: a caller that passes only a success text loses the
      // error text.
      sendRequest({ action: API.deleteScheduledACHPayment(id), messaging: { toast }, ...options });
    },
    [t, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

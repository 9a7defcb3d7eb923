import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  findFailedReply,
  type RunProps,
  useObjectMemo,
  useParsedErrorToastCallback,
  useRequestWithFeedback,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, type ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useToasts } from '../useToasts';
import type { ACHPayment } from './achPayment';
import { API, type TransferValues } from './api';

interface ACHPaymentsReply {
  results: ACHPayment[];
}

// A caller's own callbacks and texts take the place of those given here.

export function useFetchScheduledTransfers() {
  return useStoredRequest({ action: API.fetchAll, store: actions.upsertAll, isReplaceable: true });
}

// Nothing stores these payments: the caller takes them from the reply.

export function useFetchScheduledAchPayments() {
  return useStoredRequest<[], ACHPaymentsReply>({ action: API.fetchScheduledAchPayments });
}

export function useFetchAwaitingApprovalAchPayments() {
  return useStoredRequest<[], ACHPaymentsReply>({ action: API.fetchAwaitingApprovalAchPayments });
}

/** A transfer that the bank no longer knows is deleted: an earlier try did it, whose answer was lost. */
export function useDeleteTransferRequest() {
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    (id: string, { onSuccess, onError, onFinally }: Pick<RunProps, 'onSuccess' | 'onError' | 'onFinally'> = {}) => {
      const succeed = (data?: unknown) => {
        dispatch(actions.deleteOne(id));
        const message = t('edit-transfer-toast-success-delete-transfer', 'Transfer deleted.');
        throwToast({ kind: 'success', message });
        onSuccess?.(data);
      };
      const fail: typeof onError = (error, setErrorMessage) => {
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
  const store = useStore<RootState>();
  const { t } = useL10n();
  const success = t('edit-transfer-toast-success-update-transfer', 'Transfer updated.');
  return useStoredRequest({
    action: (values: TransferValues) => API.edit(values, id, store.getState().scheduledTransfers.byId[id]),
    messaging: { toast: { success } },
    // In spite of its name this is the one transfer.
    store: ({ scheduled_transfers: transfer }: { scheduled_transfers: ScheduledTransfer }) =>
      actions.updateOne(transfer),
    onError: useParsedErrorToastCallback(
      t('edit-transfer-toast-error-update-transfer', 'Transfer could not be updated. Please try again.'),
    ),
    isReplaceable: true,
  });
}

export function useDeleteScheduledACHPayment() {
  const { t } = useL10n();
  const toast = {
    success: t('scheduled-ach-delete-toast-success', 'Payment deleted.'),
    error: t('scheduled-ach-delete-toast-error', 'Payment could not be deleted. Please try again.'),
  };
  return useStoredRequest({ action: API.deleteScheduledACHPayment, messaging: { toast }, isReplaceable: true });
}

import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type ACHPaymentRecord,
  type Action,
  type RunProps,
  readACHPayments,
  useObjectMemo,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, type ScheduledTransfer, type ScheduledTransfersReply } from '@/store/slices/scheduledTransfers';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { API, type TransferValues } from './api';
import { type Plan, usePlanChange } from './usePlanChange';

interface ACHPaymentsReply {
  results: ACHPaymentRecord[];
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

type PlanRecord = Pick<ScheduledTransfer, 'id' | 'next_transfer_at' | 'state'>;

function toPlan({ id, next_transfer_at: next, state }: PlanRecord): Plan {
  return { id, next, state };
}

function toTransferPlan(transfer: ScheduledTransfer): Plan {
  const { amount, from_account_id, to_account_id, recurring_rule } = transfer;
  return { ...toPlan(transfer), terms: [amount, from_account_id, to_account_id, recurring_rule] };
}

/** Changes planned transfers, or deletes them. */
function useTransferChange(texts: Pick<Parameters<typeof usePlanChange>[0]['texts'], 'success' | 'error' | 'unknown'>) {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { change: changePlan, loading } = usePlanChange<ScheduledTransfersReply>({
    read: API.fetchAll(),
    store: (reply) => dispatch(actions.upsertAll(reply)),
    toPlans: ({ scheduled_transfers }) => scheduled_transfers.map(toTransferPlan),
    texts: {
      ...texts,
      made: (day) => t('edit-transfer-toast-made', `The transfer of ${day} has already been made.`, { day }),
      changed: t('edit-transfer-toast-changed', 'This transfer has changed in the meantime. Please check it again.'),
    },
  });
  const change = useCallback(
    (id: string, createAction: (stored?: ScheduledTransfer) => Action, callbacks?: PlanCallbacks) => {
      const stored = store.getState().scheduledTransfers.byId[id];
      return changePlan(stored && toTransferPlan(stored), id, createAction(stored), callbacks);
    },
    [store, changePlan],
  );
  return { change, loading };
}

type PlanCallbacks = Pick<RunProps, 'onSuccess' | 'onError' | 'onFinally'>;

export function useDeleteTransferRequest() {
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { change, loading } = useTransferChange({
    success: t('edit-transfer-toast-success-delete-transfer', 'Transfer deleted.'),
    error: t('edit-transfer-toast-error-delete-transfer', 'Transfer could not be deleted. Please try again.'),
    unknown: t(
      'edit-transfer-toast-unknown-delete-transfer',
      'Your transfer may have been deleted. Please check your scheduled transfers.',
    ),
  });
  const send = useCallback(
    (id: string, { onSuccess, ...callbacks }: PlanCallbacks = {}) => {
      const remove = (data: unknown) => {
        dispatch(actions.deleteOne(id));
        onSuccess?.(data);
      };
      change(id, () => API.delete(id), { ...callbacks, onSuccess: remove });
    },
    [dispatch, change],
  );
  return useObjectMemo({ send, loading });
}

export function useEditScheduledTransferRequest(id: string) {
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { change, loading } = useTransferChange({
    success: t('edit-transfer-toast-success-update-transfer', 'Transfer updated.'),
    error: t('edit-transfer-toast-error-update-transfer', 'Transfer could not be updated. Please try again.'),
    unknown: t(
      'edit-transfer-toast-unknown-update-transfer',
      'Your transfer may have been updated. Please check your scheduled transfers.',
    ),
  });
  const send = useCallback(
    (values: TransferValues, { onSuccess, ...callbacks }: PlanCallbacks = {}) => {
      const store = (reply: unknown) => {
        // In spite of its name this is the one transfer, and nothing when there was nothing left to change.
        const transfer = (reply as { scheduled_transfers?: ScheduledTransfer } | undefined)?.scheduled_transfers;
        if (transfer) {
          dispatch(actions.updateOne(transfer));
        }
        onSuccess?.(reply);
      };
      change(id, (stored) => API.edit(values, id, stored), { ...callbacks, onSuccess: store });
    },
    [dispatch, change, id],
  );
  return useObjectMemo({ send, loading });
}

export function useDeleteScheduledACHPayment() {
  const { t } = useL10n();
  const { change, loading } = usePlanChange<ACHPaymentsReply>({
    read: API.fetchScheduledAchPayments(),
    toPlans: (reply) => readACHPayments(reply).results.map(toPlan),
    texts: {
      success: t('scheduled-ach-delete-toast-success', 'Payment deleted.'),
      error: t('scheduled-ach-delete-toast-error', 'Payment could not be deleted. Please try again.'),
      unknown: t(
        'scheduled-ach-delete-toast-unknown',
        'Your payment may have been deleted. Please check your scheduled payments.',
      ),
      made: (day) => t('scheduled-ach-toast-made', `The payment of ${day} has already been made.`, { day }),
      changed: t('scheduled-ach-toast-changed', 'This payment has changed in the meantime. Please check it again.'),
    },
  });
  const send = useCallback(
    (id: string, callbacks?: PlanCallbacks) => {
      change(undefined, id, API.deleteScheduledACHPayment(id), callbacks);
    },
    [change],
  );
  return useObjectMemo({ send, loading });
}

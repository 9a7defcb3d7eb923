import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { type Action, type RunProps, useObjectMemo, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import { readBillPayment } from '@/store/selectors/readBillPayment';
import {
  actions,
  type BillPayment,
  type BillPaymentsReply,
  filterScheduledPayments,
  selectPayment,
} from '@/store/slices/billPay';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { type Plan, usePlanChange } from '../scheduledTransfers/usePlanChange';

const API = {
  listPayees: (): Action => ({ url: 'payees/?' }),
  listPayments: (): Action => ({ url: 'payments/?category=scheduled' }),
  deletePayment: (id: string): Action => ({
    url: `payments/${encodeURIComponent(id)}`,
    options: { method: 'DELETE' },
  }),
};

// A caller's own callbacks and texts take the place of those given here.

export function useListPayeesRequest() {
  return useStoredRequest({ action: API.listPayees, store: actions.receivePayees, isReplaceable: true });
}

/** Only what is still to be paid. */
export function useListPaymentsRequest() {
  return useStoredRequest({ action: API.listPayments, store: actions.receivePayments, isReplaceable: true });
}

function toPlan(payment: BillPayment): Plan {
  const { nextDay, isRecurring } = readBillPayment(payment);
  return { id: payment.id, next: nextDay, state: payment.state, isRecurring };
}

export function useDeletePayment() {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { change, loading } = usePlanChange<BillPaymentsReply>({
    read: API.listPayments(),
    store: (reply) => dispatch(actions.receivePayments(reply)),
    toPlans: ({ payments }) => filterScheduledPayments(payments).map(toPlan),
    texts: {
      success: 'Scheduled bill pay successfully deleted',
      error: 'Scheduled bill pay could not be deleted',
      unknown: 'Your bill pay may have been deleted. Please check your scheduled payments.',
      made: (day) => `The bill pay of ${day} has already been made.`,
      changed: 'This bill pay has changed in the meantime. Please check it again.',
    },
  });
  const send = useCallback(
    (id: string, { onSuccess, ...callbacks }: Pick<RunProps, 'onSuccess' | 'onError' | 'onFinally'> = {}) => {
      const remove = (data: unknown) => {
        dispatch(actions.removePayment(id));
        onSuccess?.(data);
      };
      const stored = selectPayment(store.getState(), id);
      change(stored && toPlan(stored), id, API.deletePayment(id), { ...callbacks, onSuccess: remove });
    },
    [store, dispatch, change],
  );
  return useObjectMemo({ send, loading });
}

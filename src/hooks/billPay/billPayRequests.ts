import { type Action, useStoredRequest } from '@/library';
import { actions } from '@/store/slices/billPay';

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

export function useDeletePayment() {
  const toast = {
    success: 'Scheduled bill pay successfully deleted',
    error: 'Scheduled bill pay could not be deleted',
  };
  return useStoredRequest({
    action: API.deletePayment,
    messaging: { toast },
    store: (_reply, [id]) => actions.removePayment(id),
    isReplaceable: true,
  });
}

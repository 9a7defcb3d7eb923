/*
 * Requests payees and scheduled bill payments, deletes a payment, and updates the store from the
 * replies. Each hook joins a request description from one table to a store action, so callers find
 * the data in the store, as `send` returns nothing. Each `send` changes only with the dispatch or
 * request function, so effects can depend on it.
 */
import { useCallback } from 'react';
import { type Action, type SendOptions, useObjectMemo, useRequestWithFeedback } from '@/library';
import { actions, type BillPaymentsReply, type PayeesReply } from '@/store/slices/billPay';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/**
 * Leaves out `action`, so a caller can add callbacks but not redirect the request.
 */
type RunProps<Data> = Omit<SendOptions<Data>, 'action'>;

const API = {
  listPayees: (): Action => ({ url: 'payees/?' }),
  listPayments: (): Action => ({ url: 'payments/?category=scheduled' }),
  // Encoding keeps the id within one path segment: "a/b" becomes "a%2Fb".
  deletePayment: (id: string): Action => ({
    url: `payments/${encodeURIComponent(id)}`,
    options: { method: 'DELETE' },
  }),
};

export function useListPayeesRequest() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(() => {
    sendRequest({
      action: API.listPayees(),
      onData: (reply: PayeesReply) => {
        dispatch(actions.receivePayees(reply));
      },
    });
  }, [dispatch, sendRequest]);
  return useObjectMemo({ send, loading });
}

/** Only what is still to be paid. */
export function useListPaymentsRequest() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(() => {
    sendRequest({
      action: API.listPayments(),
      onData: (reply: BillPaymentsReply) => {
        dispatch(actions.receivePayments(reply));
      },
    });
  }, [dispatch, sendRequest]);
  return useObjectMemo({ send, loading });
}

export function useDeletePayment() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    (id: string, options: RunProps<unknown> = {}) => {
      const toast = {
        success: 'Scheduled bill pay successfully deleted',
        error: 'Scheduled bill pay could not be deleted',
      };
      // Removes the payment locally, so the list is right without being requested again.
      const onData = () => {
        dispatch(actions.removePayment(id));
      };
      // The caller's options come last and win: an `onData` passed in replaces the removal from
      // the store, and `messaging` replaces both toasts.
      sendRequest({ action: API.deletePayment(id), messaging: { toast }, onData, ...options });
    },
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

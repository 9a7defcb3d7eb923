/*
 * Loads the stop payments of an account and places new ones. Both requests address the same URL,
 * one with GET and one with POST, and both replies are dispatched through `actions.receive` under
 * the account id. The store is therefore updated in the same way after loading and after placing a
 * stop.
 */
import { useL10n } from '@/l10n';
import { type Action, type Cents, modules, useStoredRequest } from '@/library';
import { actions, type StopsReply } from '@/store/slices/stopPayments';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** A single check is identified by its number and amount, a range by its first and last number. */
export type StopOrder = { min_check_number: string } & ({ amount: Cents } | { max_check_number: string });

export const API = {
  fetchStopPayments: (accountId: string): Action => ({
    url: `accounts/${accountId}/stops`,
    options: { method: 'GET' },
  }),
  // The order is both the payload and the `unique` value, so two orders differ in `unique` exactly
  // when their payloads differ.
  stop: (accountId: string, order: StopOrder): Action => ({
    url: `accounts/${accountId}/stops`,
    options: { method: 'POST', payload: order },
    unique: order,
  }),
};

export function useFetchStopPayments() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.fetchStopPayments,
    // The account id comes from the arguments of `send`, not from the reply.
    store: (reply: StopsReply, [accountId]) => actions.receive(accountId, reply),
    messaging: { toast: { error: t('stop-payments-toast-error-load', 'Unable to load stop payments') } },
  });
}

/** Requests a stop payment. `send` resolves with the outcome. */
export function usePostStopPayment() {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { send, loading } = modules.transfers.usePaymentRequest();
  // An unknown outcome has its own text because the stop may exist already, and asking again
  // without looking could place it twice.
  const texts = {
    success: t('account-service-toast-success-stop-check', 'Stop payment requested.'),
    error: t('account-service-toast-error-stop-check', 'Unable to place stop payment.'),
    unknown: t(
      'account-service-toast-unknown-stop-check',
      'Your stop payment may have been placed. Please look at your stop payment requests before you ask again.',
    ),
    hidesReason: true,
  };
  return {
    loading,
    send: (accountId: string, order: StopOrder) =>
      send({
        action: API.stop(accountId, order),
        texts,
        // Files the reply under the account of this call, even if the screen shows another one by
        // then.
        onData: (reply: StopsReply) => dispatch(actions.receive(accountId, reply)),
      }),
  };
}

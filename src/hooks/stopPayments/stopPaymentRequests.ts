import { useL10n } from '@/l10n';
import { type Action, type Cents, useStoredRequest } from '@/library';
import { actions, type StopsReply } from '@/store/slices/stopPayments';

/** One check is known by its amount too; a range by its first and last number. */
export type StopOrder = { min_check_number: string } & ({ amount: Cents } | { max_check_number: string });

export const API = {
  fetchStopPayments: (accountId: string): Action => ({
    url: `accounts/${accountId}/stops`,
    options: { method: 'GET' },
  }),
  stop: (accountId: string, order: StopOrder): Action => ({
    url: `accounts/${accountId}/stops`,
    options: { method: 'POST', payload: order },
  }),
};

const store = (reply: StopsReply, [accountId]: [accountId: string, order?: StopOrder]) =>
  actions.receive(accountId, reply);

export function useFetchStopPayments() {
  const { t } = useL10n();
  const messaging = { toast: { error: t('stop-payments-toast-error-load', 'Unable to load stop payments') } };
  return useStoredRequest({ action: API.fetchStopPayments, store, messaging });
}

/** Orders the bank not to pay. */
export function usePostStopPayment() {
  return useStoredRequest({ action: API.stop, store });
}

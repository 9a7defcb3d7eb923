/*
 * Creates the requests for payees and bill payments, and provides hooks that send them and update
 * the store. `API` only describes requests. The payee hooks add to them how a reply is stored and,
 * for changes, how to learn the outcome from a fresh list of payees if it is in doubt. Deleting a
 * payment goes through `useChangeScheduledItem` instead, which works with the payment as the
 * member saw it. `useSubmitBillpayAction` sends nothing itself and returns the request to its
 * caller.
 */
import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  type Cents,
  countBackBusinessDays,
  createIdempotencyKey,
  findAddedEntry,
  findInList,
  Payee,
  type PayeeRecord,
  useObjectMemo,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import {
  actions,
  type BillPayment,
  type BillPaymentsReply,
  STATUS_SCHEDULED,
  selectPayee,
} from '@/store/slices/billPay';
import { selectHolidayDays } from '@/store/slices/support';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import {
  type ChangeCallbacks,
  type ScheduledItem,
  useChangeScheduledItem,
} from '../scheduledTransfers/useChangeScheduledItem';

/** The fields of a payee that a member enters. */
export type NewPayee = Omit<PayeeRecord, 'id' | 'masked_account_number' | 'delivery_options'>;

interface BillPayValues {
  amount: Cents;
  payeeId: string;
  /** Arrival date of the payment, such as "2024-03-18". */
  date: string;
  /** Id of the account to pay from. Empty if members can't choose it. */
  accountId: string;
}

export const API = {
  listPayees: (): Action => ({ url: 'payees/?' }),
  listPayments: (): Action => ({ url: 'payments/?category=scheduled', options: { method: 'GET' } }),
  addPayee: (payee: NewPayee): Action => ({
    url: 'payees',
    options: { method: 'POST', payload: new Payee(payee).newPayeePayload() },
  }),
  // Encoding keeps the id within one segment of the path: "a/b" becomes "a%2Fb".
  deletePayee: (id: string): Action => ({ url: `payees/${encodeURIComponent(id)}`, options: { method: 'DELETE' } }),
  // Each call creates a new idempotency key. To repeat the same payment, send the same action
  // again instead of creating another one.
  submit: ({ amount, payeeId, date, accountId }: BillPayValues, transitDays: number, holidays: string[]): Action => {
    // Spreading an empty string adds nothing, so without a chosen account the field is absent
    // rather than empty.
    const details = { payee_id: payeeId, amount, ...(accountId && { from_account_id: accountId }) };
    // The member chooses the day of arrival, so the day of sending is counted back from it.
    const send_date = countBackBusinessDays(date, transitDays, holidays);
    return {
      url: 'payments/',
      options: {
        method: 'POST',
        payload: { ...details, expected_arrival_date: date, send_date },
        idempotencyKey: createIdempotencyKey(),
      },
    };
  },
  deletePayment: (id: string): Action => ({
    url: `payments/${encodeURIComponent(id)}`,
    options: { method: 'DELETE' },
  }),
};

/**
 * Shared by the list request and the checks after an unclear outcome, so a list that was fetched
 * for a check is stored like any other.
 */
const PAYEES = { action: API.listPayees, store: actions.receivePayees };

export function useListPayeesRequest() {
  return useStoredRequest(PAYEES);
}

export function useAddPayeeRequest() {
  // The payees from before the request. An entry whose id is among them can't be the one that was
  // just added.
  const known = useSelector(({ billPay }: RootState) => billPay.payees.byId);
  return useStoredRequest({
    action: API.addPayee,
    store: actions.createPayee,
    whenInDoubt: {
      ...PAYEES,
      findReply({ payees, meta }, [{ name, account_number }]) {
        // The list has only masked numbers, so the entered number is compared with the visible
        // digits: "30770014" ends with the "0014" of "****0014". A payee without a masked number
        // matches by name alone, because every text ends with an empty one.
        const payee = findAddedEntry(
          payees,
          ({ id }) => id in known,
          ({ name: knownName, masked_account_number }) =>
            knownName === name && (account_number ?? '').endsWith((masked_account_number ?? '').replaceAll('*', '')),
          meta,
        );
        // Wraps the payee like the reply to adding it, so that `createPayee` can store it. Without
        // a match there is no reply.
        return payee && { payee };
      },
    },
  });
}

export function useDeletePayeeRequest() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.deletePayee,
    // The id comes from the arguments of the request, so the content of the reply doesn't matter.
    store: (_reply, [id]) => actions.removePayee([{ id }]),
    whenInDoubt: {
      ...PAYEES,
      findReply: ({ payees, meta }, [id]) => !findInList(payees, id, meta),
    },
    messaging: {
      toast: {
        success: t('bill-pay-toast-success-remove-payee', 'Payee successfully removed.'),
        error: t('bill-pay-toast-error-remove-payee', 'Payee could not be removed. Please try again.'),
      },
    },
  });
}

/**
 * Returns a function that creates the request for a bill payment. The send date depends on the payee's delivery time.
 */
export function useSubmitBillpayAction() {
  const store = useStore<RootState>();
  return useCallback(
    (values: BillPayValues): Action => {
      // Reads the state when the function is called, so it uses the current payees and holidays
      // although the callback itself stays the same.
      const state = store.getState();
      // Only the first delivery option counts. Without a payee or an option, the transit time is 0
      // days.
      const [delivery] = selectPayee(state, values.payeeId)?.delivery_options ?? [];
      return API.submit(values, delivery?.transit_days ?? 0, selectHolidayDays(state));
    },
    [store],
  );
}

/** Fetches only scheduled payments. */
export function useListPaymentsRequest() {
  return useStoredRequest({ action: API.listPayments, store: actions.receivePayments });
}

/**
 * Used both for the payment on the screen and for the one just fetched, so their `terms` are in
 * the same order and can be compared. A field whose change should keep the payment from being
 * deleted belongs in `terms`.
 */
function toScheduledPayment(record: BillPayment): ScheduledItem {
  const { id, payee_id, from_account_id, amount, expected_arrival_date, send_date, recurring_rule } = record;
  const terms = [payee_id, from_account_id, amount, expected_arrival_date, send_date, recurring_rule];
  // Falls back to the arrival date for a payment without a send date.
  return { id, terms, nextDate: send_date ?? expected_arrival_date, record };
}

/** `send` takes the payment as shown to the member, and doesn't delete it if it has changed since. */
export function useDeletePayment() {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { change, loading } = useChangeScheduledItem<BillPaymentsReply>({
    read: API.listPayments(),
    find(reply, id, isExpected) {
      // Creates the store action first and searches its payload, so the payment is looked up in
      // the same form in which it would be stored.
      const received = actions.receivePayments(reply);
      const payment = findInList(received.payload.payments, id, received.payload.meta);
      // If a payment is expected but not in the list, the list isn't stored, and the screen keeps
      // what it shows.
      if (payment || !isExpected) {
        dispatch(received);
      }
      // A payment that is listed but no longer scheduled gives null, which differs from one that
      // wasn't found, where the result of `findInList` is passed on.
      return payment && (STATUS_SCHEDULED.includes(payment.state) ? toScheduledPayment(payment) : null);
    },
    texts: {
      success: t('scheduled-bill-pay-toast-success-delete', 'Scheduled bill pay successfully deleted'),
      error: t('scheduled-bill-pay-toast-error-delete', 'Scheduled bill pay could not be deleted'),
      unknown: t(
        'scheduled-bill-pay-toast-unknown-delete',
        'Your bill pay may have been deleted. Please check your scheduled payments.',
      ),
      changed: t(
        'scheduled-bill-pay-toast-changed',
        'This bill pay has been made or changed in the meantime. Please check it again.',
      ),
      over: t('scheduled-bill-pay-toast-over', 'This bill pay has been made or deleted in the meantime.'),
    },
  });
  const send = useCallback(
    (shown: BillPayment, { onSuccess, ...callbacks }: ChangeCallbacks = {}) => {
      // Removes the payment from the store before the caller's `onSuccess` runs, so that callback
      // already sees the list without it.
      const remove = () => {
        dispatch(actions.removePayment(shown.id));
        onSuccess?.();
      };
      // `onSuccess` comes after the other callbacks and was taken out of them above, so the
      // removal can't be skipped by a caller that passes its own.
      change(toScheduledPayment(shown), API.deletePayment(shown.id), { ...callbacks, onSuccess: remove });
    },
    [dispatch, change],
  );
  return useObjectMemo({ send, loading });
}

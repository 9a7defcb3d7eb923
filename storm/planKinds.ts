/*
 * Puts transfers, ACH payments and bills behind one interface, so that the same simulated member
 * can handle each of them. `plan` creates a payment at the bank without touching an app store, and
 * `fetch` then lists what can still be changed or deleted. A payment from that list feeds `show`,
 * `remove`, `change` and `getPath`. The request builders send nothing themselves: their actions
 * take effect when a signed-in store dispatches them.
 */
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { API } from '@/hooks/scheduledTransfers/api';
import {
  type ACHPaymentRecord,
  type Action,
  type Cents,
  centsToDollars,
  createIdempotencyKey,
  entities,
} from '@/library';
import type { AppStore } from '@/store/setupStore';
import type { BillPaymentsReply } from '@/store/slices/billPay';
import { actions as billPay } from '@/store/slices/billPay';
import { type ScheduledTransfersReply, actions as scheduledTransfers } from '@/store/slices/scheduledTransfers';
import { sendSigned } from '@/store/thunks/sendSigned';
import { days } from '@/ui/drawers';
import { findArrival } from '../practice-bank/server/businessDays';
import type { RunningBank } from '../practice-bank/startBank';
import { askAs, BUSINESS_ACCOUNT, MILL } from './business';

/** Scheduled payment, as returned by the bank. */
export interface Planned {
  id: string;
  amount: Cents;
}

/** Type of scheduled payment that members can change or delete. */
export interface PlanKind {
  /**
   * Member who signs in on the simulated phones. For ACH payments this is the one who approves,
   * not the one who submits.
   */
  member: string;
  /** Id of the account that pays. */
  account: string;
  /** True if the app stores the list, so that an open screen shows changes from other phones. */
  isStored: boolean;
  /** Returns the URL for changes and deletions, relative to the API root. */
  getPath(id: string): string;
  /**
   * Doesn't promise the new payment's id, so callers recognise the payment by its amount in the
   * result of `fetch`. Amounts must therefore differ between payments.
   */
  plan(amount: Cents, isRepeated: boolean, bank: RunningBank): Promise<unknown>;
  /** Fetches the scheduled payments, and updates the store if `isStored` is true. */
  fetch(store: AppStore): Promise<Planned[]>;
  /** Returns the route parameters of the details screen. */
  show(planned: Planned): ScreenParameters['ScheduledTransferDetail'];
  remove(id: string): Action;
  /** Returns the request that changes the amount. Undefined if it can't be changed. */
  change?(planned: Planned): Action;
}

const DELETE = { method: 'DELETE' };

/**
 * Writes a start date and a recurrence rule. '2030-05-07' with `isRepeated` gives
 * "DTSTART:20300507", a line break and "RRULE:FREQ=WEEKLY;INTERVAL=1". A single payment is a daily
 * rule that ends after one occurrence.
 */
function writeRule(day: string, isRepeated: boolean): string {
  const rule = isRepeated ? 'FREQ=WEEKLY;INTERVAL=1' : 'FREQ=DAILY;COUNT=1';
  return `DTSTART:${day.replaceAll('-', '')}\nRRULE:${rule}`;
}

/**
 * The idempotency key belongs to the returned action: sending that action again repeats the key,
 * while another call with the same payload gets a new one.
 */
function post(url: string, payload: object): Action {
  return { url, options: { method: 'POST', payload, idempotencyKey: createIdempotencyKey() } };
}

const TRANSFER = { from_account_id: 'ada-household', to_account_id: 'ada-savings', agreement: true };

const transfers: PlanKind = {
  member: 'ada',
  account: TRANSFER.from_account_id,
  isStored: true,
  // Ignores the id, because a transfer is identified in the payload and not in the URL. The path
  // alone doesn't tell two transfers apart.
  getPath: () => 'transfers/scheduled',
  plan: (amount, isRepeated) =>
    askAs(
      'ada',
      post('transfers/scheduled', { ...TRANSFER, amount, recurring_rule: writeRule(days.tomorrow(), isRepeated) }),
    ),
  // The store and the caller get their data from the same reply, because the list is read from the
  // payload of the dispatched action. A missing amount becomes 0, which matches no planned
  // payment, since the amounts searched for start at 10.
  async fetch(store) {
    const reply = await store.dispatch(sendSigned<ScheduledTransfersReply>({ url: 'transfers/scheduled' }));
    const { scheduled_transfers } = store.dispatch(scheduledTransfers.upsertAll(reply)).payload;
    return scheduled_transfers
      .filter(({ state }) => state !== 'expired')
      .map((transfer) => ({ ...transfer, amount: transfer.amount ?? 0 }));
  },
  show: ({ id }) => ({ transferId: id }),
  remove: (id) => ({ url: 'transfers/scheduled', options: { ...DELETE, payload: { id } } }),
  // Takes the new amount from `planned` itself, so the caller passes a copy with the amount
  // replaced: a transfer of 20 passed with amount 21 requests 21.
  change: (planned) =>
    API.edit(
      {
        amount: planned.amount,
        sourceAccountId: TRANSFER.from_account_id,
        destinationAccountId: TRANSFER.to_account_id,
        frequency: 'ONCE',
        date: days.tomorrow(),
        isScheduleKept: true,
      },
      planned,
    ),
};

const ACH_PAYMENT = {
  institution_account: BUSINESS_ACCOUNT,
  ach_company: 'company-birch',
  recipient: MILL.id,
  std_ent_cls_code: 'CCD',
  entry_desc: '',
  description: '',
  memo: '',
  transaction_type: 'credit',
};

/**
 * Without `change`, the simulated member and the other phone can only delete these payments. The
 * same holds for bills.
 */
const achPayments: PlanKind = {
  member: 'carl',
  account: BUSINESS_ACCOUNT,
  isStored: false,
  getPath: (id) => `ach_payments/scheduled/${id}`,
  // Needs two members: one submits the payment and another approves it. The approval has to finish
  // before `plan` resolves, so that the member starts with an approved payment.
  async plan(amount, isRepeated) {
    const recurring_rule = writeRule(days.tomorrow(), isRepeated);
    await askAs('bruno', post('ach_payments/scheduled', { ...ACH_PAYMENT, amount, recurring_rule }));
    // Hides the imported `API` within this method. The transfers above use the imported one.
    const { API } = entities.dualApprovals;
    const { approval_requests } = await askAs<{
      approval_requests: { uuid: string; scheduled_ach_payment?: Planned }[];
    }>('carl', API.fetchPendingDualApprovals());
    // The pending requests are searched by amount, as the reply to the submission isn't used. If
    // two had the same amount, the first would be approved.
    const request = approval_requests.find((each) => each.scheduled_ach_payment?.amount === amount);
    await askAs('carl', API.actionDualApproval(request?.uuid ?? '', 'approve'));
  },
  // The URL asks the bank to leave out rejected and expired payments, so no filter follows. The
  // reply isn't put into a slice here, in line with `isStored`.
  async fetch(store) {
    const url = 'ach_payments/scheduled?exclude_states=schedule_rejected,expired';
    return (await store.dispatch(sendSigned<{ results: ACHPaymentRecord[] }>({ url }))).results;
  },
  // Hands the whole record to the screen instead of an id, because the list isn't stored. The cast
  // relies on `planned` coming from `fetch` above, which returns full records.
  show: (planned) => ({
    transfer: planned as ACHPaymentRecord,
    from: 'Business Operating',
    to: MILL.name,
    amount: centsToDollars(planned.amount),
    frequency: 'Weekly',
    isPending: false,
  }),
  remove: (id) => ({ url: `ach_payments/scheduled/${id}`, options: { ...DELETE, isJsonResponse: false } }),
};

const TRANSIT_DAYS = 2;

const bills: PlanKind = {
  member: 'ada',
  account: 'ada-checking',
  isStored: true,
  getPath: (id) => `payments/${id}`,
  // Sends the bill today, whereas the other kinds start tomorrow. Repetition is a second step at
  // the bank that needs the id of the created bill, which is why `plan` receives `bank`.
  async plan(amount, isRepeated, bank) {
    const timing = { send_date: days.today(), expected_arrival_date: findArrival(days.today(), TRANSIT_DAYS) };
    const parties = { payee_id: 'payee-electric', from_account_id: 'ada-checking' };
    const { payment } = await askAs<{ payment: Planned }>('ada', post('payments/', { ...parties, ...timing, amount }));
    if (isRepeated) {
      await bank.repeatBill(payment.id);
    }
  },
  async fetch(store) {
    const reply = await store.dispatch(sendSigned<BillPaymentsReply>({ url: 'payments/?category=scheduled' }));
    const { payments } = store.dispatch(billPay.receivePayments(reply)).payload;
    // Filters after the dispatch, so the store receives the bank's full reply and only the
    // caller's list is limited to pending bills.
    return payments.filter(({ state }) => state === 'pending').map((bill) => ({ ...bill, amount: bill.amount ?? 0 }));
  },
  show: ({ id }) => ({ paymentId: id }),
  remove: (id) => ({ url: `payments/${id}`, options: DELETE }),
};

/**
 * The keys become part of the test names.
 */
export const planKinds: Record<string, PlanKind> = { transfers, 'ACH payments': achPayments, bills };

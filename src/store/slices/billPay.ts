/*
 * Keeps the member's payees and scheduled payments, each indexed by id, and derives the lists that
 * screens show. Replies pass through a record reader and get a timestamp in the `prepare` step,
 * then the reducers merge or replace what is stored. Payees can arrive in several pages, so their
 * reducer compares the total with the size of the reply, while each payments reply replaces the
 * stored payments. Selectors build on the two `byId` records.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Cents,
  createDeepEqualSelector,
  createRecordReader,
  type ListPage,
  mapById,
  Payee,
  type PayeeRecord,
  readListPage,
  readPayee,
  reuseEqualParts,
  storeRecords,
} from '@/library';
import { readTotal } from '../readTotal';

export interface BillPayment {
  id: string;
  payee_id: string;
  amount?: Cents | null;
  /** Date as "yyyy-MM-dd". */
  expected_arrival_date?: string;
  send_date?: string;
  recurring_rule?: string | null;
  state: string;
  from_account_id?: string | null;
}

interface PayeesReply {
  payees: PayeeRecord[];
  meta?: ListPage;
}

export interface BillPaymentsReply {
  payments: BillPayment[];
  meta?: ListPage;
}

interface BillPayState {
  payees: {
    /** True once the payees have been fetched. Until then, the list is incomplete. */
    isKnown: boolean;
    isFetching: boolean;
    lastUpdated: number | null;
    /**
     * Null until the first reply or change. It can exceed the number of entries in `byId` while
     * further pages haven't been fetched.
     */
    total: number | null;
    byId: Record<string, PayeeRecord>;
  };
  /** Only payments that haven't been sent yet. */
  payments: { lastUpdated: number | null; total: number | null; byId: Record<string, BillPayment> };
}

/**
 * Keys that end in a question mark match the optional fields of the interfaces above, so a change
 * to one of them needs the same change here.
 */
const readPayees = createRecordReader<PayeesReply>({ payees: [readPayee], 'meta?': readListPage });
const readPayments = createRecordReader<BillPaymentsReply>({
  payments: [
    createRecordReader<BillPayment>({
      id: 'id',
      payee_id: 'id',
      'amount?': 'amount',
      'expected_arrival_date?': 'text',
      'send_date?': 'text',
      'recurring_rule?': 'text',
      state: 'text',
      'from_account_id?': 'id',
    }),
  ],
  'meta?': readListPage,
});

/** States of a payment that hasn't been sent yet. */
export const STATUS_SCHEDULED = ['pending', 'authorization required'];

/**
 * Compares whole state names, including their case. Of two payments in the states "pending" and
 * "sent", only the first remains. The given array isn't changed.
 */
export function filterScheduledPayments(payments: readonly BillPayment[]): BillPayment[] {
  return payments.filter(({ state }) => STATUS_SCHEDULED.includes(state));
}

const initialState: BillPayState = {
  payees: { isKnown: false, isFetching: false, lastUpdated: null, total: null, byId: {} },
  payments: { lastUpdated: null, total: null, byId: {} },
};

type Received<Reply> = PayloadAction<Reply & { receivedAt: number }>;

const slice = createSlice({
  name: 'billPay',
  initialState,
  reducers: {
    // `payees` is a nested draft, so assigning to its fields changes the state. Destructuring a
    // plain value such as `isFetching` and assigning to that variable would change nothing.
    request({ payees }) {
      payees.isFetching = true;
    },
    fail({ payees }) {
      payees.isFetching = false;
    },
    receivePayees: {
      // The clock is read here because reducers must be pure: replaying the same action has to
      // give the same state.
      prepare: (reply: PayeesReply) => ({ payload: { ...readPayees(reply), receivedAt: Date.now() } }),
      reducer({ payees }, { payload }: Received<PayeesReply>) {
        payees.isKnown = true;
        payees.isFetching = false;
        payees.lastUpdated = payload.receivedAt;
        // The total decides between replacing and adding. If a reply holds 20 payees and the total
        // is 20, it replaces the stored ones. If the total is 45, more pages exist, so its 20
        // payees are stored next to those from other pages.
        payees.total = readTotal(payload.meta, payload.payees);
        if (payees.total <= payload.payees.length) {
          // The response contains all payees, so stored ones that are missing from it no longer exist.
          payees.byId = reuseEqualParts(payees.byId, mapById(payload.payees));
        } else {
          storeRecords(payees.byId, payload.payees);
        }
      },
    },
    /** Replaces all scheduled payments with those in the response. `total` is the server's count. */
    receivePayments: {
      prepare: (reply: BillPaymentsReply) => ({ payload: { ...readPayments(reply), receivedAt: Date.now() } }),
      reducer({ payments }, { payload }: Received<BillPaymentsReply>) {
        payments.lastUpdated = payload.receivedAt;
        // Without a total in the reply, this counts its payments before the filter below. A reply
        // with 5 payments of which 3 are scheduled gives a total of 5, but 3 entries in `byId`.
        payments.total = payload.meta?.total ?? payload.payments.length;
        payments.byId = reuseEqualParts(payments.byId, mapById(filterScheduledPayments(payload.payments)));
      },
    },
    createPayee: {
      prepare: (reply: { payee: PayeeRecord }) => ({
        payload: { payee: readPayee(reply.payee), receivedAt: Date.now() },
      }),
      reducer({ payees }, { payload }: Received<{ payee: PayeeRecord }>) {
        payees.lastUpdated = payload.receivedAt;
        // Changes `byId` in place and leaves `isKnown` alone, since one new payee doesn't show
        // that the others have been fetched.
        storeRecords(payees.byId, [payload.payee]);
        payees.total = Object.keys(payees.byId).length;
      },
    },
    removePayee({ payees }, { payload }: PayloadAction<Pick<PayeeRecord, 'id'>[]>) {
      // An id that isn't stored is skipped without an error, because deleting a missing key does
      // nothing.
      for (const { id } of payload) {
        delete payees.byId[id];
      }
      payees.total = Object.keys(payees.byId).length;
    },
    removePayment({ payments }, { payload: id }: PayloadAction<string>) {
      delete payments.byId[id];
      payments.total = Object.keys(payments.byId).length;
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithBillPay {
  billPay: BillPayState;
}

const selectPayeesById = (state: StateWithBillPay) => state.billPay.payees.byId;
const selectPaymentsById = (state: StateWithBillPay) => state.billPay.payments.byId;

/**
 * `Object.values` puts ids that look like whole numbers first, in ascending order, and the others
 * in the order of insertion. Callers that need a certain order must sort, as `selectPayees` does.
 */
export const selectRawPayees = createDeepEqualSelector([selectPayeesById], (byId) => Object.values(byId));

export const selectArePayeesLoaded = (state: StateWithBillPay) => state.billPay.payees.isKnown;

/** True if no payees remain on further pages of the list. */
export const selectAreAllPayeesStored = ({ billPay: { payees } }: StateWithBillPay) =>
  Object.keys(payees.byId).length >= (payees.total ?? 0);

/** Returns the payees as options for a picker, sorted by name. */
export const selectPayees = createDeepEqualSelector([selectRawPayees], (payees) =>
  payees
    .map((payee) => ({ ...payee, value: Payee.deserialize(payee).getDisplayName() }))
    .sort((one, other) => one.value.localeCompare(other.value)),
);

/**
 * Gives null for a missing id as well as for one that isn't stored, so callers can pass an
 * optional id without a check. While `selectArePayeesLoaded` is false, null doesn't prove that the
 * payee doesn't exist.
 */
export const selectPayee = createDeepEqualSelector(
  [(state: StateWithBillPay, id?: string | null) => (id ? selectPayeesById(state)[id] : undefined)],
  (payee) => (payee ? Payee.deserialize(payee) : null),
);

/**
 * Undefined also for a payment that exists but was in another state than the scheduled ones when
 * it was received, because `receivePayments` drops those.
 */
export function selectPayment(state: StateWithBillPay, id: string): BillPayment | undefined {
  return selectPaymentsById(state)[id];
}

/**
 * Returns the payments from the given account and those without a source account, or all payments if no account is
 * given.
 */
export const selectPayments = createDeepEqualSelector(
  [selectPaymentsById, (_state: StateWithBillPay, accountId?: string | null) => accountId],
  (byId, accountId) =>
    Object.values(byId).filter(
      ({ from_account_id }) => !accountId || !from_account_id || from_account_id === accountId,
    ),
);

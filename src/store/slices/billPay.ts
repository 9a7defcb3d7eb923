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

/** A payment to a payee of the bill-pay service, as the server describes it. */
export interface BillPayment {
  id: string;
  payee_id: string;
  amount?: Cents | null;
  /** 2024-03-18 */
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
    /** The bank has listed them. Until then nobody can say that there are none, or no others. */
    isKnown: boolean;
    isFetching: boolean;
    lastUpdated: number | null;
    total: number | null;
    byId: Record<string, PayeeRecord>;
  };
  /** Only those that are still to be sent. */
  payments: { lastUpdated: number | null; total: number | null; byId: Record<string, BillPayment> };
}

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

/** The states of a payment that is still to be sent. */
export const STATUS_SCHEDULED = ['pending', 'authorization required'];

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
    request({ payees }) {
      payees.isFetching = true;
    },
    fail({ payees }) {
      payees.isFetching = false;
    },
    receivePayees: {
      prepare: (reply: PayeesReply) => ({ payload: { ...readPayees(reply), receivedAt: Date.now() } }),
      reducer({ payees }, { payload }: Received<PayeesReply>) {
        payees.isKnown = true;
        payees.isFetching = false;
        payees.lastUpdated = payload.receivedAt;
        payees.total = readTotal(payload.meta, payload.payees);
        if (payees.total <= payload.payees.length) {
          // These are all there are: somebody else may have removed the others.
          payees.byId = reuseEqualParts(payees.byId, mapById(payload.payees));
        } else {
          storeRecords(payees.byId, payload.payees);
        }
      },
    },
    /** These are all scheduled payments there are. The total is the server's own count. */
    receivePayments: {
      prepare: (reply: BillPaymentsReply) => ({ payload: { ...readPayments(reply), receivedAt: Date.now() } }),
      reducer({ payments }, { payload }: Received<BillPaymentsReply>) {
        payments.lastUpdated = payload.receivedAt;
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
        storeRecords(payees.byId, [payload.payee]);
        payees.total = Object.keys(payees.byId).length;
      },
    },
    removePayee({ payees }, { payload }: PayloadAction<Pick<PayeeRecord, 'id'>[]>) {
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

export const selectRawPayees = createDeepEqualSelector([selectPayeesById], (byId) => Object.values(byId));

export const selectArePayeesLoaded = (state: StateWithBillPay) => state.billPay.payees.isKnown;

/** Otherwise one that isn't stored may be on another page of the bank's list. */
export const selectAreAllPayeesStored = ({ billPay: { payees } }: StateWithBillPay) =>
  Object.keys(payees.byId).length >= (payees.total ?? 0);

/** The payees as a picker lists them. */
export const selectPayees = createDeepEqualSelector([selectRawPayees], (payees) =>
  payees
    .map((payee) => ({ ...payee, value: Payee.deserialize(payee).getDisplayName() }))
    .sort((one, other) => one.value.localeCompare(other.value)),
);

export const selectPayee = createDeepEqualSelector(
  [(state: StateWithBillPay, id?: string | null) => (id ? selectPayeesById(state)[id] : undefined)],
  (payee) => (payee ? Payee.deserialize(payee) : null),
);

export function selectPayment(state: StateWithBillPay, id: string): BillPayment | undefined {
  return selectPaymentsById(state)[id];
}

/** A payment that names no source account is listed with every account. */
export const selectPayments = createDeepEqualSelector(
  [selectPaymentsById, (_state: StateWithBillPay, accountId?: string | null) => accountId],
  (byId, accountId) =>
    Object.values(byId).filter(
      ({ from_account_id }) => !accountId || !from_account_id || from_account_id === accountId,
    ),
);

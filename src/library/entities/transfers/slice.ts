import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';
import type { Dollars } from '../../utils/money';

export interface InstantEligibilityReply {
  online?: boolean;
  enrollment_level?: string | null;
}

export interface InstantFeeRecord {
  kind: 'free' | 'fixed' | 'percent' | (string & {});
  /** As a fraction: 0.015 is 1.5 %. */
  percent?: number | null;
  min?: Dollars | null;
  /** Maximum of a percentage fee, or the amount of a fixed fee. */
  max?: Dollars | null;
}

export interface TransferSubmitReply {
  transfer: { payment_identification?: string | null; state?: string | null };
}

export interface FedNowPaymentRecord {
  state?: string | null;
}

const readEligibility = createRecordReader<InstantEligibilityReply>({ 'online?': 'flag', 'enrollment_level?': 'text' });
const readFees = createRecordReader<InstantFeeRecord>({
  kind: 'text',
  'percent?': 'number',
  'min?': 'amount',
  'max?': 'amount',
});
const readSubmitReply = createRecordReader<TransferSubmitReply>({
  transfer: createRecordReader<TransferSubmitReply['transfer']>({
    'payment_identification?': 'text',
    'state?': 'text',
  }),
});
const readFedNowPayment = createRecordReader<FedNowPaymentRecord>({ 'state?': 'text' });

/** State of the transfer that the member is making. */
interface TransfersState {
  /** Undefined until the bank has confirmed whether the destination can receive instant transfers. */
  destinationInstantEligible?: boolean;
  paymentIdentification?: string;
  /** Undefined until the transfer is submitted, then "processed", "declined" or the server's state. */
  transferState?: string;
  /** Undefined until the bank has responded, and null if the request failed. */
  fees?: InstantFeeRecord | null;
  fednowPayment?: FedNowPaymentRecord;
}

export const initialState: TransfersState = {};

const RECEIVING_LEVELS = ['receive', 'send_receive', 'rfp', 'rfp_send'];

export const slice = createSlice({
  name: 'transfers',
  initialState,
  reducers: {
    eligible: {
      prepare: (reply: InstantEligibilityReply) => ({ payload: readEligibility(reply) }),
      reducer(state, { payload }: PayloadAction<InstantEligibilityReply>) {
        const canReceive = RECEIVING_LEVELS.includes(payload.enrollment_level ?? '');
        state.destinationInstantEligible = payload.online === true && canReceive;
      },
    },
    resetEligible(state, { payload }: PayloadAction<boolean | undefined>) {
      state.destinationInstantEligible = payload;
    },
    setInstantTransferCreated: {
      prepare: (reply: TransferSubmitReply) => ({ payload: readSubmitReply(reply) }),
      reducer(state, { payload: { transfer } }: PayloadAction<TransferSubmitReply>) {
        state.paymentIdentification = transfer.payment_identification ?? undefined;
        // Without a state, the outcome is requested later with `payment_identification`.
        state.transferState = transfer.state ?? 'pending';
      },
    },
    setTransferCreated(state) {
      state.transferState = 'processed';
    },
    /** For an instant transfer whose outcome can't be requested, because the bank returned no id. */
    setTransferPending(state) {
      state.transferState = 'pending';
    },
    setTransferRejected(state) {
      state.transferState = 'declined';
    },
    setFees: {
      prepare: (fees: InstantFeeRecord) => ({ payload: readFees(fees) }),
      reducer(state, { payload }: PayloadAction<InstantFeeRecord>) {
        state.fees = reuseEqualParts(state.fees, payload);
      },
    },
    /** Sets `fees` to null (failed) unless they have been loaded before. */
    failFees(state) {
      state.fees ??= null;
    },
    /** Resets `fees` from null (failed) to undefined (loading). */
    awaitFees(state) {
      state.fees ??= undefined;
    },
    resetTransferSubmitted(state) {
      delete state.transferState;
      delete state.paymentIdentification;
      delete state.fednowPayment;
    },
    setFedNowPayment: {
      prepare: (payment: FedNowPaymentRecord) => ({ payload: readFedNowPayment(payment) }),
      reducer(state, { payload }: PayloadAction<FedNowPaymentRecord>) {
        state.fednowPayment = reuseEqualParts(state.fednowPayment, payload);
      },
    },
  },
});

export const { actions } = slice;
export const reducers = { transfers: slice.reducer };

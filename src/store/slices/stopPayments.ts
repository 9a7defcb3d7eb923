import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { type Cents, createRecordReader, reuseEqualParts } from '@/library';

type CheckNumber = string | number;

interface SingleStop {
  account_id?: string;
  amount: Cents;
  min_check_number?: CheckNumber | null;
}

interface RangeStop {
  account_id?: string;
  min_check_number?: CheckNumber | null;
  max_check_number: CheckNumber | null;
}

/** A stop payment order for one check or for a range of checks. */
export type CheckStop = SingleStop | RangeStop;

/** A stop payment order for one check or for a range, as sent by the server. */
export interface StopRecord {
  account_id?: string;
  amount?: Cents | null;
  min_check_number?: CheckNumber | null;
  max_check_number?: CheckNumber | null;
}

/** Response with all stop payments of an account, or with the one just created. */
export interface StopsReply {
  stops?: StopRecord[] | null;
  stop?: StopRecord | null;
}

const readStop = createRecordReader<StopRecord>({
  'account_id?': 'id',
  'amount?': 'amount',
  'min_check_number?': 'text or number',
  'max_check_number?': 'text or number',
});
const readReply = createRecordReader<StopsReply>({ 'stops?': [readStop], 'stop?': readStop });

export function cleanStopPayment({ account_id, amount, min_check_number, max_check_number }: StopRecord): CheckStop {
  return typeof amount === 'number' && !max_check_number
    ? { account_id, amount, min_check_number }
    : { account_id, max_check_number: max_check_number ?? null, min_check_number };
}

export function isRange(stop: CheckStop): stop is RangeStop {
  return 'max_check_number' in stop;
}

export function isSingle(stop: CheckStop): stop is SingleStop {
  return 'amount' in stop;
}

interface StopsEntry {
  stops: CheckStop[];
}

const initialState: { byId: Record<string, StopsEntry> } = { byId: {} };

export const stopPaymentsSlice = createSlice({
  name: 'stopPayments',
  initialState,
  reducers: {
    receive: {
      prepare: (accountId: string, reply: StopsReply) => ({ payload: { accountId, ...readReply(reply) } }),
      reducer({ byId }, { payload }: PayloadAction<StopsReply & { accountId: string }>) {
        const { accountId, stop, stops } = payload;
        const kept = byId[accountId]?.stops ?? [];
        const placed = stop && !stops && cleanStopPayment(stop);
        byId[accountId] = {
          stops: placed
            ? // After a timeout, the list may already contain the new stop payment.
              [placed, ...kept.filter((each) => !isEqual(each, placed))]
            : reuseEqualParts(kept, (stops ?? []).map(cleanStopPayment)),
        };
      },
    },
  },
});

export const { actions, reducer } = stopPaymentsSlice;

const NO_STOPS: StopsEntry = { stops: [] };

export function selectStopPayments(state: { stopPayments: typeof initialState }, accountId: string): StopsEntry {
  return state.stopPayments.byId[accountId] ?? NO_STOPS;
}

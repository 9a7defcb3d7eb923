import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader, isRecord } from '../../requests/createRecordReader';
import type { Dollars } from '../../utils/money';
import { LIMIT_TYPES } from './limitTypes';

export interface LimitInfo {
  amount: Dollars;
  /** Remaining amount in this period. */
  amount_available: Dollars;
}

/** Limits of a payment type, by number of days: "1", "30". */
export interface LimitTypeRecord {
  /** Remaining amount across all periods. */
  amount_available?: Dollars;
  [period: string]: unknown;
}

type LimitsByType = Record<string, LimitTypeRecord>;

interface LimitsState {
  isFetching: boolean;
  lastUpdated: number | null;
  data: LimitsByType;
}

const readPeriod = createRecordReader<Partial<LimitInfo>>({ 'amount?': 'amount', 'amount_available?': 'amount' });

/** Validates a period or the total `amount_available`, which are fields of the same record. */
function readLimitsField(member: unknown): unknown {
  return isRecord(member) ? readPeriod(member) : readPeriod({ amount_available: member }).amount_available;
}

interface LimitsReply {
  /** Undefined or null if the requested type has no limits. */
  limits?: LimitsByType | null;
}

const readReply = createRecordReader<LimitsReply>({ 'limits?': { '*': { '*': readLimitsField } } });

const initialState: LimitsState = { isFetching: false, lastUpdated: null, data: {} };

const slice = createSlice({
  name: 'limits',
  initialState,
  reducers: {
    request(state) {
      state.isFetching = true;
    },
    /** Stores the limits in the response. Other types keep their limits. */
    receive: {
      prepare: (reply: LimitsReply) => ({
        payload: { limits: readReply(reply).limits ?? {}, receivedAt: Date.now() },
      }),
      reducer(state, { payload }: PayloadAction<{ limits: LimitsByType; receivedAt: number }>) {
        state.isFetching = false;
        state.lastUpdated = payload.receivedAt;
        for (const [type, limits] of Object.entries(payload.limits)) {
          state.data[type] = reuseEqualParts(state.data[type], limits);
        }
      },
    },
    /** Marks a type as fetched. If it wasn't in the response, it has no limits. */
    settle(state, { payload: type }: PayloadAction<string>) {
      for (const each of type === 'all' ? Object.values(LIMIT_TYPES) : [type]) {
        state.data[each] ??= {};
      }
    },
    fail(state) {
      state.isFetching = false;
    },
  },
});

export const { actions, reducer } = slice;
export const reducers = { limits: reducer };

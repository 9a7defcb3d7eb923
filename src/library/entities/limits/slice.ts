import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader, isRecord } from '../../requests/createRecordReader';
import type { Dollars } from '../../utils/money';
import { LIMIT_TYPES } from './limitTypes';

/** The limit of one period. */
export interface LimitInfo {
  amount: Dollars;
  /** What remains of it. */
  amount_available: Dollars;
}

/** The limits of one kind of payment, each under its number of days as a text. */
export interface LimitTypeRecord {
  /** What remains of all of them together. */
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

/** Among the periods stands what remains of all of them together. */
function readLimitsMember(member: unknown): unknown {
  return isRecord(member) ? readPeriod(member) : readPeriod({ amount_available: member }).amount_available;
}

interface LimitsReply {
  /** Missing where there are none of the kind that was asked for. */
  limits?: LimitsByType | null;
}

const readReply = createRecordReader<LimitsReply>({ 'limits?': { '*': { '*': readLimitsMember } } });

const initialState: LimitsState = { isFetching: false, lastUpdated: null, data: {} };

const slice = createSlice({
  name: 'limits',
  initialState,
  reducers: {
    request(state) {
      state.isFetching = true;
    },
    /** A kind of payment that the reply doesn't tell of keeps its limits. */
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
    /** The bank has told what there is of a kind of payment. Of one that is still missing it has no limits. */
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

/*
 * Stores the holds of each account under the account's id, next to a flag for a running request.
 * `request` sets the flag, and `receive` or `fail` clears it. A failure leaves the holds of the
 * previous reply in place. Replies pass through `readReply` before they reach the reducer.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Cents, createRecordReader, reuseEqualParts } from '@/library';

/** An amount that the institution blocks until the hold expires. */
export interface HoldRecord {
  id: string;
  description?: string | null;
  expires_at?: string | null;
  amount?: Cents | null;
}

interface HoldsEntry {
  isFetching: boolean;
  holds: HoldRecord[];
}

interface HoldsReply {
  holds: HoldRecord[];
}

const readReply = createRecordReader<HoldsReply>({
  holds: [
    createRecordReader<HoldRecord>({
      id: 'id',
      'description?': 'text',
      'expires_at?': 'text',
      'amount?': 'amount',
    }),
  ],
});

const initialState: { byId: Record<string, HoldsEntry> } = { byId: {} };

/**
 * Adds a missing entry to the draft itself, so the reducers can change the result directly and may
 * run in any order. Even `fail` for an unknown account leaves an entry without holds.
 */
function getOrCreateEntry({ byId }: typeof initialState, accountId: string): HoldsEntry {
  byId[accountId] ??= { isFetching: false, holds: [] };
  return byId[accountId];
}

const slice = createSlice({
  name: 'accountHolds',
  initialState,
  reducers: {
    request(state, { payload: accountId }: PayloadAction<string>) {
      getOrCreateEntry(state, accountId).isFetching = true;
    },
    receive: {
      prepare: (accountId: string, reply: HoldsReply) => ({ payload: { accountId, holds: readReply(reply).holds } }),
      reducer(state, { payload }: PayloadAction<HoldsReply & { accountId: string }>) {
        const entry = getOrCreateEntry(state, payload.accountId);
        entry.isFetching = false;
        entry.holds = reuseEqualParts(entry.holds, payload.holds);
      },
    },
    fail(state, { payload: accountId }: PayloadAction<string>) {
      getOrCreateEntry(state, accountId).isFetching = false;
    },
  },
});

export const { actions, reducer } = slice;

/**
 * One shared object, so that repeated calls for an unknown account return the same reference and
 * don't rerender components. Its `holds` is undefined, whereas an empty array means that a request
 * has at least started.
 */
const NEVER_FETCHED: Partial<HoldsEntry> = {};

export function selectAccountHolds(
  state: { accountHolds: typeof initialState },
  accountId: string,
): Partial<HoldsEntry> {
  return state.accountHolds.byId[accountId] ?? NEVER_FETCHED;
}

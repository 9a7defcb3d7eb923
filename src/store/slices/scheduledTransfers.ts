/*
 * Stores scheduled transfers by id, together with recent changes that a fetched list may not
 * contain yet. The prepare steps read the input and take the current time, so the reducers don't
 * depend on the clock. `updateOne` records a change to a stored transfer, and `upsertAll` applies
 * the recorded changes to a received list before that list replaces the stored one.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  addRecentChange,
  applyRecentChanges,
  type Cents,
  createDeepEqualSelector,
  createRecordReader,
  type ListPage,
  mapById,
  type RecentChanges,
  readListPage,
  reuseEqualParts,
  storeRecords,
  type TimedAction,
} from '@/library';

export interface ScheduledTransfer {
  id: string;
  from_account_id?: string | null;
  to_account_id?: string | null;
  amount?: Cents | null;
  /** iCalendar recurrence rule, including its DTSTART line. */
  recurring_rule?: string | null;
  next_transfer_at?: string | null;
  memo?: string | null;
  /** Source and destination account, with masked account numbers. */
  description?: string | null;
  state?: string | null;
}

export interface ScheduledTransfersReply {
  scheduled_transfers: ScheduledTransfer[];
  meta?: ListPage;
}

const readTransfer = createRecordReader<ScheduledTransfer>({
  id: 'id',
  'from_account_id?': 'id',
  'to_account_id?': 'id',
  'amount?': 'amount',
  'recurring_rule?': 'text',
  'next_transfer_at?': 'text',
  'memo?': 'text',
  'description?': 'text',
  'state?': 'text',
});

const readReply = createRecordReader<ScheduledTransfersReply>({
  scheduled_transfers: [readTransfer],
  'meta?': readListPage,
});

interface ScheduledTransfersState {
  /**
   * Null before the first list has been received.
   */
  total: number | null;
  byId: Record<string, ScheduledTransfer>;
  recentChanges: RecentChanges<ScheduledTransfer>;
}

const initialState: ScheduledTransfersState = { total: null, byId: {}, recentChanges: {} };

const slice = createSlice({
  name: 'scheduledTransfers',
  initialState,
  reducers: {
    /** Replaces all stored transfers, except for changes that the server doesn't return yet. */
    upsertAll: {
      prepare: (reply: ScheduledTransfersReply) => ({ payload: readReply(reply), meta: Date.now() }),
      reducer(state, { payload, meta: now }: TimedAction<ScheduledTransfersReply>) {
        const received = mapById(payload.scheduled_transfers);
        // The total can exceed the number of transfers received: 20 transfers with a total of 45
        // store 45. Only a missing or null total falls back to the length, so a total of 0 is
        // kept.
        state.total = payload.meta?.total ?? payload.scheduled_transfers.length;
        state.byId = reuseEqualParts(state.byId, applyRecentChanges(state.recentChanges, received, now));
      },
    },
    updateOne: {
      prepare: (transfer: ScheduledTransfer) => ({ payload: readTransfer(transfer), meta: Date.now() }),
      reducer(state, { payload, meta: now }: TimedAction<ScheduledTransfer>) {
        // Looked up before `storeRecords` runs, because the recorded change needs the earlier
        // version too. A transfer that isn't stored yet is added without a recorded change.
        const stored = state.byId[payload.id];
        if (stored) {
          addRecentChange(state.recentChanges, payload, stored, now);
        }
        storeRecords(state.byId, [payload]);
      },
    },
    deleteOne(state, { payload: id }: PayloadAction<string>) {
      delete state.byId[id];
      // A change left here could still be applied to the next received list, although its transfer
      // was deleted.
      delete state.recentChanges[id];
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithScheduledTransfers {
  scheduledTransfers: typeof initialState;
}

/**
 * A transfer between two of the member's accounts is returned for both. One without a state is
 * kept, because only "expired" is excluded.
 */
export const selectScheduledTransfersForAccount = createDeepEqualSelector(
  [
    (state: StateWithScheduledTransfers) => state.scheduledTransfers.byId,
    (_state: StateWithScheduledTransfers, accountId: string) => accountId,
  ],
  (byId, accountId) =>
    Object.values(byId).filter(
      ({ state, from_account_id, to_account_id }) =>
        state !== 'expired' && [from_account_id, to_account_id].includes(accountId),
    ),
);

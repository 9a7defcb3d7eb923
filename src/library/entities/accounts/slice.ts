/*
 * Keeps the account records and the sort settings of their groups in two Redux slices. Responses
 * are read in the `prepare` callbacks, before a reducer runs, so an invalid one throws without
 * touching the state. The reducers pass old and new values through reuseEqualParts, so that
 * unchanged records can stay the same objects, which the `Account` cache of the selectors relies
 * on.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { type AccountRecord, readAccount } from '../../models/AccountRecord';
import { createRecordReader } from '../../requests/createRecordReader';
import type { AccountSortingReply, AccountsReply } from './api';
import type { AccountSort } from './groups';

interface AccountsState {
  isFetching: boolean;
  didFetch: boolean;
  byId: Record<string, AccountRecord>;
  lastUpdated: number | null;
}

interface Received {
  accounts: AccountRecord[];
  receivedAt: number;
  /** True if the list is complete. Stored accounts that aren't in the list are then removed. */
  all: boolean;
}

const initialAccounts: AccountsState = { isFetching: false, didFetch: false, byId: {}, lastUpdated: null };

const readList = createRecordReader<{ accounts: AccountRecord[] }>({ accounts: [readAccount] });

/** Throws if the response is invalid, so that it can't remove the stored accounts. */
function readAccounts(reply: AccountsReply): AccountRecord[] {
  return 'account' in reply ? [readAccount(reply.account)] : readList(reply).accounts;
}

/**
 * The new record takes the place of the old one, so it must be complete, not just a set of changed
 * fields.
 */
function keepAccount({ byId }: AccountsState, account: AccountRecord): void {
  byId[account.id] = reuseEqualParts(byId[account.id], account);
}

const accounts = createSlice({
  name: 'accounts',
  initialState: initialAccounts,
  reducers: {
    request(state) {
      state.isFetching = true;
    },
    receive: {
      // The time is read here because a reducer must be pure. Without an explicit `true`, the list
      // counts as partial and removes nothing.
      prepare: (reply: AccountsReply, all?: boolean) => ({
        payload: { accounts: readAccounts(reply), receivedAt: Date.now(), all: all === true },
      }),
      reducer(state, { payload }: PayloadAction<Received>) {
        if (payload.all) {
          // With a and b stored, a complete list of b and c leaves b and c, while a partial one
          // leaves a, b and c. If an id occurs twice, the later record wins.
          const arrived = Object.fromEntries(payload.accounts.map((account) => [account.id, account]));
          state.byId = reuseEqualParts(state.byId, arrived);
        } else {
          for (const account of payload.accounts) {
            keepAccount(state, account);
          }
        }
        state.isFetching = false;
        // A partial list doesn't count as a full fetch, but it doesn't reset an earlier one
        // either.
        state.didFetch ||= payload.all;
        state.lastUpdated = payload.receivedAt;
      },
    },
    // The records and `lastUpdated` stay as they were, so the last known accounts remain
    // available.
    fail(state) {
      state.isFetching = false;
    },
    update: {
      prepare: (reply: { account: AccountRecord }) => ({ payload: { account: readAccount(reply.account) } }),
      reducer(state, { payload: { account } }: PayloadAction<{ account: AccountRecord }>) {
        keepAccount(state, account);
      },
    },
    unlink(state, { payload }: PayloadAction<{ accounts: Pick<AccountRecord, 'id'>[] }>) {
      for (const { id } of payload.accounts) {
        // Deleting an id that isn't stored has no effect, so unlinking twice does no harm.
        delete state.byId[id];
      }
    },
  },
});

/**
 * `sort_by` and `order` are only described as text here, not as the values of SORT_BY and
 * SORT_ORDER. sortAccounts has a fallback key for an unknown `sort_by`.
 */
const readSorting = createRecordReader<AccountSortingReply>({
  'account_sorting?': [createRecordReader<AccountSort>({ group_name: 'text', sort_by: 'text', order: 'text' })],
});

const initialSorting: { sorting: AccountSort[]; isFetching: boolean } = { sorting: [], isFetching: false };

const accountSorting = createSlice({
  name: 'accountSorting',
  initialState: initialSorting,
  reducers: {
    receive: {
      prepare: (reply: AccountSortingReply) => ({ payload: readSorting(reply) }),
      reducer(state, { payload }: PayloadAction<AccountSortingReply>) {
        // A response without settings clears the stored ones, and each group then falls back to
        // DEFAULT_SORT.
        state.sorting = reuseEqualParts(state.sorting, payload.account_sorting ?? []);
        state.isFetching = false;
      },
    },
  },
});

export const accountsActions = accounts.actions;
export const accountSortingActions = accountSorting.actions;
export const reducers = { accounts: accounts.reducer, accountSorting: accountSorting.reducer };

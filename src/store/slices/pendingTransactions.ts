/*
 * Keeps the unsettled transactions of each account, newest first, and tells for which accounts
 * they are known. A response is read in the prepare step, stripped of settled transactions, sorted
 * once and then split by account, so that each account's list inherits the order. An account with
 * an empty list counts as loaded, whereas a missing one doesn't, unless all accounts have been
 * fetched.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { MAX_ACTIVITY_LENGTH } from '@/constants';
import { createDeepEqualSelector, createRecordReader, reuseEqualParts } from '@/library';
import { readTransaction, type TransactionRecord } from './transactionRecords';

type PendingByAccount = Record<string, TransactionRecord[]>;

interface Received {
  transactions: TransactionRecord[];
  /** Accounts that were requested. If undefined, the response covers all accounts. */
  accountIds?: string[];
}

/**
 * Shared, so that repeated calls for an account without a list return the same reference.
 */
const NONE: TransactionRecord[] = [];

const readReceived = createRecordReader<Received>({ transactions: [readTransaction], 'accountIds?': ['id'] });

/** Returns a sort key that puts the newest transaction first. */
export function sortLatestFirst({ created_at }: Pick<TransactionRecord, 'created_at'>): number {
  // A missing or unreadable date parses to NaN, which becomes 0. One and two seconds after the
  // start of 1970 give the keys -1000 and -2000, so an ascending sort puts the later one first and
  // undated transactions after both.
  return 0 - (Date.parse(created_at ?? '') || 0);
}

export function orderLatestFirst(transactions: TransactionRecord[]): TransactionRecord[] {
  // `map` creates a new array, so the sort doesn't reorder the argument. Transactions with equal
  // keys keep their order.
  return transactions
    .map((transaction) => ({ transaction, key: sortLatestFirst(transaction) }))
    .sort((one, other) => one.key - other.key)
    .map(({ transaction }) => transaction);
}

function groupByAccount(transactions: TransactionRecord[]): PendingByAccount {
  const groups: PendingByAccount = {};
  for (const transaction of transactions) {
    const group = groups[transaction.account_id] ?? [];
    groups[transaction.account_id] = group;
    group.push(transaction);
  }
  return groups;
}

interface PendingState {
  byAccount: PendingByAccount;
  /** True once the pending transactions of all accounts have been fetched. */
  areAllKnown: boolean;
}

const initialState: PendingState = { byAccount: {}, areAllKnown: false };

const slice = createSlice({
  name: 'pendingTransactions',
  initialState,
  reducers: {
    upsert: {
      prepare: (received: Received) => ({ payload: readReceived(received) }),
      reducer(state, { payload: { transactions, accountIds = [] } }: PayloadAction<Received>) {
        const groups = groupByAccount(orderLatestFirst(transactions.filter(({ settled_at }) => !settled_at)));
        // An empty array counts like undefined: the groups replace the lists of all accounts.
        // Accounts without pending transactions then have no key, which is why the flag is needed.
        if (accountIds.length === 0) {
          state.byAccount = reuseEqualParts(state.byAccount, groups);
          state.areAllKnown = true;
        }
        for (const id of accountIds) {
          // Stores an empty list for a requested account without pending transactions. This
          // removes its settled ones and marks it as loaded. Groups of accounts that weren't
          // requested are ignored.
          state.byAccount[id] = reuseEqualParts(state.byAccount[id], groups[id] ?? []);
        }
      },
    },
  },
});

export const { actions, reducer } = slice;

export interface StateWithPendingTransactions {
  pendingTransactions: typeof initialState;
}

export function selectPendingTransactionsByAccount(state: StateWithPendingTransactions): PendingByAccount {
  return state.pendingTransactions.byAccount;
}

export function selectArePendingTransactionsLoaded(
  { pendingTransactions }: StateWithPendingTransactions,
  accountId: string,
): boolean {
  return pendingTransactions.areAllKnown || accountId in pendingTransactions.byAccount;
}

/** Returns the newest pending transactions of all accounts. */
export function outputRecentPendingTransactions(byAccount: PendingByAccount, count?: number): TransactionRecord[] {
  // The joined lists are only sorted within each account, so they must be sorted again before the
  // cut. A count of 0 also selects the default length.
  return orderLatestFirst(Object.values(byAccount).flat()).slice(0, count || MAX_ACTIVITY_LENGTH);
}

export const selectRecentPendingTransactions = createDeepEqualSelector(
  [selectPendingTransactionsByAccount, (_state: StateWithPendingTransactions, count?: number) => count],
  outputRecentPendingTransactions,
);

export function outputPendingTransactionsForAccount(
  byAccount: PendingByAccount,
  accountId: string | null | undefined,
): TransactionRecord[] {
  return (accountId && byAccount[accountId]) || NONE;
}

/** Not memoised, because the reducer keeps the same array for unchanged transactions. */
export function selectPendingTransactionsForAccount(
  state: StateWithPendingTransactions,
  accountId?: string | null,
): TransactionRecord[] {
  return outputPendingTransactionsForAccount(selectPendingTransactionsByAccount(state), accountId);
}

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { MAX_ACTIVITY_LENGTH } from '@/constants';
import { createDeepEqualSelector, createRecordReader, reuseEqualParts } from '@/library';
import { readTransaction, type TransactionRecord } from './transactionRecords';

type PendingByAccount = Record<string, TransactionRecord[]>;

interface Received {
  transactions: TransactionRecord[];
  /** The accounts that were asked for. Without any, these are all pending transactions there are. */
  accountIds?: string[];
}

const NONE: TransactionRecord[] = [];

const readReceived = createRecordReader<Received>({ transactions: [readTransaction], 'accountIds?': ['id'] });

/** Puts the newest first when records are sorted by it. */
export function sortLatestFirst({ created_at }: Pick<TransactionRecord, 'created_at'>): number {
  return 0 - (Date.parse(created_at ?? '') || 0);
}

export function orderLatestFirst(transactions: TransactionRecord[]): TransactionRecord[] {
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
  /** Then an account that isn't listed has none. */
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
        if (accountIds.length === 0) {
          state.byAccount = reuseEqualParts(state.byAccount, groups);
          state.areAllKnown = true;
        }
        for (const id of accountIds) {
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

/** The newest pending transactions of all accounts. */
export function outputRecentPendingTransactions(byAccount: PendingByAccount, count?: number): TransactionRecord[] {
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

/** The list itself is kept while it comes unchanged, so it needs no memo. */
export function selectPendingTransactionsForAccount(
  state: StateWithPendingTransactions,
  accountId?: string | null,
): TransactionRecord[] {
  return outputPendingTransactionsForAccount(selectPendingTransactionsByAccount(state), accountId);
}

import { MAX_ACTIVITY_LENGTH } from '@/constants';
import { type AccountRecord, createDeepEqualSelector } from '@/library';
import {
  orderLatestFirst,
  type StateWithPendingTransactions,
  selectPendingTransactionsByAccount,
  selectPendingTransactionsForAccount,
} from '../slices/pendingTransactions';
import { compareTransactionIds, type TransactionRecord } from '../slices/transactionRecords';
import type { StateWithTransactions } from '../slices/transactions';
import { outputAccount, selectVisibleAccountsById } from './accounts';

type State = StateWithTransactions & StateWithPendingTransactions;
type AccountId = string | null | undefined;

export const selectTransactionsById = (state: StateWithTransactions) => state.transactions.byId;

/** Sorts pending transactions before posted ones, and the newest first within each group. */
export function sortTransactions(one: TransactionRecord, other: TransactionRecord): number {
  const isPendingFirst = Number(Boolean(one.settled_at)) - Number(Boolean(other.settled_at));
  return isPendingFirst || compareTransactionIds(other.id, one.id);
}

const selectTransactionsOutsidePages = (state: StateWithTransactions) => state.transactions.strays;

/**
 * Excludes transactions that were received individually, because the pages between them and the last row may be
 * missing.
 */
const selectStoredForAccount = createDeepEqualSelector(
  [selectTransactionsById, selectTransactionsOutsidePages, (_state: State, accountId?: AccountId) => accountId],
  (byId, strays, accountId) =>
    Object.values(byId)
      .filter(({ id, account_id }) => !strays[id] && (!accountId || account_id === accountId))
      .sort(sortTransactions),
);

/** Calculates the balance after each pending transaction, starting from the newest posted balance. */
function inferRollingBalances(pending: TransactionRecord[], newestPosted?: TransactionRecord): TransactionRecord[] {
  let balance = newestPosted?.ledger_balance ?? Number.NaN;
  const oldestFirst = [...pending].reverse().map((transaction) => {
    balance += transaction.amount;
    return { ...transaction, ledger_balance: balance };
  });
  return oldestFirst.reverse();
}

/** Returns the transactions for the account screen. Posted transactions are no longer listed as pending. */
export const selectTransactionsForAccount = createDeepEqualSelector(
  [selectStoredForAccount, selectPendingTransactionsForAccount],
  (stored, pending) => {
    const storedIds = new Set(stored.map(({ id }) => id));
    const stillPending = pending.filter(({ id }) => !storedIds.has(id));
    return [...inferRollingBalances(stillPending, stored[0]), ...stored];
  },
);

/** Returns the newest transactions without sorting all of them, because thousands may be stored. */
function getNewest(transactions: TransactionRecord[], count: number): TransactionRecord[] {
  let newest: TransactionRecord[] = [];
  for (const transaction of transactions) {
    const last = newest[count - 1];
    if (!last || sortTransactions(transaction, last) < 0) {
      newest = [...newest, transaction].sort(sortTransactions).slice(0, count);
    }
  }
  return newest;
}

export interface RecentActivity {
  transaction: TransactionRecord;
  account: AccountRecord;
}

const selectNewestActivity = createDeepEqualSelector(
  [selectTransactionsById, selectPendingTransactionsByAccount, selectVisibleAccountsById],
  (byId, pendingByAccount, accounts): RecentActivity[] => {
    const isVisible = ({ account_id }: TransactionRecord) => account_id in accounts;
    const pending = Object.values(pendingByAccount)
      .flat()
      .filter((transaction) => isVisible(transaction) && !(transaction.id in byId));
    const stored = getNewest(Object.values(byId).filter(isVisible), MAX_ACTIVITY_LENGTH);
    return [...orderLatestFirst(pending), ...stored].slice(0, MAX_ACTIVITY_LENGTH).flatMap((transaction) => {
      const account = outputAccount(accounts, transaction.account_id);
      return account ? { transaction, account } : [];
    });
  },
);

/** Returns the newest transactions of the visible accounts. */
export const selectRecentActivity = createDeepEqualSelector([selectNewestActivity], (activity) => activity);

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

/** Pending transactions stand above the others, and within both the newest is first. */
export function sortTransactions(one: TransactionRecord, other: TransactionRecord): number {
  const isPendingFirst = Number(Boolean(one.settled_at)) - Number(Boolean(other.settled_at));
  return isPendingFirst || compareTransactionIds(other.id, one.id);
}

const selectTransactionsOutsidePages = (state: StateWithTransactions) => state.transactions.strays;

/** Without gaps, for the next page follows the last of them. */
const selectStoredForAccount = createDeepEqualSelector(
  [selectTransactionsById, selectTransactionsOutsidePages, (_state: State, accountId?: AccountId) => accountId],
  (byId, strays, accountId) =>
    Object.values(byId)
      .filter(({ id, account_id }) => !strays[id] && (!accountId || account_id === accountId))
      .sort(sortTransactions),
);

/** Works out the balance after each pending transaction, upwards from the newest posted one. */
function inferRollingBalances(pending: TransactionRecord[], newestPosted?: TransactionRecord): TransactionRecord[] {
  let balance = newestPosted?.ledger_balance ?? Number.NaN;
  const oldestFirst = [...pending].reverse().map((transaction) => {
    balance += transaction.amount;
    return { ...transaction, ledger_balance: balance };
  });
  return oldestFirst.reverse();
}

/** What an account's screen lists. A pending transaction that has been posted since shows once, as the posted one. */
export const selectTransactionsForAccount = createDeepEqualSelector(
  [selectStoredForAccount, selectPendingTransactionsForAccount],
  (stored, pending) => {
    const storedIds = new Set(stored.map(({ id }) => id));
    const stillPending = pending.filter(({ id }) => !storedIds.has(id));
    return [...inferRollingBalances(stillPending, stored[0]), ...stored];
  },
);

/** Thousands may be stored, of which the feed shows a few, so they aren't sorted all. */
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

/** The newest movements of money on the accounts that the member hasn't hidden. The list stays while they do. */
export const selectRecentActivity = createDeepEqualSelector([selectNewestActivity], (activity) => activity);

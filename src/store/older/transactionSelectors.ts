import { type AccountRecord, createDeepEqualSelector } from '@/library';
import type { RootState } from '../reducers';
import { selectTransactionsById, sortTransactions } from '../selectors/transactions';
import type { TransactionRecord } from '../slices/transactionRecords';

type MaybeAccount = Pick<AccountRecord, 'id'> | null | undefined;

const DAY_MS = 86_400_000;

const readId = (value: string | { id: string }) => (typeof value === 'string' ? value : value.id);

/**
 * Compares two transactions or transaction ids. The highest id is sorted first.
 * @deprecated Use the selectors of `@/store/selectors/transactions`.
 */
export function sortTransactionIds(one: string | { id: string }, other: string | { id: string }): number {
  const [first, second] = [readId(one), readId(other)];
  return first === second ? 0 : first > second ? -1 : 1;
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export const allTransactions = (state: RootState) => Object.values(selectTransactionsById(state));
/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export const allTransactionsById = (state: RootState) => allTransactions(state).sort(sortTransactionIds);
/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export const accountsCursor = (state: RootState) => state.transactions.allAccountsCursor;

/** True if the transaction is in the part of the list of all accounts that has been loaded without gaps. */
function isAboveCursor({ id }: TransactionRecord, cursor: string | null): boolean {
  return cursor === null || id >= cursor;
}

/**
 * True until the last page of this account has been received, even if no page was requested.
 * @deprecated Use the selectors of `@/store/selectors/transactions`.
 */
export function accountHasMoreTransactions(state: RootState, { id }: Pick<AccountRecord, 'id'>): boolean {
  return state.transactions.accountsFetched[id] !== null;
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export function hasMoreTransactions(state: RootState, account?: MaybeAccount): boolean {
  return account
    ? accountHasMoreTransactions(state, account)
    : state.transactions.hasMore &&
        Object.values(state.accounts.byId).some((known) => accountHasMoreTransactions(state, known));
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export function transactionsFetched({ transactions }: RootState, account?: MaybeAccount): boolean {
  return transactions.isFetching || (account ? account.id in transactions.accountsFetched : transactions.didFetch);
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export const transactionsForAccount = createDeepEqualSelector(
  [selectTransactionsById, accountsCursor, (_state: RootState, account?: MaybeAccount) => account?.id],
  (byId, cursor, accountId) =>
    Object.values(byId)
      .filter((transaction) => (accountId ? transaction.account_id === accountId : isAboveCursor(transaction, cursor)))
      .sort(sortTransactions),
);

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export function pendingTransactionsForAccount(state: RootState, account?: MaybeAccount): TransactionRecord[] {
  return account ? transactionsForAccount(state, account).filter(({ settled_at }) => !settled_at) : [];
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export function recentRecurringTransactions(state: RootState, days = 90): TransactionRecord[] {
  const start = Date.now() - days * DAY_MS;
  return transactionsForAccount(state).filter(
    ({ recurring, settled_at }) => recurring && settled_at && Date.parse(settled_at) > start,
  );
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export function transactionLimits(state: RootState): { oldest?: TransactionRecord; newest?: TransactionRecord } {
  const complete = allTransactionsById(state).filter((one) => isAboveCursor(one, accountsCursor(state)));
  return { oldest: complete.at(-1), newest: complete[0] };
}

/**
 * True if the ISO date is in the given month. January is 1.
 * @deprecated Use the selectors of `@/store/selectors/transactions`.
 */
export function isInMonth(date: string | undefined, year: number, month: number): boolean {
  return date?.slice(0, 7) === `${year}-${String(month).padStart(2, '0')}`;
}

/** @deprecated Use the selectors of `@/store/selectors/transactions`. */
export function transactionsForMonth(state: RootState, year: number, month: number): TransactionRecord[] {
  return allTransactions(state).filter(
    (transaction) =>
      isAboveCursor(transaction, accountsCursor(state)) &&
      isInMonth(transaction.settled_at || transaction.created_at, year, month),
  );
}

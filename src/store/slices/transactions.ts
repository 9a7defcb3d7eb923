import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AccountRecord, accountsActions, createRecordReader, removeRecords, storeRecords } from '@/library';
import { compareTransactionIds, readTransaction, type TransactionRecord } from './transactionRecords';

/** A page of transactions. `links.next` is set if there are older ones. */
export interface TransactionsReply {
  transactions: TransactionRecord[];
  links?: { next?: string | null };
}

interface TransactionsState {
  byId: Record<string, TransactionRecord>;
  isFetching: boolean;
  /** True if the latest response for all accounts had a link to a next page. */
  didFetch: boolean;
  /** True if there are transactions older than `allAccountsCursor`. */
  hasMore: boolean;
  /** Id of the oldest transaction received from the list of all accounts. */
  allAccountsCursor: string | null;
  /** For each account that was fetched separately, the link to the next page, or null after the last page. */
  accountsFetched: Record<string, string | null>;
  /** For each account, the id of its newest transaction. The loaded pages below it have no gaps. */
  historyTops: Record<string, string>;
  /** Ids of transactions received individually, such as after an edited note. There may be gaps around them. */
  strays: Record<string, true>;
}

interface Page {
  /** Null if the page covers several accounts. */
  accountId: string | null;
  next: string | null;
  purgePending: boolean;
  /** Id of the last transaction on the previous page. Undefined for the newest page. */
  after?: string;
}

interface Received {
  transactions: TransactionRecord[];
  /** Undefined for a single transaction, such as after an edited note. */
  page?: Page;
}

type AccountReference = Pick<AccountRecord, 'id'>;

export const initialState: TransactionsState = {
  byId: {},
  isFetching: false,
  didFetch: false,
  hasMore: true,
  allAccountsCursor: null,
  accountsFetched: {},
  historyTops: {},
  strays: {},
};

export const readPage = createRecordReader<TransactionsReply>({
  transactions: [readTransaction],
  'links?': createRecordReader<NonNullable<TransactionsReply['links']>>({ 'next?': 'text' }),
});

function receiveAction(
  reply: TransactionsReply | { transaction: TransactionRecord },
  accounts: AccountReference[] = [],
  purgePending = false,
  after?: string,
): { payload: Received } {
  if ('transaction' in reply) {
    return { payload: { transactions: [readTransaction(reply.transaction)] } };
  }
  const { transactions, links } = readPage(reply);
  const accountId = accounts.length === 1 ? (accounts[0]?.id ?? null) : null;
  return { payload: { transactions, page: { accountId, next: links?.next ?? null, purgePending, after } } };
}

function purgePending({ byId }: TransactionsState, accountIds: string[] | null): void {
  removeRecords(byId, ({ account_id, settled_at }) => !settled_at && (accountIds?.includes(account_id) ?? true));
}

const getIds = (accounts: AccountReference[]) => accounts.map(({ id }) => id);

/** Removes the transactions of accounts that aren't in the list. */
function removeTransactionsOfOtherAccounts({ byId }: TransactionsState, accountIds: string[]): void {
  const known = new Set(accountIds);
  removeRecords(byId, ({ account_id }) => !known.has(account_id));
}

/**
 * Removes the stored transactions if the newest page doesn't reach them, because the gap between them would never be
 * loaded. Scrolling down loads the removed transactions again.
 */
function removeTransactionsBelowGap(state: TransactionsState, accountId: string, page: TransactionRecord[]): void {
  const [newest, oldest] = [page[0]?.id, page.at(-1)?.id];
  if (!newest || !oldest) {
    return;
  }
  const top = state.historyTops[accountId];
  if (top === undefined || compareTransactionIds(oldest, top) > 0) {
    removeRecords(
      state.byId,
      ({ id, account_id, settled_at }) =>
        account_id === accountId && Boolean(settled_at) && compareTransactionIds(id, oldest) < 0,
    );
  }
  state.historyTops[accountId] = newest;
}

/** True if the previous page has been removed since this page was requested. */
function isPageBelowGap({ byId, historyTops }: TransactionsState, { accountId, after }: Page): boolean {
  return Boolean(accountId && after && historyTops[accountId] && !byId[after]);
}

/** Tracks the transactions that were received individually, until a page contains them. */
function updateTransactionsOutsidePages({ byId, strays }: TransactionsState, { transactions, page }: Received): void {
  for (const { id } of transactions) {
    if (page) {
      delete strays[id];
    } else if (!byId[id]) {
      strays[id] = true;
    }
  }
}

function updatePagination(state: TransactionsState, { accountId, next }: Page, lastId: string | undefined): void {
  if (accountId) {
    state.accountsFetched[accountId] = next;
    return;
  }
  // Only a page below the cursor shows whether there are older transactions.
  if (lastId && (state.allAccountsCursor === null || compareTransactionIds(lastId, state.allAccountsCursor) < 0)) {
    state.hasMore = Boolean(next);
    state.allAccountsCursor = lastId;
  }
  state.didFetch = Boolean(next);
}

export const transactionSlice = createSlice({
  name: 'transactions',
  initialState,
  reducers: {
    request(state) {
      state.isFetching = true;
    },
    receive: {
      prepare: receiveAction,
      reducer(state, { payload }: PayloadAction<Received>) {
        const { transactions, page } = payload;
        state.isFetching = false;
        if (page && isPageBelowGap(state, page)) {
          return;
        }
        if (page?.accountId && !page.after) {
          removeTransactionsBelowGap(state, page.accountId, transactions);
        }
        if (page?.purgePending) {
          purgePending(state, page.accountId ? [page.accountId] : null);
        }
        updateTransactionsOutsidePages(state, payload);
        storeRecords(state.byId, transactions);
        if (page) {
          updatePagination(state, page, transactions.at(-1)?.id);
        }
      },
    },
    fail(state) {
      state.isFetching = false;
    },
    /** Removes the pending transactions of the given accounts, or of all accounts if none are given. */
    purgePending: {
      prepare: (accounts: AccountReference[] = []) => ({
        payload: { accountIds: accounts.length > 0 ? accounts.map(({ id }) => id) : null },
      }),
      reducer(state, { payload }: PayloadAction<{ accountIds: string[] | null }>) {
        purgePending(state, payload.accountIds);
      },
    },
    purgeOtherAccounts: {
      prepare: (accounts: AccountReference[]) => ({ payload: { accountIds: getIds(accounts) } }),
      reducer(state, { payload }: PayloadAction<{ accountIds: string[] }>) {
        removeTransactionsOfOtherAccounts(state, payload.accountIds);
      },
    },
  },
  extraReducers: (builder) => {
    builder.addCase(accountsActions.receive, (state, { payload }) => {
      if (payload.all) {
        removeTransactionsOfOtherAccounts(state, getIds(payload.accounts));
      }
    });
  },
});

export const { actions, reducer } = transactionSlice;

export interface StateWithTransactions {
  transactions: TransactionsState;
}

export function selectTransactionsIsFetching(state: StateWithTransactions): boolean {
  return state.transactions.isFetching;
}

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AccountRecord, accountsActions, createRecordReader, removeRecords, storeRecords } from '@/library';
import { compareTransactionIds, readTransaction, type TransactionRecord } from './transactionRecords';

/** A page of transactions. Its link is there while older ones follow. */
export interface TransactionsReply {
  transactions: TransactionRecord[];
  links?: { next?: string | null };
}

interface TransactionsState {
  byId: Record<string, TransactionRecord>;
  isFetching: boolean;
  /** The last page of all accounts had a next one. */
  didFetch: boolean;
  /** The list of all accounts goes on below its cursor. */
  hasMore: boolean;
  /** The oldest transaction that came in a page of all accounts. */
  allAccountsCursor: string | null;
  /** For each account that was asked for alone, the link to its next page, or null after its last one. */
  accountsFetched: Record<string, string | null>;
  /** For each of these accounts, the transaction from which its history is known downwards without a gap. */
  historyTops: Record<string, string>;
  /** The ids of those that came alone, as after a change of a note. Nobody knows what stands between them and the others. */
  strays: Record<string, true>;
}

interface Page {
  /** Null when the page tells of several accounts. */
  accountId: string | null;
  next: string | null;
  purgePending: boolean;
  /** The transaction that the page follows. The newest page follows none. */
  after?: string;
}

interface Received {
  transactions: TransactionRecord[];
  /** Missing when a single transaction came, as after a change of its note. */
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

/** Given all accounts there are, what was booked on others goes. */
function keepTransactionsOfAccounts({ byId }: TransactionsState, accountIds: string[]): void {
  const known = new Set(accountIds);
  removeRecords(byId, ({ account_id }) => !known.has(account_id));
}

/**
 * More than a page may have been posted since the last newest page. What is known below then goes, for nothing would ever
 * fill the gap above it: the member comes to it again page by page.
 */
function removeBelowGap(state: TransactionsState, accountId: string, page: TransactionRecord[]): void {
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

/** A page that was asked for before the row above it went. */
function isPageBelowGap({ byId, historyTops }: TransactionsState, { accountId, after }: Page): boolean {
  return Boolean(accountId && after && historyTops[accountId] && !byId[after]);
}

/** A page tells where its transactions stand. */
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
  // A page that ends above the cursor is a newer one, which tells nothing about the end of the list.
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
          removeBelowGap(state, page.accountId, transactions);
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
    /** Without accounts the pending transactions of all of them go. */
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
        keepTransactionsOfAccounts(state, payload.accountIds);
      },
    },
  },
  extraReducers: (builder) => {
    builder.addCase(accountsActions.receive, (state, { payload }) => {
      if (payload.all) {
        keepTransactionsOfAccounts(state, getIds(payload.accounts));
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

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AccountRecord, accountsActions, createRecordReader, removeRecords, storeRecords } from '@/library';
import { readTransaction, type TransactionRecord } from './transactionRecords';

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
}

interface Page {
  /** Null when the page tells of several accounts. */
  accountId: string | null;
  next: string | null;
  purgePending: boolean;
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
};

const readPage = createRecordReader<TransactionsReply>({
  transactions: [readTransaction],
  'links?': createRecordReader<NonNullable<TransactionsReply['links']>>({ 'next?': 'text' }),
});

function receiveAction(
  reply: TransactionsReply | { transaction: TransactionRecord },
  accounts: AccountReference[] = [],
  purgePending = false,
): { payload: Received } {
  if ('transaction' in reply) {
    return { payload: { transactions: [readTransaction(reply.transaction)] } };
  }
  const { transactions, links } = readPage(reply);
  const accountId = accounts.length === 1 ? (accounts[0]?.id ?? null) : null;
  return { payload: { transactions, page: { accountId, next: links?.next ?? null, purgePending } } };
}

function purgePending({ byId }: TransactionsState, accountIds: string[] | null): void {
  removeRecords(byId, ({ account_id, settled_at }) => !settled_at && (accountIds?.includes(account_id) ?? true));
}

const getIds = (accounts: AccountReference[]) => accounts.map(({ id }) => id);

/** Given all accounts there are, what was booked on others goes. */
function purgeOthers({ byId }: TransactionsState, accountIds: string[]): void {
  const known = new Set(accountIds);
  removeRecords(byId, ({ account_id }) => !known.has(account_id));
}

function followPage(state: TransactionsState, { accountId, next }: Page, lastId: string | undefined): void {
  if (accountId) {
    state.accountsFetched[accountId] = next;
    return;
  }
  // A page that ends above the cursor is a newer one, which tells nothing about the end of the list.
  if (lastId && (state.allAccountsCursor === null || lastId < state.allAccountsCursor)) {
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
      reducer(state, { payload: { transactions, page } }: PayloadAction<Received>) {
        if (page?.purgePending) {
          purgePending(state, page.accountId ? [page.accountId] : null);
        }
        storeRecords(state.byId, transactions);
        state.isFetching = false;
        if (page) {
          followPage(state, page, transactions.at(-1)?.id);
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
        purgeOthers(state, payload.accountIds);
      },
    },
  },
  extraReducers: (builder) => {
    builder.addCase(accountsActions.receive, (state, { payload }) => {
      if (payload.all) {
        purgeOthers(state, getIds(payload.accounts));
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

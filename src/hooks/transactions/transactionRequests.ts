import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { MAX_ACTIVITY_LENGTH, MAX_PENDING_TRANSACTIONS, TRANSACTIONS_PER_PAGE } from '@/constants';
import {
  type Action,
  matchesSentValues,
  type RunProps,
  useObjectMemo,
  useReferenceTo,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { selectHiddenAccountIds } from '@/store/selectors/accounts';
import {
  selectRecentActivity,
  selectTransactionsById,
  selectTransactionsForAccount,
} from '@/store/selectors/transactions';
import { actions as pendingActions } from '@/store/slices/pendingTransactions';
import { compareTransactionIds, type TransactionRecord } from '@/store/slices/transactionRecords';
import { readPage, type TransactionsReply, actions as transactionActions } from '@/store/slices/transactions';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { API, type CheckImages, readCheckImages, type TransactionChange, type TransactionQuery } from './api';
import { Transaction } from './Transaction';

interface AccountsOption {
  /** All accounts if undefined. `send` is stable as long as this list is. */
  accountIds?: readonly string[];
}

type Paging = Pick<TransactionQuery, 'page' | 'perPage' | 'after'>;

/** Fetches transactions without storing them. */
export function useFetchTransactions() {
  const {
    send: sendRequest,
    data,
    loading,
    status,
  } = useStoredRequest<[query: TransactionQuery], TransactionsReply>({
    action: API.fetchTransactions,
  });
  const send = useCallback(
    ({ overrideRunProps, ...query }: TransactionQuery & { overrideRunProps?: RunProps<TransactionsReply> }) => {
      sendRequest(query, overrideRunProps);
    },
    [sendRequest],
  );
  return useObjectMemo({ send, data, loading, status });
}

/** Fetches and stores pages of posted transactions. */
export function useFetchSettledTransactions({ accountIds }: AccountsOption = {}) {
  const {
    send: sendRequest,
    loading,
    status,
  } = useStoredRequest({
    action: API.fetchTransactions,
    store: (reply: TransactionsReply, [query]) =>
      transactionActions.receive(
        reply,
        query.accountIds?.map((id) => ({ id })),
        false,
        query.after,
      ),
  });
  const send = useCallback(
    ({ page, perPage = TRANSACTIONS_PER_PAGE, after }: Paging = {}) => {
      sendRequest({ settled: true, accountIds, page, perPage, after });
    },
    [sendRequest, accountIds],
  );
  return useObjectMemo({ send, loading, status });
}

/** Fetches and stores the newest posted transactions of all accounts. */
export function useFetchRecentTransactions() {
  const { send: sendPage, loading, status } = useFetchSettledTransactions();
  const { getState } = useStore<RootState>();
  const send = useCallback(() => {
    const state = getState();
    // The newest transactions may belong to hidden accounts. Then a larger page is needed to fill the list.
    const isShort =
      selectHiddenAccountIds(state).length > 0 && selectRecentActivity(state).length < MAX_ACTIVITY_LENGTH;
    sendPage({ page: 1, perPage: isShort ? TRANSACTIONS_PER_PAGE : MAX_ACTIVITY_LENGTH });
  }, [sendPage, getState]);
  return useObjectMemo({ send, loading, status });
}

/** Fetches the pending transactions, which replace the stored ones. */
export function useFetchPendingTransactions({ accountIds }: AccountsOption = {}) {
  const {
    send: sendRequest,
    loading,
    status,
  } = useStoredRequest({
    action: API.fetchTransactions,
    store: ({ transactions }: TransactionsReply, [query]) =>
      pendingActions.upsert({ transactions, accountIds: query.accountIds && [...query.accountIds] }),
  });
  const send = useCallback(() => {
    sendRequest({ settled: false, accountIds, perPage: MAX_PENDING_TRANSACTIONS });
  }, [sendRequest, accountIds]);
  return useObjectMemo({ send, loading, status });
}

/** Searches posted transactions and passes each page of results to `onFound`. The results aren't stored. */
export function useSearchSettledTransactions(
  accountId: string | undefined,
  onFound: (transactions: TransactionRecord[]) => void,
) {
  const { send: sendRequest, loading, status } = useFetchTransactions();
  const report = useReferenceTo(onFound);
  const send = useCallback(
    ({ searchQuery, after }: Pick<TransactionQuery, 'searchQuery' | 'after'> = {}) => {
      const accountIds = accountId ? [accountId] : [];
      const onData = (reply: TransactionsReply) => report.current(readPage(reply).transactions);
      const query = { settled: true, accountIds, searchQuery, perPage: TRANSACTIONS_PER_PAGE, after };
      sendRequest({ ...query, overrideRunProps: { onData } });
    },
    [sendRequest, accountId, report],
  );
  return useObjectMemo({ send, loading, status });
}

/** Fetches the images of a check into local state. Errors are reported, but not shown to the member. */
export function useFetchCheckImages() {
  const [images, setImages] = useState<CheckImages>({});
  const { send, loading, status } = useStoredRequest({
    action: API.fetchCheckImages,
    onData: (reply) => setImages(readCheckImages(reply)),
    onError: (error) => sendFetchError('checkImages', error),
  });
  return useObjectMemo({ send, images, loading: loading || status === 'idle' });
}

/** Creates a request for the history page with the transaction. There is no endpoint for a single transaction. */
function createFetchPageContaining(transactionId: string, state: RootState): Action {
  const accountId = selectTransactionsById(state)[transactionId]?.account_id;
  const newer = selectTransactionsForAccount(state, accountId).filter(
    ({ id, settled_at }) => settled_at && compareTransactionIds(id, transactionId) > 0,
  );
  const accountIds = accountId ? [accountId] : [];
  return API.fetchTransactions({ accountIds, settled: true, perPage: TRANSACTIONS_PER_PAGE, after: newer.at(-1)?.id });
}

function findInPage(page: TransactionsReply, transactionId: string): TransactionRecord | undefined {
  return readPage(page).transactions.find(({ id }) => id === transactionId);
}

/**
 * Running requests for the URL in `listedAt` are repeated after the update, because they may return the old note or
 * tags.
 */
function createUpdate(transactionId: string, change: TransactionChange, state: RootState): Action {
  return { ...API.updateOne(transactionId, change), listedAt: createFetchPageContaining(transactionId, state).url };
}

/** Saves the note or the tags of a transaction. */
export function useUpdateTransactionRequest() {
  const { getState } = useStore<RootState>();
  return useStoredRequest({
    action: (id: string, change: TransactionChange) => createUpdate(id, change, getState()),
    store({ transaction }: { transaction: TransactionRecord }, [id, change]) {
      const { note, tags } = selectTransactionsById(getState())[id] ?? transaction;
      // The response to a changed note may contain outdated tags, and the other way round. The stored value of the
      // unchanged field is therefore kept.
      return transactionActions.receive({
        transaction: { ...transaction, ...('note' in change ? { tags } : { note }) },
      });
    },
    whenInDoubt: {
      action: ([id]) => createFetchPageContaining(id, getState()),
      store(page: TransactionsReply, [id]) {
        const transaction = findInPage(page, id);
        if (!transaction) {
          throw new Error('The transaction is on another page.');
        }
        return transactionActions.receive({ transaction });
      },
      findReply: ({ transactions: [transaction] }, _sent, payload) =>
        transaction && matchesSentValues(transaction, Object(payload)) && { transaction },
    },
    whileBusy: 'keepNewest',
  });
}

/**
 * Returns the `readFirst` option for saving tags. It fetches the current tags first, to preserve changes by colleagues.
 * `before` contains all tag lists that earlier saves of the member may have stored.
 */
export function useMergeStoredTags(transactionId: string) {
  const { getState } = useStore<RootState>();
  return (before: readonly (readonly string[])[], after: readonly string[]): RunProps['readFirst'] => ({
    action: createFetchPageContaining(transactionId, getState()),
    rebase(page: TransactionsReply) {
      const tags = findInPage(page, transactionId)?.tags ?? after;
      const kept = tags.filter((tag) => after.includes(tag) || !before.some((list) => list.includes(tag)));
      const added = after.filter((tag) => !before.every((list) => list.includes(tag)) && !kept.includes(tag));
      return createUpdate(transactionId, { tags: [...kept, ...added] }, getState());
    },
    getStored() {
      const transaction = selectTransactionsById(getState())[transactionId];
      return transaction && { transactions: [transaction] };
    },
  });
}

export function useTransaction(transactionId: string): Transaction | null {
  const record = useSelector((state: RootState) => selectTransactionsById(state)[transactionId]);
  return record ? Transaction.deserialize(record) : null;
}

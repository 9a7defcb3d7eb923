import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { MAX_ACTIVITY_LENGTH, MAX_PENDING_TRANSACTIONS, TRANSACTIONS_PER_PAGE } from '@/constants';
import { type RunProps, useObjectMemo, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectHiddenAccountIds } from '@/store/selectors/accounts';
import { selectRecentActivity, selectTransactionsById } from '@/store/selectors/transactions';
import { actions as pendingActions } from '@/store/slices/pendingTransactions';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { type TransactionsReply, actions as transactionActions } from '@/store/slices/transactions';
import { API, type TransactionQuery } from './api';
import { Transaction } from './Transaction';

interface AccountsOption {
  /** All accounts without it. `send` keeps its identity while the list does. */
  accountIds?: readonly string[];
}

type Paging = Pick<TransactionQuery, 'page' | 'perPage' | 'after'>;

/** Whoever asks takes the transactions from the reply. */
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

/** Stores pages of posted transactions. */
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

/** Stores the newest posted transactions of all accounts. */
export function useFetchRecentTransactions() {
  const { send: sendPage, loading, status } = useFetchSettledTransactions();
  const { getState } = useStore<RootState>();
  const send = useCallback(() => {
    const state = getState();
    // The newest may all be of accounts that the member has hidden. Then more are needed for a few to show.
    const isShort =
      selectHiddenAccountIds(state).length > 0 && selectRecentActivity(state).length < MAX_ACTIVITY_LENGTH;
    sendPage({ page: 1, perPage: isShort ? TRANSACTIONS_PER_PAGE : MAX_ACTIVITY_LENGTH });
  }, [sendPage, getState]);
  return useObjectMemo({ send, loading, status });
}

/** Stores all that is pending now in place of what was. */
export function useFetchPendingTransactions({ accountIds }: AccountsOption = {}) {
  const { send: sendRequest, loading } = useStoredRequest({
    action: API.fetchTransactions,
    store: ({ transactions }: TransactionsReply, [query]) =>
      pendingActions.upsert({ transactions, accountIds: query.accountIds && [...query.accountIds] }),
  });
  const send = useCallback(() => {
    sendRequest({ settled: false, accountIds, perPage: MAX_PENDING_TRANSACTIONS });
  }, [sendRequest, accountIds]);
  return useObjectMemo({ send, loading });
}

/** What is found stays with the hook. */
export function useSearchSettledTransactions(accountId?: string) {
  const { send: sendRequest, data, loading } = useFetchTransactions();
  const send = useCallback(
    ({ searchQuery, after }: Pick<TransactionQuery, 'searchQuery' | 'after'> = {}) => {
      const accountIds = accountId ? [accountId] : [];
      sendRequest({ settled: true, accountIds, searchQuery, perPage: TRANSACTIONS_PER_PAGE, after });
    },
    [sendRequest, accountId],
  );
  return useObjectMemo({ send, loading, data });
}

/** Saves a note or the tags. A caller's own `onData` takes the place of storing the reply. */
export function useUpdateTransactionRequest() {
  return useStoredRequest({
    action: API.updateOne,
    store: (reply: { transaction: TransactionRecord }) => transactionActions.receive(reply),
    isReplaceable: true,
  });
}

export function useTransaction(transactionId: string): Transaction | null {
  const record = useSelector((state: RootState) => selectTransactionsById(state)[transactionId]);
  return record ? Transaction.deserialize(record) : null;
}

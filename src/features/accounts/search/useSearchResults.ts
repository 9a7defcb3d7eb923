import { useEffect, useState } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import { useSearchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectTransactionsById } from '@/store/selectors/transactions';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createResultSections } from './createResultSections';

/** A record from the search response. `known` is the record that the store had for the same transaction then. */
interface SearchMatch {
  record: TransactionRecord;
  known?: TransactionRecord;
}

/** Returns the paginated results of one search. A new search must remount the component, or the results would mix. */
export function useSearchResults(searchQuery: string, accountId?: string) {
  const { t } = useL10n();
  const { getState } = useStore<RootState>();
  const [found, setFound] = useState<readonly SearchMatch[]>([]);
  const { send, loading, status } = useSearchSettledTransactions(accountId, (transactions) => {
    const byId = selectTransactionsById(getState());
    setFound((current) => {
      const ids = new Set(current.map(({ record }) => record.id));
      const added = transactions.filter(({ id }) => !ids.has(id));
      return [...current, ...added.map((record) => ({ record, known: byId[record.id] }))];
    });
  });
  useEffect(() => send({ searchQuery }), [send, searchQuery]);

  const transactions = useSelector((state: RootState) => {
    const byId = selectTransactionsById(state);
    // If the stored record has changed since the search (for example its note), it replaces the search result.
    return found.map(({ record, known }) => (byId[record.id] === known ? record : (byId[record.id] ?? record)));
  }, shallowEqual);

  const after = found.at(-1)?.record.id;
  return {
    sections: createResultSections(transactions, accountId !== undefined, t),
    loading,
    hasFailed: status === 'error',
    /** True after a successful response. Before that, an empty list doesn't mean "no results". */
    isAnswered: status === 'success',
    /** Fetches the next page, or the first if there are no results yet. */
    fetchMoreTransactions: () => send({ searchQuery, after }),
  };
}

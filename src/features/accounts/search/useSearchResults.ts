import { useEffect, useState } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import { useSearchSettledTransactions } from '@/hooks/transactions/transactionRequests';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectTransactionsById } from '@/store/selectors/transactions';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createResultSections } from './createResultSections';

/** A record as the search brought it, and as the store had it at that moment. */
interface SearchMatches {
  record: TransactionRecord;
  known?: TransactionRecord;
}

/** What one search finds, page by page. Another search is another use of this, so that neither gets the other's pages. */
export function useSearchResults(searchQuery: string, accountId?: string) {
  const { t } = useL10n();
  const { getState } = useStore<RootState>();
  const [found, setFound] = useState<readonly SearchMatches[]>([]);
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
    // What has changed there since, such as a note, is newer than what was found.
    return found.map(({ record, known }) => (byId[record.id] === known ? record : (byId[record.id] ?? record)));
  }, shallowEqual);

  const after = found.at(-1)?.record.id;
  return {
    sections: createResultSections(transactions, accountId !== undefined, t),
    loading,
    hasFailed: status === 'error',
    /** Whether the bank has answered, so that it can say that there is nothing. */
    isAnswered: status === 'success',
    /** Begins anew while nothing was found. */
    fetchMoreTransactions: () => send({ searchQuery, after }),
  };
}

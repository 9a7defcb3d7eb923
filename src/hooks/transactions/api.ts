import { MAX_PENDING_TRANSACTIONS, TRANSACTIONS_PER_PAGE } from '@/constants';
import { type Action, createRecordReader, paramsToQuery } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

export interface TransactionQuery {
  /** All accounts when it is empty. */
  accountIds?: readonly string[];
  /** Posted ones, pending ones, or both when it is absent. */
  settled?: boolean;
  searchQuery?: string;
  filter?: string;
  page?: number;
  perPage?: number;
  /** The id of a transaction; the page begins with the next older one. */
  after?: string;
}

/** What a member may write on a transaction: one of the two at a time, whole. */
export type TransactionChange = Pick<TransactionRecord, 'note'> | Pick<TransactionRecord, 'tags'>;

/** Both sides of a check, each as Base64. */
export interface CheckImages {
  front?: string | null;
  back?: string | null;
}

const readReply = createRecordReader<{ check_images?: CheckImages }>({
  'check_images?': createRecordReader<CheckImages>({ 'front?': 'text', 'back?': 'text' }),
});

export function readCheckImages(reply: unknown): CheckImages {
  return readReply(reply).check_images ?? {};
}

/** The bank may have to ask its core system first. */
const LIST_TIMEOUT_MS = 90_000;

function getStatusSearchTerm(settled?: boolean): string {
  if (settled === undefined) {
    return '';
  }
  return settled ? 'is:settled' : 'is:unsettled';
}

export function buildUrl({ accountIds = [], settled, searchQuery = '', ...paging }: TransactionQuery): string {
  const { filter, page, perPage, after } = paging;
  const prefix = accountIds.length > 0 ? `accounts/${accountIds.map(encodeURIComponent).join(',')}/` : '';
  const query = paramsToQuery({
    q: `${searchQuery} ${getStatusSearchTerm(settled)}`,
    ...(page && { page }),
    ...(perPage && { per_page: perPage }),
    ...(filter && { filter }),
    ...(after && { after }),
  });
  return `${prefix}transactions/?${query}`;
}

/** The newest posted transactions, and all that are pending. */
export function getHistoryQueries(
  accountIds?: readonly string[],
): [settled: TransactionQuery, pending: TransactionQuery] {
  return [
    { settled: true, accountIds, perPage: TRANSACTIONS_PER_PAGE },
    { settled: false, accountIds, perPage: MAX_PENDING_TRANSACTIONS },
  ];
}

export const API = {
  fetchTransactions: (query: TransactionQuery): Action => ({
    url: buildUrl(query),
    options: { method: 'GET', timeoutMilliseconds: LIST_TIMEOUT_MS },
  }),
  fetchHolds: (accountId: string): Action => ({ url: `accounts/${accountId}/holds`, options: { method: 'GET' } }),
  fetchCheckImages: (transactionId: string): Action => ({
    url: `transactions/${transactionId}/images/`,
    options: { method: 'GET' },
  }),
  updateOne: (transactionId: string, payload: TransactionChange): Action => ({
    url: `transactions/${transactionId}`,
    options: { method: 'PUT', payload },
  }),
};

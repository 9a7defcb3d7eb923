import { MAX_PENDING_TRANSACTIONS, TRANSACTIONS_PER_PAGE } from '@/constants';
import { type Action, createRecordReader, paramsToQuery } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

export interface TransactionQuery {
  /** All accounts if empty or undefined. */
  accountIds?: readonly string[];
  /** True for posted transactions, false for pending ones, and undefined for both. */
  settled?: boolean;
  searchQuery?: string;
  filter?: string;
  page?: number;
  perPage?: number;
  /** Id of a transaction. The page starts with the next older one. */
  after?: string;
}

/** A change of either the note or the whole list of tags. */
export type TransactionChange = Pick<TransactionRecord, 'note'> | Pick<TransactionRecord, 'tags'>;

/** Base64-encoded images of both sides of a check. */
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

/** Long timeout, because the bank may have to query its core banking system. */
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

/** Returns the queries for the newest posted transactions and for all pending ones. */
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

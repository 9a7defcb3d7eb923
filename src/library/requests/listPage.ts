import { createRecordReader } from './createRecordReader';

/** Metadata of a paginated list. */
export interface ListPage {
  /** Number of records on all pages. */
  total?: number;
}

export const readListPage = createRecordReader<ListPage>({ 'total?': 'number' });

/** True if the records are the whole list. Otherwise, a missing record may be on another page. */
export function isCompleteList(records: readonly unknown[], page?: ListPage): boolean {
  return (page?.total ?? 0) <= records.length;
}

/** Returns the record with the given id. Throws if it may be on another page. */
export function findInList<Entry extends { id: string }>(
  records: readonly Entry[],
  wantedId: string,
  page?: ListPage,
): Entry | undefined {
  const found = records.find(({ id }) => id === wantedId);
  if (!found && !isCompleteList(records, page)) {
    throw new Error('The record may be on another page.');
  }
  return found;
}

import { createRecordReader } from './createRecordReader';

/** What the server says of a list, of which it may have sent one page. */
export interface ListPage {
  /** How many records the whole list has. */
  total?: number;
}

export const readListPage = createRecordReader<ListPage>({ 'total?': 'number' });

/** Whether a list has come as a whole. Only then is gone what it lacks. */
export function isCompleteList(records: readonly unknown[], page?: ListPage): boolean {
  return (page?.total ?? 0) <= records.length;
}

/** Finds a record in a list. Throws when it may be on another page. */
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

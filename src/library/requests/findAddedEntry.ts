import { isCompleteList, type ListPage } from './listPage';

/**
 * Returns the record that a write has added to a list, or undefined if there is no new record. Throws if the new
 * records don't match what was sent, or if the record may be on another page.
 */
export function findAddedEntry<Entry>(
  list: readonly Entry[],
  isKnown: (entry: Entry) => boolean,
  isLikeSent: (entry: Entry) => boolean,
  page?: ListPage,
): Entry | undefined {
  const added = list.filter((entry) => !isKnown(entry));
  const found = added.find(isLikeSent);
  if (!found && (added.length > 0 || !isCompleteList(list, page))) {
    throw new Error('The new records differ from the sent one, which may be on another page.');
  }
  return found;
}

import { isCompleteList, type ListPage } from './listPage';

/**
 * Finds in a list what a write has added to it. Throws when something was added that isn't like what was sent: the server may
 * have written it in its own way, or somebody else may have added theirs, and nobody can say which. Nor can anybody when it may
 * be on another page.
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
    throw new Error('Something else was added, or it is on another page.');
  }
  return found;
}

import isEqual from 'fast-deep-equal';
import { useState } from 'react';

/**
 * Returns the latest ids in the order in which they are already shown, followed by the new ids. Sorting an open list
 * again could move another account under the member's finger.
 */
export function preserveOrder(shownIds: readonly string[], latestIds: readonly string[]): string[] {
  const kept = shownIds.filter((id) => latestIds.includes(id));
  const added = latestIds.filter((id) => !shownIds.includes(id));
  return [...kept, ...added];
}

/** Returns the items in the order of the first render, followed by items that were added later. */
export function useStableOrder<Item extends { id: string }>(items: readonly Item[]): Item[] {
  const latestIds = items.map(({ id }) => id);
  const [shownIds, setShownIds] = useState(latestIds);
  const ids = preserveOrder(shownIds, latestIds);
  if (!isEqual(ids, shownIds)) {
    setShownIds(ids);
  }
  return [...items].sort((one, other) => ids.indexOf(one.id) - ids.indexOf(other.id));
}

import isEqual from 'fast-deep-equal';
import { useState } from 'react';

/**
 * Returns the latest ids in the order in which they are shown, new ones last. A list that was sorted again while it is open
 * would move another account under the member's finger.
 */
export function preserveOrder(shownIds: readonly string[], latestIds: readonly string[]): string[] {
  const kept = shownIds.filter((id) => latestIds.includes(id));
  const added = latestIds.filter((id) => !shownIds.includes(id));
  return [...kept, ...added];
}

/** Returns the items in the order of the first render, new ones last. */
export function useStableOrder<Item extends { id: string }>(items: readonly Item[]): Item[] {
  const latestIds = items.map(({ id }) => id);
  const [shownIds, setShownIds] = useState(latestIds);
  const ids = preserveOrder(shownIds, latestIds);
  if (!isEqual(ids, shownIds)) {
    setShownIds(ids);
  }
  return [...items].sort((one, other) => ids.indexOf(one.id) - ids.indexOf(other.id));
}

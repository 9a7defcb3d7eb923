import { createDeepEqualSelector } from '@/library';
import type { RootState } from '../reducers';

type Key<Item> = (item: Item) => string | undefined;

/** Returns a copy sorted by a string, such as an ISO date or a name. */
export function sortBy<Item>(items: readonly Item[], getKey: Key<Item>, order: 'ascending' | 'descending'): Item[] {
  const direction = order === 'ascending' ? 1 : -1;
  return [...items].sort((one, other) => {
    const [first = '', second = ''] = [getKey(one), getKey(other)];
    return first === second ? 0 : first > second ? direction : -direction;
  });
}

interface ListState<Item> {
  byId: Record<string, Item>;
  /** Number of records on the server, or null before the first response. */
  total: number | null;
}

export function createListSelectors<Item>(select: (state: RootState) => ListState<Item>, getDate: Key<Item>) {
  return {
    newestFirst: createDeepEqualSelector([(state: RootState) => select(state).byId], (byId) =>
      sortBy(Object.values(byId), getDate, 'descending'),
    ),
    hasLoaded: (state: RootState) => select(state).total !== null,
    hasMore(state: RootState): boolean {
      const { byId, total } = select(state);
      return Object.keys(byId).length < (total ?? 0);
    },
  };
}

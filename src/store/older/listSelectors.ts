import { createDeepEqualSelector } from '@/library';
import type { RootState } from '../reducers';

type Key<Item> = (item: Item) => string | undefined;

/** Orders by a text: dates as the server writes them, or names. */
export function sortBy<Item>(items: readonly Item[], getKey: Key<Item>, order: 'ascending' | 'descending'): Item[] {
  const direction = order === 'ascending' ? 1 : -1;
  return [...items].sort((one, other) => {
    const [first = '', second = ''] = [getKey(one), getKey(other)];
    return first === second ? 0 : first > second ? direction : -direction;
  });
}

interface ListState<Item> {
  byId: Record<string, Item>;
  /** How many the server has, or null before the first reply. */
  total: number | null;
}

/** What a screen asks about a list that comes in pages. */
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

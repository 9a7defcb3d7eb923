import { useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useSelectionDrawer } from '@/ui/drawers';
import { type SortId, sortOptions } from './listOptions';

export function useSelectSortOrderDrawer() {
  const [sortOrder, setSortOrder] = useState<SortId>('NAME_ASC');
  const drawer = useSelectionDrawer({
    title: 'Sort',
    options: sortOptions,
    choice: sortOrder,
    onSelect: (choice) => {
      setSortOrder(sortOptions.find(({ id }) => id === choice)?.id ?? sortOrder);
      logFirebaseEvent('set_sort_order');
    },
  });
  return { drawer, sortOrder };
}

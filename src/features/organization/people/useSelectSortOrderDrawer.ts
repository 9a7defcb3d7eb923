/*
 * Holds the sort order of the user list and the drawer that changes it. The order is component
 * state, so it is `NAME_ASC` again after a remount.
 */
import { useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useSelectionDrawer } from '@/ui/drawers';
import { kebabify } from '@/ui/text/kebabify';
import { type SortId, sortOptions } from './listOptions';

export function useSelectSortOrderDrawer() {
  const { t } = useL10n();
  const [sortOrder, setSortOrder] = useState<SortId>('NAME_ASC');
  const drawer = useSelectionDrawer({
    title: t('access-manager-button-sort', 'Sort'),
    options: sortOptions.map(({ id, value }) => ({ id, value: t(`access-manager-option-${kebabify(id)}`, value) })),
    choice: sortOrder,
    onSelect: (choice) => {
      // Looking up the choice turns it into a `SortId`; an unknown id keeps the current order.
      setSortOrder(sortOptions.find(({ id }) => id === choice)?.id ?? sortOrder);
      logFirebaseEvent('set_sort_order');
    },
  });
  return { drawer, sortOrder };
}

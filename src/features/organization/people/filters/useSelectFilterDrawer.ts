/*
 * Owns the selected filters and the drawer that edits them. The pages report each change through
 * "choose"; the hook stores it, logs it and sends it back to the pages as "updateFilters". The
 * caller gets the drawer, the filters and the two values that the filter button displays.
 */
import { useEffect, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { type Filters, roleOptions, statusOptions } from '../listOptions';
import { type FilterChoices, SelectFilterType, SelectRoleFilter, SelectStatusFilter } from './filterPages';

/**
 * Roles and statuses share one flat object, so an id must not occur in both lists. At first, all
 * six are selected.
 */
const ALL_FILTERS: Filters = Object.fromEntries([...roleOptions, ...statusOptions].map(({ id }) => [id, true]));

export function useSelectFilterDrawer() {
  const { t } = useL10n();
  const [filters, setFilters] = useState(ALL_FILTERS);
  // Built from the current filters on each render rather than from ALL_FILTERS, so that the first
  // page receives the present selection. The other two pages get their choices through navigation.
  const initialParams: FilterChoices = { choices: filters };
  const screens: DrawerScreenDescriptor<FilterChoices>[] = [
    {
      routeName: 'SelectFilterType',
      component: SelectFilterType,
      title: t('access-manager-title-filters', 'Filters'),
      initialParams,
    },
    {
      routeName: 'SelectRoleFilter',
      component: SelectRoleFilter,
      title: t('access-manager-option-role', 'Role'),
      canGoBack: true,
    },
    {
      routeName: 'SelectStatusFilter',
      component: SelectStatusFilter,
      title: t('access-manager-option-status', 'Status'),
      canGoBack: true,
    },
  ];
  const drawer = useDrawer(screens);
  useEffect(() => {
    drawer.on('choose', ({ choices }: FilterChoices) => {
      setFilters(choices);
      logFirebaseEvent('set_filter');
      drawer.emit('updateFilters', choices);
    });
  }, [drawer]);

  // With "Admin" and "Active" deselected, four of six values are true: filterCount is 4, and since
  // 4 < 6, filtersBeenSet is true.
  const filterCount = Object.values(filters).filter(Boolean).length;
  return { drawer, filters, filterCount, filtersBeenSet: filterCount < Object.keys(ALL_FILTERS).length };
}

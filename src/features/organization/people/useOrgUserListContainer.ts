/*
 * Gathers what the list of an organisation's users shows. The users come from the store, sorted
 * and filtered by the choices made in two drawers, while `outcome` and `reload` belong to the
 * request that loads them. The organisation itself is fetched separately, so its failure appears
 * as a toast and not in `outcome`.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrganization } from '@/hooks/organization/organizationRequests';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { useSelectFilterDrawer } from './filters/useSelectFilterDrawer';
import { selectOrgUsersWithFilterAndSort } from './listOptions';
import { useLoadOrgUsers } from './useLoadOrgUsers';
import { useSelectSortOrderDrawer } from './useSelectSortOrderDrawer';

export function useOrgUserListContainer() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const { send: fetchOrganization } = useFetchOrganization();
  const { outcome, reload } = useLoadOrgUsers();
  const { drawer: sortDrawer, sortOrder } = useSelectSortOrderDrawer();
  const { drawer: filterDrawer, filters, filterCount, filtersBeenSet } = useSelectFilterDrawer();

  // Runs again when another organisation is selected. `t` is a dependency because the error text
  // is translated before sending, so a new `t` repeats the request too.
  useEffect(() => {
    if (orgId) {
      const error = t('access-manager-toast-error-organization', 'Unable to load organization');
      fetchOrganization(orgId, { messaging: { toast: { error } } });
    }
  }, [t, orgId, fetchOrganization]);

  return {
    outcome,
    orgUsers: useSelector((state: RootState) => selectOrgUsersWithFilterAndSort(state, sortOrder, filters)),
    reload,
    filterCount,
    filtersBeenSet,
    openSortDrawer: sortDrawer.open,
    openFilterDrawer: filterDrawer.open,
  };
}

import { useCallback, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrganization, useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { useSelectFilterDrawer } from './filters/useSelectFilterDrawer';
import { selectOrgUsersWithFilterAndSort } from './listOptions';
import { useSelectSortOrderDrawer } from './useSelectSortOrderDrawer';

export function useOrgUserListContainer() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const { send: fetchOrganization } = useFetchOrganization();
  const users = useFetchOrgUsers();
  const { send: fetchUsers } = users;
  const { drawer: sortDrawer, sortOrder } = useSelectSortOrderDrawer();
  const { drawer: filterDrawer, filters, filterCount, filtersBeenSet } = useSelectFilterDrawer();

  const load = useCallback(() => {
    if (orgId) {
      const error = t('access-manager-toast-error-users', 'Unable to load organization users.');
      fetchUsers(orgId, { messaging: { toast: { error } } });
    }
  }, [t, orgId, fetchUsers]);
  const { outcome, reload } = useFetchUnlessKnown(!orgId, { ...users, send: load });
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

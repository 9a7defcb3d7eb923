import { useCallback, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrganization, useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { useSelectFilterDrawer } from './filters/useSelectFilterDrawer';
import { selectOrgUsersWithFilterAndSort } from './listOptions';
import { useSelectSortOrderDrawer } from './useSelectSortOrderDrawer';

const USERS_ERROR = { toast: { error: 'Unable to load organization users.' } };
const ORGANIZATION_ERROR = { toast: { error: 'Unable to load organization' } };

export function useOrgUserListContainer() {
  const orgId = useSelector(selectCurrentOrg);
  const { send: fetchOrganization } = useFetchOrganization();
  const users = useFetchOrgUsers();
  const { send: fetchUsers } = users;
  const { drawer: sortDrawer, sortOrder } = useSelectSortOrderDrawer();
  const { drawer: filterDrawer, filters, filterCount, filtersBeenSet } = useSelectFilterDrawer();

  const load = useCallback(() => {
    if (orgId) {
      fetchUsers(orgId, { messaging: USERS_ERROR });
    }
  }, [orgId, fetchUsers]);
  const { outcome, reload } = useFetchUnlessKnown(!orgId, { ...users, send: load });
  useEffect(() => {
    if (orgId) {
      fetchOrganization(orgId, { messaging: ORGANIZATION_ERROR });
    }
  }, [orgId, fetchOrganization]);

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

/*
 * Requests the users of the current organisation; `useFetchIfMissing` is told to skip this if they
 * are known or no organisation is selected.
 */
import { useSelector } from 'react-redux';
import { useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { selectCurrentOrg } from '@/store/slices/organization';

export function useLoadOrgUsers(isKnown = false) {
  const orgId = useSelector(selectCurrentOrg);
  return useFetchIfMissing(isKnown || !orgId, useFetchOrgUsers(), orgId ?? '');
}

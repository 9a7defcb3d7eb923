import { useSelector } from 'react-redux';
import { useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { selectCurrentOrg } from '@/store/slices/organization';

/** Loads the people of the member's business, unless they needn't be asked for. */
export function useLoadOrgUsers(isKnown = false) {
  const orgId = useSelector(selectCurrentOrg);
  return useFetchIfMissing(isKnown || !orgId, useFetchOrgUsers(), orgId ?? '');
}

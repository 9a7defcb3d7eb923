import { useSelector } from 'react-redux';
import { useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { selectCurrentOrg } from '@/store/slices/organization';

/** Loads the people of the member's business, unless they needn't be asked for. */
export function useTeam(isKnown = false) {
  const orgId = useSelector(selectCurrentOrg);
  return useFetchUnlessKnown(isKnown || !orgId, useFetchOrgUsers(), orgId ?? '');
}

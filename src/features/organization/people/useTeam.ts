import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { selectCurrentOrg } from '@/store/slices/organization';

/** Loads the people of the member's business, unless they needn't be asked for. */
export function useTeam(isKnown = false) {
  const orgId = useSelector(selectCurrentOrg);
  const request = useFetchOrgUsers();
  const { send } = request;
  const load = useCallback(() => {
    if (orgId) {
      send(orgId);
    }
  }, [orgId, send]);
  return useFetchUnlessKnown(isKnown || !orgId, { ...request, send: load });
}

import { useSelector } from 'react-redux';
import { useFetchOrganization } from '@/hooks/organization/organizationRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { formatAddress } from '@/library';
import { selectCurrentOrg, selectOrgAddress } from '@/store/slices/organization';
import { selectPrimaryAddress } from '@/store/slices/session';

/** Returns the address for mailed checks: the member's own or, if they have none, that of their business. */
export function useCashiersCheckAddress() {
  const own = formatAddress(useSelector(selectPrimaryAddress));
  const ofBusiness = formatAddress(useSelector(selectOrgAddress));
  const orgId = useSelector(selectCurrentOrg);
  const known = useFetchIfMissing(own !== '' || !orgId, useFetchOrganization(), orgId ?? '');
  return { address: own || ofBusiness, known };
}

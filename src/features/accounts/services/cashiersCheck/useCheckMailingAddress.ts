import { useSelector } from 'react-redux';
import { useFetchOrganization } from '@/hooks/organization/organizationRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { formatAddress } from '@/library';
import { selectCurrentOrg, selectOrgAddress } from '@/store/slices/organization';
import { selectPrimaryAddress } from '@/store/slices/session';

/** Where the bank mails a check: to the member or, when it knows no address of theirs, to the business that they act for. */
export function useCheckMailingAddress() {
  const own = formatAddress(useSelector(selectPrimaryAddress));
  const ofBusiness = formatAddress(useSelector(selectOrgAddress));
  const orgId = useSelector(selectCurrentOrg);
  const known = useFetchIfMissing(own !== '' || !orgId, useFetchOrganization(), orgId ?? '');
  return { address: own || ofBusiness, known };
}

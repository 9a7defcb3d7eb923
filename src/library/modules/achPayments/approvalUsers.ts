import { useEffect, useState } from 'react';
import { useFetchOrganizationUsers } from '../../entities/organizations';
import { useIsACHDualApprovalRequired, useIsDualApprovalRequired, useUser } from '../../entities/user/hooks';
import { Organization } from '../../models/Organization';
import { OrganizationUser } from '../../models/OrganizationUser';

type PaymentKind = 'ach' | 'wire';

/** Checks on mount whether several users can approve payments, if the member's payments need approval. */
export function useOrganizationHasMultipleApprovalUsers(kind: PaymentKind) {
  const user = useUser();
  const isRequired = { ach: useIsACHDualApprovalRequired(), wire: useIsDualApprovalRequired() };
  const requiresDualApproval = isRequired[kind];
  const isOrgUserWithEditPerms = OrganizationUser.isOmniUser(user?.org_role ?? undefined);
  const { send } = useFetchOrganizationUsers(user?.org_uuid ?? '');
  const [loading, setLoading] = useState(requiresDualApproval && isOrgUserWithEditPerms);
  const [organizationHasMultipleApprovalUsers, setHasMultiple] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the users are loaded only once, on mount
  useEffect(() => {
    if (loading) {
      send({
        onData: ({ organization_users }) =>
          setHasMultiple(Organization.getOrganizationHasMultipleApprovalUsers(organization_users)),
        onFinally: () => setLoading(false),
      });
    }
  }, []);
  return { loading, requiresDualApproval, organizationHasMultipleApprovalUsers, isOrgUserWithEditPerms };
}

/** `showAlert` is true if no other user can approve the member's payments. */
export function useShowUserNeedsApprovalAlert(kind: PaymentKind): { showAlert: boolean } {
  const { loading, requiresDualApproval, organizationHasMultipleApprovalUsers, isOrgUserWithEditPerms } =
    useOrganizationHasMultipleApprovalUsers(kind);
  const isAlone = !loading && !organizationHasMultipleApprovalUsers;
  return { showAlert: requiresDualApproval && isOrgUserWithEditPerms && isAlone };
}

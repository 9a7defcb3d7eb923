import { useEffect, useState } from 'react';
import { useFetchOrganizationUsers } from '../../entities/organizations';
import { useIsACHDualApprovalRequired, useIsDualApprovalRequired, useUser } from '../../entities/user/hooks';
import { Organization } from '../../models/Organization';
import { OrganizationUser } from '../../models/OrganizationUser';

type PaymentKind = 'ach' | 'wire';

/** Whether anybody else could approve a member's payments. Only who needs them is looked for, and only once. */
export function useOrganizationHasMultipleApprovalUsers(kind: PaymentKind) {
  const user = useUser();
  const isRequired = { ach: useIsACHDualApprovalRequired(), wire: useIsDualApprovalRequired() };
  const requiresDualApproval = isRequired[kind];
  const isOrgUserWithEditPerms = OrganizationUser.isOmniUser(user?.org_role ?? undefined);
  const { send } = useFetchOrganizationUsers(user?.org_uuid ?? '');
  const [loading, setLoading] = useState(requiresDualApproval && isOrgUserWithEditPerms);
  const [organizationHasMultipleApprovalUsers, setHasMultiple] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, for whoever was signed in when the screen opened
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

/** Whether the member must hear that nobody can approve what they submit. */
export function useShowUserNeedsApprovalAlert(kind: PaymentKind): { showAlert: boolean } {
  const { loading, requiresDualApproval, organizationHasMultipleApprovalUsers, isOrgUserWithEditPerms } =
    useOrganizationHasMultipleApprovalUsers(kind);
  const isAlone = !loading && !organizationHasMultipleApprovalUsers;
  return { showAlert: requiresDualApproval && isOrgUserWithEditPerms && isAlone };
}

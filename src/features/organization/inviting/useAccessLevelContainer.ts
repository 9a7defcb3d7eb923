/*
 * Finds the organisation's role for the selected level and offers an action that sends it with the
 * user. The fetched roles are read from the store, so the selector yields a role as soon as they
 * arrive there.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrgRoles } from '@/hooks/organization/organizationRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectRoleByName } from '../access/roles';
import type { UserDetailFormValues } from '../people/userDetails';
import type { Invitation } from './useSendInvitation';

export function useAccessLevelContainer(user: UserDetailFormValues, { invite, level }: Invitation) {
  const orgId = useSelector(selectCurrentOrg);
  const role = useSelector((state: RootState) => selectRoleByName(state, level, orgId));

  const roles = useFetchOrgRoles();
  const { send: fetchRoles } = roles;
  const reload = () => {
    if (orgId) {
      fetchRoles(orgId);
    }
  };
  // Loads on mount and again for another organisation; a `fetchRoles` that changed on every render
  // would repeat the request each time.
  useEffect(reload, [orgId, fetchRoles]);

  return {
    /** The organisation's role for the selected access level. Null until the roles have loaded. */
    role,
    roles: { haveFailed: useLastOutcome([roles]) === 'failed', reload },
    // Sends nothing while the role is missing.
    inviteOrgUser() {
      if (role) {
        invite({ ...user, role, role_uuid: role.uuid });
      }
    },
  };
}

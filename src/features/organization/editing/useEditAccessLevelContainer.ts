import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrgRoles } from '@/hooks/organization/organizationRequests';
import { useOutcome } from '@/hooks/useOutcome';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectRoleByName } from '../access/roles';
import { selectRoleNameByOrgUserID } from '../people/orgUsers';
import type { UserInfoChanges } from '../people/userDetails';

export function useEditAccessLevelContainer(id: string, changes: UserInfoChanges) {
  const orgId = useSelector(selectCurrentOrg);
  const currentLevel = useSelector((state: RootState) => selectRoleNameByOrgUserID(state, id));
  const [accessLevel, setAccessLevel] = useState(currentLevel);
  const adminRole = useSelector((state: RootState) => selectRoleByName(state, 'Admin', orgId));

  const roles = useFetchOrgRoles();
  const { send: fetchRoles } = roles;
  const reloadRoles = () => {
    if (orgId) {
      fetchRoles(orgId);
    }
  };
  useEffect(reloadRoles, [orgId, fetchRoles]);

  const wasAdmin = currentLevel === 'Admin';
  return {
    accessLevel,
    setAccessLevel,
    roles: { haveFailed: useOutcome([roles]) === 'failed', reload: reloadRoles },
    /** What makes them an administrator. Without a role an account holder, who counts as one, keeps theirs. */
    changes: wasAdmin || !adminRole ? changes : { ...changes, role: adminRole },
    disableButtonAdmin: wasAdmin ? Object.keys(changes).length === 0 : !adminRole,
  };
}

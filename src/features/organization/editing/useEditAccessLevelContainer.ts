import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrgRoles } from '@/hooks/organization/organizationRequests';
import { useOutcome } from '@/hooks/useOutcome';
import type { AccessLevel } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectRoleByName } from '../access/roles';
import { selectOrgUser, selectRoleNameByOrgUserID } from '../people/orgUsers';
import type { UserInfoChanges } from '../people/userDetails';

export function useEditAccessLevelContainer(id: string, changes: UserInfoChanges) {
  const orgId = useSelector(selectCurrentOrg);
  const user = useSelector((state: RootState) => selectOrgUser(state, id));
  const currentLevel = useSelector((state: RootState) => selectRoleNameByOrgUserID(state, id));
  const [chosenLevel, setChosenLevel] = useState<AccessLevel | null>(null);
  const wasAdmin = currentLevel === 'Admin';
  // An account holder counts as an administrator, and stays what they are.
  const roleName = (wasAdmin && user?.role?.name) || 'Admin';
  const adminRole = useSelector((state: RootState) => selectRoleByName(state, roleName, orgId));

  const roles = useFetchOrgRoles();
  const { send: fetchRoles } = roles;
  const reloadRoles = () => {
    if (orgId) {
      fetchRoles(orgId);
    }
  };
  useEffect(reloadRoles, [orgId, fetchRoles]);

  // Whoever has joined has it already, while an invitation that is sent anew needs one.
  const isRoleSent = !wasAdmin || user?.status === 'Pending';
  return {
    accessLevel: chosenLevel ?? currentLevel,
    setAccessLevel: setChosenLevel,
    roles: { haveFailed: useOutcome([roles]) === 'failed', reload: reloadRoles },
    /** What makes them an administrator. */
    changes: isRoleSent && adminRole ? { ...changes, role: adminRole } : changes,
    disableButtonAdmin: wasAdmin ? Object.keys(changes).length === 0 : !adminRole,
  };
}

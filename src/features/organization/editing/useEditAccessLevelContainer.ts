import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useFetchOrgRoles } from '@/hooks/organization/organizationRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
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
  const accessLevel = chosenLevel ?? currentLevel;
  const wasAdmin = currentLevel === 'Admin';
  // An account holder counts as an administrator, and stays what they are.
  const wantedRole = (wasAdmin && accessLevel === 'Admin' && user?.role?.id) || accessLevel || '';
  const role = useSelector((state: RootState) => selectRoleByName(state, wantedRole, orgId));

  const roles = useFetchIfMissing(!orgId, useFetchOrgRoles(), orgId ?? '');

  // Whoever has joined has it already, while an invitation that is sent anew needs one.
  const isRoleSent = !wasAdmin || user?.status === 'Pending';
  return {
    accessLevel,
    setAccessLevel: setChosenLevel,
    /** The boxes of a viewer are their accounts, whatever the organisation means by its levels. */
    roles: { ...roles, isMissing: !role && accessLevel !== 'Viewer' },
    /** What makes them an administrator. */
    changes: isRoleSent && role ? { ...changes, role } : changes,
    disableButtonAdmin: isRoleSent ? !role : Object.keys(changes).length === 0,
  };
}

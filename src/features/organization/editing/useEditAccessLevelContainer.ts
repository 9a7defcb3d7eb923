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
  // Administrators keep their current role. Account holders have the level "Admin", but a different role.
  const wantedRole = (wasAdmin && accessLevel === 'Admin' && user?.role?.id) || accessLevel || '';
  const role = useSelector((state: RootState) => selectRoleByName(state, wantedRole, orgId));

  const roles = useFetchIfMissing(!orgId, useFetchOrgRoles(), orgId ?? '');

  // Active administrators already have the role. An invitation that is sent again always contains the role.
  const isRoleSent = !wasAdmin || user?.status === 'Pending';
  return {
    accessLevel,
    setAccessLevel: setChosenLevel,
    /** `isMissing` is true until the role has loaded. Viewers need no role, because their form only lists accounts. */
    roles: { ...roles, isMissing: !role && accessLevel !== 'Viewer' },
    /** The changes to save if the selected level is "Admin". */
    changes: isRoleSent && role ? { ...changes, role } : changes,
    disableButtonAdmin: isRoleSent ? !role : Object.keys(changes).length === 0,
  };
}

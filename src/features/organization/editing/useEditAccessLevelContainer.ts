import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useEditOrgUser, useFetchOrgRoles } from '@/hooks/organization/organizationRequests';
import { useOutcome } from '@/hooks/useOutcome';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectRoleByName } from '../access/roles';
import { selectOrgUser, selectRoleNameByOrgUserID } from '../people/orgUsers';
import type { UserInfoChanges } from '../people/userDetails';

export function useEditAccessLevelContainer(id: string, changes: UserInfoChanges) {
  const { navigate } = useNavigate();
  const orgId = useSelector(selectCurrentOrg);
  const isPending = useSelector((state: RootState) => selectOrgUser(state, id)?.status === 'Pending');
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

  const { send, loading } = useEditOrgUser();
  const wasAdmin = currentLevel === 'Admin';
  const adminUserInvite = () => {
    if (!orgId) {
      return;
    }
    // Without a role an account holder, who counts as an administrator, keeps theirs.
    send(orgId, id, wasAdmin || !adminRole ? changes : { ...changes, role: adminRole }, {
      messaging: {
        toast: {
          success: isPending ? 'Invite sent.' : 'Changes saved.',
          error: 'Unable to update user. Please check your information and try again.',
        },
      },
      onSuccess: () => navigate('AccessManagerUserList'),
    });
    logFirebaseEvent('tap_reinvite_user');
  };
  return {
    accessLevel,
    setAccessLevel,
    roles: { haveFailed: useOutcome([roles]) === 'failed', reload: reloadRoles },
    adminUserInvite,
    loading,
    disableButtonAdmin: wasAdmin ? Object.keys(changes).length === 0 : !adminRole,
    buttonLabel: isPending ? 'Resend invite' : 'Save',
  };
}

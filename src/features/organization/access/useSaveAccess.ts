import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { type SentOrgUser, useEditOrgUser } from '@/hooks/organization/organizationRequests';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectOrgUser } from '../people/orgUsers';
import { useReturnToTeam } from '../people/useReturnToTeam';

/**
 * Saves what was changed about somebody and returns to everybody. Whoever hasn't joined yet is invited anew by it. The form
 * has one for all access levels, so that two choices never overtake each other.
 */
export function useSaveAccess(id: string) {
  const orgId = useSelector(selectCurrentOrg);
  const returnToTeam = useReturnToTeam();
  const isPending = useSelector((state: RootState) => selectOrgUser(state, id)?.status === 'Pending');
  const { send, loading } = useEditOrgUser();
  const save = (changes: SentOrgUser) => {
    logFirebaseEvent('tap_reinvite_user');
    if (orgId) {
      send(orgId, id, changes, {
        messaging: {
          toast: {
            success: isPending ? 'Invite sent.' : 'Changes saved.',
            error: 'Unable to update user. Please check your information and try again.',
          },
        },
        onSuccess: returnToTeam,
      });
    }
  };
  return { save, loading, buttonLabel: isPending ? 'Resend invite' : 'Save' };
}

export type Saving = ReturnType<typeof useSaveAccess>;

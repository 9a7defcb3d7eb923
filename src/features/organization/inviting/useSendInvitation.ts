import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { type SentOrgUser, useInviteOrgUser } from '@/hooks/organization/organizationRequests';
import { selectCurrentOrg } from '@/store/slices/organization';
import { useReturnToTeam } from '../people/useReturnToTeam';

/**
 * Invites somebody and returns to everybody, who they are among by then. All steps share one, so that going back a step
 * invites nobody twice.
 */
export function useSendInvitation() {
  const orgId = useSelector(selectCurrentOrg);
  const returnToTeam = useReturnToTeam();
  const { send, loading } = useInviteOrgUser();
  const invite = (user: SentOrgUser) => {
    logFirebaseEvent('tap_invite_new_user');
    if (orgId) {
      send(orgId, user, {
        messaging: {
          toast: {
            success: 'Invite sent!',
            error: 'User could not be invited. Please check your information and try again.',
          },
        },
        onSuccess: returnToTeam,
      });
    }
  };
  return { invite, loading };
}

export type Invitation = ReturnType<typeof useSendInvitation>;

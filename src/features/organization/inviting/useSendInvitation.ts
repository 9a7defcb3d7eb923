import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { type SentOrgUser, useInviteOrgUser } from '@/hooks/organization/organizationRequests';
import { selectCurrentOrg } from '@/store/slices/organization';

/** Invites somebody and returns to everybody, who they are among by then. */
export function useSendInvitation() {
  const { navigate } = useNavigate();
  const orgId = useSelector(selectCurrentOrg);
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
        onSuccess: () => navigate('AccessManagerUserList'),
      });
    }
  };
  return { invite, loading };
}

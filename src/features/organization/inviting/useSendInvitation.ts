import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { type SentOrgUser, useInviteOrgUser } from '@/hooks/organization/organizationRequests';
import { useL10n } from '@/l10n';
import type { AccessLevel } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { selectOrgUsers } from '../people/orgUsers';
import { useReturnToUserList } from '../people/useReturnToUserList';

/**
 * Sends an invitation and returns to the user list. All steps share one instance, so that going back can't send a
 * second invitation.
 */
export function useSendInvitation() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const { getState } = useStore<RootState>();
  const returnToTeam = useReturnToUserList();
  const { send, loading } = useInviteOrgUser();
  // Stored outside the steps, so that the selected level is kept when the member goes back.
  const [level, setLevel] = useState<AccessLevel>('Admin');
  const invite = (user: SentOrgUser) => {
    logFirebaseEvent('tap_invite_new_user');
    const isListed = selectOrgUsers(getState()).some(({ email }) => email?.toLowerCase() === user.email?.toLowerCase());
    if (orgId) {
      send(orgId, user, {
        messaging: {
          toast: {
            success: t('access-manager-toast-success-invite', 'Invite sent!'),
            // The bank only reports that the e-mail address exists, so the user list is searched for it.
            error: isListed
              ? () =>
                  t(
                    'access-manager-toast-error-invite-listed',
                    'This email address belongs to somebody in your list. You can invite or reactivate them there.',
                  )
              : t(
                  'access-manager-toast-error-invite',
                  'User could not be invited. Please check your information and try again.',
                ),
          },
        },
        onSuccess: returnToTeam,
      });
    }
  };
  return { invite, loading, level, setLevel };
}

export type Invitation = ReturnType<typeof useSendInvitation>;

import { useSelector } from 'react-redux';
import { useDeactivateUserRequest } from '@/hooks/organization/organizationRequests';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useL10n } from '@/l10n';
import { selectCurrentOrg } from '@/store/slices/organization';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { addEmailLineBreaks } from '@/ui/text/addEmailLineBreaks';
import { getOrgUserNameForDrawers, type JoinedUser } from '../people/orgUsers';
import { useReturnToUserList } from '../people/useReturnToUserList';

/** Lets the drawer finish closing. The system's back action can take it away before there is an answer. */
const DRAWER_TIMEOUT = 350;

/** Asks before somebody loses their access, and then returns to everybody. */
export function useDeactivateOrgUserDrawer(id: string, user: JoinedUser | null) {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const returnToTeam = useReturnToUserList();
  const { addSmartTimeout } = useSmartTimer();
  const { sendAsync } = useDeactivateUserRequest();
  // Whatever comes of it, the question is answered and closes.
  const deactivate = () =>
    sendAsync(orgId ?? '', id, {
      onSuccess: () => addSmartTimeout(returnToTeam, DRAWER_TIMEOUT),
    }).catch(() => {});
  const name = addEmailLineBreaks(getOrgUserNameForDrawers(user)) || t('access-manager-label-this-user', 'this user');
  return useSimpleConfirmationDrawer({
    title: t('access-manager-button-deactivate-user', 'Deactivate user'),
    description: t(
      'access-manager-description-deactivate',
      `Are you sure you want to deactivate ${name}? They will no longer be able to access your account.`,
      { name },
    ),
    confirmLabel: t('access-manager-button-deactivate', 'Deactivate'),
    confirmAction: deactivate,
    cancelLabel: t('access-manager-button-cancel', 'Cancel'),
    cancelAction: () => {},
    testID: 'confirmation-drawer-deactivate-user',
  });
}

/*
 * Asks for confirmation before one user of the current organisation is deactivated. Confirming
 * sends the request; only a success starts the timer that leads back to the user list, while an
 * error is swallowed and starts nothing. The user may be null, and the question then still needs a
 * readable name.
 */
import { useSelector } from 'react-redux';
import { useDeactivateUserRequest } from '@/hooks/organization/organizationRequests';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useL10n } from '@/l10n';
import { selectCurrentOrg } from '@/store/slices/organization';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { getOrgUserNameForDrawers, type JoinedUser } from '../people/orgUsers';
import { useReturnToUserList } from '../people/useReturnToUserList';

/**
 * Time until the drawer has closed. Its "close" event can't be used, because the system's back action doesn't emit it.
 */
const DRAWER_TIMEOUT = 350;

export function useDeactivateOrgUserDrawer(id: string, user: JoinedUser | null) {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const returnToTeam = useReturnToUserList();
  const { addSmartTimeout } = useSmartTimer();
  const { sendAsync } = useDeactivateUserRequest();
  // The promise never rejects, so that the drawer closes even after an error.
  const deactivate = () =>
    sendAsync(orgId ?? '', id, {
      // Leaving at once would open the list while the drawer is still closing, so the return waits
      // for `DRAWER_TIMEOUT`.
      onSuccess: () => addSmartTimeout(returnToTeam, DRAWER_TIMEOUT),
    }).catch(() => {});
  // `||` instead of `??`, so that an empty name is replaced by "this user" as well and the
  // question keeps its object.
  const name =
    allowAddressLineBreaks(getOrgUserNameForDrawers(user)) || t('access-manager-label-this-user', 'this user');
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

/*
 * Builds the confirmation drawer for signing out. Its labels come from a separate hook, and
 * confirming starts the `lock` thunk and logs an analytics event.
 */
import { logFirebaseEvent } from '@/analytics';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { useObjectMemo } from '@/library';
import { lock } from '@/store/thunks/session';
import { type DrawerController, useSimpleConfirmationDrawer } from '@/ui/drawers';

export function useLogoutLabels() {
  const { t } = useL10n();
  return useObjectMemo({
    title: t('logout-title', 'Log out?'),
    description: t('logout-description', 'Are you sure you want to log out?'),
    confirmLabel: t('logout-button-confirm', 'Yes, log out'),
    cancelLabel: t('logout-button-cancel', 'Cancel'),
  });
}

/** Returns the drawer that confirms the sign-out. The sign-out closes it with all other signed-in screens. */
export function useLogoutDrawer(): DrawerController {
  const labels = useLogoutLabels();
  const logOut = useThunkCallback(lock);
  const confirmAction = () => {
    // The promise isn't awaited, so the event is logged without waiting for the sign-out to
    // finish, and it counts the tap rather than a completed sign-out.
    logOut();
    logFirebaseEvent('tap_yes_log_out');
  };
  return useSimpleConfirmationDrawer({ ...labels, confirmAction, closeOnConfirm: false });
}

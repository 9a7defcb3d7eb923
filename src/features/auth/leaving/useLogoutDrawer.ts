import { logFirebaseEvent } from '@/analytics';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { useObjectMemo } from '@/library';
import { lock } from '@/store/thunks/session';
import { type DrawerController, useSimpleConfirmationDrawer } from '@/ui/drawers';

export function useLogoutLabels() {
  const { l10n } = useL10n();
  return useObjectMemo({
    title: l10n.getString('logout-title', null, 'Log out?'),
    description: l10n.getString('logout-description', null, 'Are you sure you want to log out?'),
    confirmLabel: l10n.getString('logout-button-confirm', null, 'Yes, log out'),
    cancelLabel: l10n.getString('logout-button-cancel', null, 'Cancel'),
  });
}

/** Signs the member out, whom the sign-in screen then still knows. The drawer goes with the signed-in screens. */
export function useLogoutDrawer(): DrawerController {
  const labels = useLogoutLabels();
  const logOut = useThunkCallback(lock);
  const confirmAction = () => {
    logOut();
    logFirebaseEvent('tap_yes_log_out');
  };
  return useSimpleConfirmationDrawer({ ...labels, confirmAction, closeOnConfirm: false });
}

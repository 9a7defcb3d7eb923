import { useSelector } from 'react-redux';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { selectBiometricsEnabled } from '@/store/slices/session';
import { deleteTokenAndLogout } from '@/store/thunks/session';
import { type DrawerController, useSimpleConfirmationDrawer } from '@/ui/drawers';
import { noOrphanWords } from '@/ui/text/noOrphanWords';

function useDescription(): string {
  const { l10n } = useL10n();
  const hasBiometrics = useSelector(selectBiometricsEnabled);
  const description = hasBiometrics
    ? l10n.getString(
        'login-description-forget-device-enabled',
        null,
        "Your biometric authentication on this device will be deleted! You may want to choose 'Log out' instead.",
      )
    : l10n.getString('login-description-forget-device-disabled', null, 'Are you sure you want to forget this device?');
  return noOrphanWords(description);
}

/** Removes every member from the device, together with all that it knows. The application then starts anew. */
export function useForgetDeviceDrawer(): DrawerController {
  const { l10n } = useL10n();
  const forgetDevice = useThunkCallback(deleteTokenAndLogout);
  return useSimpleConfirmationDrawer({
    title: l10n.getString('login-title-forget-device', null, 'Forget this device?'),
    description: useDescription(),
    confirmLabel: l10n.getString('login-label-confirm-forget-device', null, 'Yes, forget device'),
    cancelLabel: l10n.getString('login-button-cancel', null, 'Cancel'),
    confirmAction() {
      // The device is clean by now, and nobody is left who could be told that the server kept the token.
      forgetDevice().catch(() => {});
    },
    closeOnConfirm: false,
  });
}

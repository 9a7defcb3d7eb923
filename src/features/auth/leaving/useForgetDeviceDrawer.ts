import { useSelector } from 'react-redux';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { selectBiometricsEnabled } from '@/store/slices/session';
import { deleteTokenAndLogout } from '@/store/thunks/session';
import { type DrawerController, useSimpleConfirmationDrawer } from '@/ui/drawers';
import { noOrphanWords } from '@/ui/text/noOrphanWords';

function useForgetDeviceDescription(): string {
  const { t } = useL10n();
  const hasBiometrics = useSelector(selectBiometricsEnabled);
  const description = hasBiometrics
    ? t(
        'login-description-forget-device-enabled',
        "Your biometric authentication on this device will be deleted! You may want to choose 'Log out' instead.",
      )
    : t('login-description-forget-device-disabled', 'Are you sure you want to forget this device?');
  return noOrphanWords(description);
}

/** Returns the drawer that confirms deleting all members and their data from the device. */
export function useForgetDeviceDrawer(): DrawerController {
  const { t } = useL10n();
  const forgetDevice = useThunkCallback(deleteTokenAndLogout);
  return useSimpleConfirmationDrawer({
    title: t('login-title-forget-device', 'Forget this device?'),
    description: useForgetDeviceDescription(),
    confirmLabel: t('login-label-confirm-forget-device', 'Yes, forget device'),
    cancelLabel: t('login-button-cancel', 'Cancel'),
    confirmAction() {
      // The members are already deleted from the device, so a failed revocation of their tokens isn't reported.
      forgetDevice().catch(() => {});
    },
    closeOnConfirm: false,
    isIrreversible: true,
  });
}

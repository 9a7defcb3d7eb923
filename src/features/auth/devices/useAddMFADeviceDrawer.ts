/*
 * Defines the two-step drawer for adding a phone: the number first, then the code. `AddMFADevice`
 * navigates to the second step by its `routeName`, so both strings must change together.
 */
import { useL10n } from '@/l10n';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { AddMFADevice } from './AddMFADevice';
import { ConfirmMFADevice } from './ConfirmMFADevice';

export function useAddMFADeviceDrawer(): DrawerController {
  const { t } = useL10n();
  return useDrawer([
    {
      routeName: 'AddMFADevice',
      component: AddMFADevice,
      title: t('mfa-devices-title-add', 'Add phone number'),
    },
    {
      routeName: 'ConfirmMFADevice',
      component: ConfirmMFADevice,
      title: t('mfa-devices-title-confirm', 'Enter verification code'),
    },
  ]);
}

import { type DrawerController, useDrawer } from '@/ui/drawers';
import { AddMFADevice } from './AddMFADevice';
import { ConfirmMFADevice } from './ConfirmMFADevice';

/** The drawer in which a member adds a phone and confirms it with the code that it receives. */
export function useAddMFADeviceDrawer(): DrawerController {
  return useDrawer([
    { routeName: 'AddMFADevice', component: AddMFADevice, title: 'Add phone number' },
    { routeName: 'ConfirmMFADevice', component: ConfirmMFADevice, title: 'Enter verification code' },
  ]);
}

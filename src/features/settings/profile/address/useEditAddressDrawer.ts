/*
 * Sets up a drawer with the address form as its only screen. The address pair goes in as the
 * screen's initial params, and the caller opens the drawer through the returned controller.
 */
import { useL10n } from '@/l10n';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import type { AddressPair } from '../profileFields';
import { EditAddress } from './EditAddress';

export function useEditAddressDrawer(addresses: AddressPair): DrawerController {
  const { t } = useL10n();
  const screen: DrawerScreenDescriptor<{ addresses: AddressPair }> = {
    routeName: 'EditAddress',
    component: EditAddress,
    initialParams: { addresses },
    title: t('edit-profile-title-edit-address', 'Edit address'),
    fullScreen: true,
    disableDefaultBottomPadding: true,
  };
  return useDrawer([screen]);
}

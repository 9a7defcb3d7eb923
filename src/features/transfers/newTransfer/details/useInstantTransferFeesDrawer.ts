/*
 * Sets up a full-screen drawer with a single route, which renders `InstantTransferFees` under a
 * translated title. The caller shows it with the controller's `open`, as `DeliverySpeedSection`
 * does.
 */
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { TransferScreenNames } from '../../shared/TransferScreenNames';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { InstantTransferFees } from './InstantTransferFees';

export function useInstantTransferFeesDrawer(): DrawerController {
  const { headerTransfersPricingAndFees: title } = useTransferFundsTranslations();
  const routeName = TransferScreenNames.instantTransferFeesDrawer;
  return useDrawer([{ routeName, component: InstantTransferFees, title, fullScreen: true }]);
}

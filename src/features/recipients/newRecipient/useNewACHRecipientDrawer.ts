import { useL10n } from '@/l10n';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { NewACHRecipient } from './NewACHRecipient';

/** Returns the drawer for adding a recipient, who is then selected for the next ACH payment. */
export function useNewACHRecipientDrawer(): DrawerController {
  const { t } = useL10n();
  return useDrawer(() => [
    {
      routeName: 'NewACHRecipient',
      component: NewACHRecipient,
      title: t('new-ach-recipient-drawer-header', 'Add new recipient'),
      fullScreen: true,
      disableDefaultBottomPadding: true,
    },
  ]);
}

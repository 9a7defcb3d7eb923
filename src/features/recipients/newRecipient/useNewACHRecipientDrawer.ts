import { useL10n } from '@/l10n';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { NewACHRecipient } from './NewACHRecipient';

/** Adds a recipient, who is then the chosen one of the next ACH payment. It emits "onSuccess" when that is done. */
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

/*
 * Sets up a full-screen drawer whose single screen is the recipient search, with the default
 * bottom padding off because that screen pads its list itself.
 */
import { useL10n } from '@/l10n';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { SearchACHRecipient } from './SearchACHRecipient';

export function useSelectACHRecipientDrawer(): DrawerController {
  const { t } = useL10n();
  return useDrawer([
    {
      routeName: 'SearchACHRecipient',
      component: SearchACHRecipient,
      title: t('ach-recipient-selection-drawer-header', 'Saved recipients'),
      fullScreen: true,
      disableDefaultBottomPadding: true,
    },
  ]);
}

/*
 * Sets up a drawer whose only screen is the form for linking an account, and returns the
 * controller that opens it.
 */
import { useL10n } from '@/l10n';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { LinkAccount } from './LinkAccount';

export function useLinkAccountDrawer(): DrawerController {
  const { t } = useL10n();
  return useDrawer([
    {
      routeName: 'LinkAccount',
      component: LinkAccount,
      title: t('edit-profile-title-membership', 'Membership'),
      fullScreen: true,
      disableDefaultBottomPadding: true,
    },
  ]);
}

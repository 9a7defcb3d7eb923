/*
 * Sets up a drawer whose only screen is the password form, and returns the controller that opens
 * it.
 */
import { useL10n } from '@/l10n';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { EditPassword } from './EditPassword';

export function useEditPasswordDrawer(): DrawerController {
  const { t } = useL10n();
  return useDrawer([
    {
      routeName: 'EditPassword',
      component: EditPassword,
      title: t('edit-profile-title-edit-password', 'Edit password'),
      fullScreen: true,
      disableDefaultBottomPadding: true,
    },
  ]);
}

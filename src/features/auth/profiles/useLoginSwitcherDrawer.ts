import { useEffect } from 'react';
import { useL10n } from '@/l10n';
import type { InteractiveProfile } from '@/store/slices/userProfiles';
import { type DrawerController, useDrawer } from '@/ui/drawers';
import { ManageProfiles } from './ManageProfiles';
import { RemoveProfile } from './RemoveProfile';
import { SwitchProfiles } from './SwitchProfiles';
import { usePrepareProfileSwitch } from './useProfileSwitch';

interface LoginSwitcherOptions {
  onSelect?: (profile: InteractiveProfile) => void;
  /** Where the drawer was opened, for analytics events. */
  context?: string;
  /** Shows a toast after the member has signed in to the selected profile. */
  throwToastOnSwitch?: boolean;
  /**
   * Closes the drawer after a selection. Not needed for signed-in members, because a switch closes all their screens.
   */
  closeOnSwitch?: boolean;
}

export function useLoginSwitcherDrawer({
  onSelect,
  context,
  throwToastOnSwitch = false,
  closeOnSwitch = false,
}: LoginSwitcherOptions = {}): DrawerController {
  const { t } = useL10n();
  const prepareSwitch = usePrepareProfileSwitch();
  const drawer = useDrawer([
    {
      routeName: 'SwitchProfiles',
      component: SwitchProfiles,
      title: t('login-title-switch-profile', 'Switch profiles'),
      initialParams: { context, closeOnSwitch },
    },
    {
      routeName: 'ManageProfiles',
      component: ManageProfiles,
      title: t('login-title-manage-profile', 'Manage profiles'),
      initialParams: { context },
      canGoBack: true,
    },
    {
      routeName: 'RemoveProfile',
      component: RemoveProfile,
      title: t('login-title-remove-profile', 'Remove profile'),
      initialParams: { context },
      canGoBack: true,
    },
  ]);

  useEffect(() => {
    drawer.on('select', ({ profile }: { profile: InteractiveProfile }) => {
      if (throwToastOnSwitch) {
        prepareSwitch(profile);
      }
      onSelect?.(profile);
    });
  }, [drawer, onSelect, prepareSwitch, throwToastOnSwitch]);
  return drawer;
}

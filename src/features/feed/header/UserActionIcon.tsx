/*
 * Chooses between two header buttons, each of which opens its own drawer. Switching needs both the
 * `mobile_login_switcher` feature and `showSwitchButton`; if either is missing, the button leads
 * to the logout drawer.
 */
import { memo } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useLoginSwitcher, useLoginSwitcherDrawer, useLogoutDrawer } from '@/features/auth';
import { useFeature } from '@/library';
import { HeaderButton } from './HeaderButton';
import { useHeaderLabels } from './useHeaderLabels';

/** Switches to another profile on this device, or signs out if there is only one. */
export const UserActionIcon = memo(function UserActionIcon() {
  const { logoutLabel, switchLabel } = useHeaderLabels();
  const { showSwitchButton } = useLoginSwitcher();
  const canSwitch = useFeature().featureEnabled('mobile_login_switcher') && showSwitchButton;
  const switcherDrawer = useLoginSwitcherDrawer({ context: 'Source: Home Screen', throwToastOnSwitch: true });
  const logoutDrawer = useLogoutDrawer();
  // This return comes after the hooks for both drawers. The condition can change between renders,
  // and React fails if a component then calls a different number of hooks.
  if (!canSwitch) {
    return <HeaderButton icon="log-out" label={logoutLabel} hint={logoutLabel} onPress={() => logoutDrawer.open()} />;
  }
  return (
    <HeaderButton
      icon="users"
      label={switchLabel}
      hint={switchLabel}
      onPress={() => {
        switcherDrawer.open();
        logFirebaseEvent('tap_switch_profile');
      }}
    />
  );
});

export { useForgetDeviceDrawer } from './leaving/useForgetDeviceDrawer';
export { useLogoutDrawer } from './leaving/useLogoutDrawer';
export { InlineLoginSwitcher } from './profiles/InlineLoginSwitcher';
export { useLoginSwitcher } from './profiles/useLoginSwitcher';
export { useLoginSwitcherDrawer } from './profiles/useLoginSwitcherDrawer';
export { usePrepareProfileSwitch, useProfileSwitch } from './profiles/useProfileSwitch';

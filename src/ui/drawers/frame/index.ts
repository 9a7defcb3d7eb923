export { DrawerFrame } from './DrawerFrame';
export { CloseDrawerButton, DrawerBackButton, DrawerHeader } from './DrawerHeader';
export { HeaderIcon } from './HeaderIcon';

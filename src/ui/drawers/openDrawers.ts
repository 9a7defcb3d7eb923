import type { DrawerConfig, DrawerEvents, DrawerScreenDescriptor } from './protocol';

export const DRAWER_ROUTE = 'Drawer';

export interface OpenDrawer extends DrawerEvents {
  screens: readonly DrawerScreenDescriptor[];
  config?: DrawerConfig;
}

/**
 * What drawers were opened with: functions, components and members' records. The navigation state, which a browser may
 * write into its address bar, knows their ids only.
 */
const openDrawers = new Map<string, OpenDrawer>();

export function registerDrawer(drawerId: string, drawer: OpenDrawer): void {
  openDrawers.set(drawerId, drawer);
}

export function findDrawer(drawerId: string): OpenDrawer | undefined {
  return openDrawers.get(drawerId);
}

/** Forgets the drawer, unless its opener has opened it anew. */
export function unregisterDrawer(drawerId: string, drawer: OpenDrawer | undefined): void {
  if (openDrawers.get(drawerId) === drawer) {
    openDrawers.delete(drawerId);
  }
}

import type { DrawerConfig, DrawerEvents, DrawerScreenDescriptor } from './protocol';

export const DRAWER_ROUTE = 'Drawer';

export interface OpenDrawer extends DrawerEvents {
  screens: readonly DrawerScreenDescriptor[];
  config?: DrawerConfig;
}

/**
 * Open drawers by id. Only the ids are in the navigation state, because browsers may show that state in the URL, and
 * drawers contain functions and member data.
 */
const openDrawers = new Map<string, OpenDrawer>();

export function registerDrawer(drawerId: string, drawer: OpenDrawer): void {
  openDrawers.set(drawerId, drawer);
}

export function findDrawer(drawerId: string): OpenDrawer | undefined {
  return openDrawers.get(drawerId);
}

/** Removes the drawer, unless it has been opened again in the meantime. */
export function unregisterDrawer(drawerId: string, drawer: OpenDrawer | undefined): void {
  if (openDrawers.get(drawerId) === drawer) {
    openDrawers.delete(drawerId);
  }
}

import { useEffect, useRef } from 'react';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { type DrawerLink, LINK_EVENT, LinkDrawer, type LinkDrawerParams } from './LinkDrawer';

/** Returns a drawer with links. A pressed link runs after the drawer has closed, because it may open another screen. */
export function useLinkDrawer({ title, links }: LinkDrawerParams & { title: string }): DrawerController {
  const screen: DrawerScreenDescriptor<LinkDrawerParams> = {
    routeName: 'LinkLink',
    component: LinkDrawer,
    initialParams: { links },
    title,
  };
  const drawer = useDrawer([screen]);

  const chosen = useRef<DrawerLink>(undefined);
  useEffect(() => {
    // The event contains the link instead of its index, because `links` may have changed since the drawer opened.
    drawer.on(LINK_EVENT, ({ link }: { link: DrawerLink }) => {
      chosen.current = link;
    });
    drawer.on('cancel', () => {
      chosen.current = undefined;
    });
    drawer.on('close', () => {
      const link = chosen.current;
      chosen.current = undefined;
      link?.onPress();
    });
  }, [drawer]);
  return drawer;
}

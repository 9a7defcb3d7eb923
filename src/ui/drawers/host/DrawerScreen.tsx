/*
 * Defines the transparent modal route that shows a drawer. The route carries only an ID, with
 * which the component looks up the registered drawer on its first render. The route itself has no
 * animation, because the sheet and the scrim animate themselves.
 */
import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { DRAWER_ROUTE, findDrawer, unregisterDrawer } from '../openDrawers';
import { DrawerComponentInner } from './DrawerComponentInner';

const DRAWER_SCREEN_OPTIONS = {
  headerShown: false,
  presentation: 'transparentModal',
  animation: 'none',
  // The status bar lies over the dark scrim.
  statusBarStyle: 'light',
} as const satisfies NativeStackNavigationOptions;

interface DrawerRouteParams {
  drawerId: string;
}

interface DrawerComponentOuterProps {
  route: RouteProp<{ [DRAWER_ROUTE]: DrawerRouteParams }>;
}

export function DrawerComponentOuter({ route }: DrawerComponentOuterProps) {
  const { drawerId } = route.params;
  const removeRoute = useCloseThisScreen();
  const [drawer] = useState(() => findDrawer(drawerId));
  // Removes the drawer from the registry when the route unmounts. The state above keeps the drawer
  // for as long as the component is mounted.
  useEffect(() => () => unregisterDrawer(drawerId, drawer), [drawerId, drawer]);

  // Renders nothing if no drawer was found for the ID.
  return drawer && <DrawerComponentInner drawer={drawer} removeRoute={removeRoute} />;
}

/** Route of all drawers. `getId` lets a second drawer open on top of the first. */
export const drawerScreen = {
  name: DRAWER_ROUTE,
  component: DrawerComponentOuter,
  options: DRAWER_SCREEN_OPTIONS,
  getId: ({ params }: { params: DrawerRouteParams }) => params.drawerId,
} as const;

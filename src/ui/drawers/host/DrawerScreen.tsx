import { type NavigationProp, type ParamListBase, type RouteProp, StackActions } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { DRAWER_ROUTE, findDrawer, forgetDrawer } from '../openDrawers';
import { DrawerComponentInner } from './DrawerComponentInner';

const DRAWER_SCREEN_OPTIONS = {
  headerShown: false,
  presentation: 'transparentModal',
  animation: 'none',
  // On the scrim.
  statusBarStyle: 'light',
} as const satisfies NativeStackNavigationOptions;

interface DrawerRouteParams {
  drawerId: string;
}

interface DrawerComponentOuterProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<{ [DRAWER_ROUTE]: DrawerRouteParams }>;
}

export function DrawerComponentOuter({ navigation, route }: DrawerComponentOuterProps) {
  const { drawerId } = route.params;
  const [drawer] = useState(() => findDrawer(drawerId));
  useEffect(() => () => forgetDrawer(drawerId, drawer), [drawerId, drawer]);

  // Whatever was opened above the drawer meanwhile stays.
  const removeRoute = () =>
    navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key });
  return drawer && <DrawerComponentInner drawer={drawer} removeRoute={removeRoute} />;
}

/** The route that shows every drawer. Drawers of different openers lie on each other. */
export const drawerScreen = {
  name: DRAWER_ROUTE,
  component: DrawerComponentOuter,
  options: DRAWER_SCREEN_OPTIONS,
  getId: ({ params }: { params: DrawerRouteParams }) => params.drawerId,
} as const;

import { CommonActions, type NavigationProp, useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { useReferenceTo } from '@/library';
import { DRAWER_ROUTE, registerDrawer } from './openDrawers';
import type { DrawerConfig, DrawerController, DrawerListener, DrawerScreenDescriptor } from './protocol';

type Screens = readonly DrawerScreenDescriptor[];

interface Opener {
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'dispatch'>;
  screens: Screens | (() => Screens);
  config?: DrawerConfig;
}

let lastId = 0;

function createController(opener: Readonly<RefObject<Opener>>) {
  lastId += 1;
  const drawerId = String(lastId);
  const listeners = new Map<string, DrawerListener>();

  const on: DrawerController['on'] = (name, listener) => {
    listeners.set(name, listener);
  };
  const emit: DrawerController['emit'] = (name, payload) => {
    listeners.get(name)?.(payload);
  };
  const open = () => {
    const { navigation, screens, config } = opener.current;
    registerDrawer(drawerId, { screens: typeof screens === 'function' ? screens() : screens, config, on, emit });
    navigation.dispatch(CommonActions.navigate(DRAWER_ROUTE, { drawerId }));
  };
  return { controller: { open, on, emit }, removeListeners: () => listeners.clear() };
}

/**
 * Returns a stable controller that opens a drawer and receives its events. An open drawer ignores new `screens` and
 * `config`, so use `emit` to send changes to the drawer.
 *
 * If `screens` is a function, it is called when the drawer opens, so that the pages' modules are loaded only then.
 *
 * Wait for the "close" event before you navigate or open another drawer. The system's back action removes an open
 * drawer without any event.
 */
export function useDrawer(screens: Opener['screens'], config?: DrawerConfig): DrawerController {
  const opener = useReferenceTo({ navigation: useNavigation(), screens, config });
  const [{ controller, removeListeners }] = useState(() => createController(opener));
  useEffect(() => removeListeners, [removeListeners]);
  return controller;
}

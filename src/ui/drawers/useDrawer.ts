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
 * The way to every drawer: list its pages, listen for what they emit, and call `open()`. An open drawer keeps what it was
 * opened with; later changes reach it as events only. The controller keeps its identity.
 *
 * A function lists the pages only when the drawer opens. Until then, what they need isn't loaded.
 *
 * Whoever answers a result by navigating, or with another drawer, waits for the event "close". The system's back action
 * removes a drawer without any event, unless it is closing already.
 */
export function useDrawer(screens: Opener['screens'], config?: DrawerConfig): DrawerController {
  const opener = useReferenceTo({ navigation: useNavigation(), screens, config });
  const [{ controller, removeListeners }] = useState(() => createController(opener));
  useEffect(() => removeListeners, [removeListeners]);
  return controller;
}

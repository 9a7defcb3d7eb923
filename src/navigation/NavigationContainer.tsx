import {
  CommonActions,
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer as LibraryContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { type PropsWithChildren, useRef, useState } from 'react';
import { logScreenNavigation } from '@/analytics';
import { captureException } from '@/platform/captureException';
import { extendSession } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { Colors } from '@/ui/theme/Colors';
import type { OpenedScreen } from './links/resolveLink';
import { useOpenDeepLinks } from './links/useOpenDeepLinks';

const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Colors.WHITE } };

/** Parameters stay out of the report: they may hold a password. */
function reportUnhandled({ type, payload }: Readonly<{ type: string; payload?: object }>): void {
  const name = payload && 'name' in payload ? payload.name : undefined;
  captureException('navigationError', { extra: { type, name, message: 'Unable to navigate to screen' } });
}

/**
 * Keeps which screens are open. The library's own link handling stays off: in a browser it would write the parameters of
 * the screens into the address bar and the history.
 */
export function NavigationContainer({ children }: PropsWithChildren) {
  const dispatch = useStoreDispatch();
  const [navigation] = useState(createNavigationContainerRef<ParamListBase>);
  const shownName = useRef('[starting up]');

  /** What a link opens once the screens of the start are done with. */
  const awaitedScreen = useRef<OpenedScreen>(undefined);

  const open = (screen: OpenedScreen) => {
    const root = navigation.isReady() ? navigation.getRootState() : undefined;
    const canOpen = root?.routeNames.includes(screen.name);
    awaitedScreen.current = canOpen ? undefined : screen;
    if (canOpen) {
      if (root?.routes.at(-1)?.name === 'SudoPrompt') {
        // What waits for the code would keep the member waiting where nobody asks for one.
        navigation.dispatch({ ...StackActions.pop(), target: root.key });
      }
      navigation.dispatch(CommonActions.navigate(screen.name, screen.params, { pop: true }));
    }
  };
  useOpenDeepLinks((screen, isForOther) => {
    // Whoever is at the second step of their sign-in goes on with it, and then the link opens.
    const isSigningIn = navigation.isReady() && navigation.getCurrentRoute()?.name === 'Login2FAScreen';
    if (screen.name !== 'Login' || !isSigningIn || isForOther) {
      open(screen);
    }
  });

  const noticeScreen = () => {
    const name = navigation.getCurrentRoute()?.name;
    if (awaitedScreen.current) {
      open(awaitedScreen.current);
    }
    if (name === 'Login') {
      // It was for whoever has just left.
      awaitedScreen.current = undefined;
    }
    // The tabs come with the institution's record. Before that there is no screen to tell of.
    if (name && name !== 'BottomTabNavigator' && name !== shownName.current) {
      logScreenNavigation(name, shownName.current);
      shownName.current = name;
      dispatch(extendSession());
    }
  };

  return (
    <LibraryContainer ref={navigation} theme={THEME} onStateChange={noticeScreen} onUnhandledAction={reportUnhandled}>
      {children}
    </LibraryContainer>
  );
}

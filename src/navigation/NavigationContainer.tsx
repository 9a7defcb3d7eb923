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

/** Reports a failed navigation without the screen parameters, which may contain a password. */
function reportUnhandled({ type, payload }: Readonly<{ type: string; payload?: object }>): void {
  const name = payload && 'name' in payload ? payload.name : undefined;
  captureException('navigationError', { extra: { type, name, message: 'Unable to navigate to screen' } });
}

/**
 * Stores the navigation state. Doesn't use the library's deep linking, which writes screen parameters to the address
 * bar in browsers.
 */
export function NavigationContainer({ children }: PropsWithChildren) {
  const dispatch = useStoreDispatch();
  const [navigation] = useState(createNavigationContainerRef<ParamListBase>);
  const shownName = useRef('[starting up]');

  /** Screen of a deep link that can only open after the start-up screens. */
  const awaitedScreen = useRef<OpenedScreen>(undefined);

  const open = (screen: OpenedScreen) => {
    const root = navigation.isReady() ? navigation.getRootState() : undefined;
    const canOpen = root?.routeNames.includes(screen.name);
    awaitedScreen.current = canOpen ? undefined : screen;
    if (canOpen) {
      if (root?.routes.at(-1)?.name === 'SudoPrompt') {
        // Closes the re-authentication screen, which cancels the request that is waiting for it.
        navigation.dispatch({ ...StackActions.pop(), target: root.key });
      }
      navigation.dispatch(CommonActions.navigate(screen.name, screen.params, { pop: true }));
    }
  };
  useOpenDeepLinks((screen, isForOther) => {
    // During two-factor authentication, the member completes the sign-in first. The link opens afterwards.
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
      // The link was meant for the member who has just signed out.
      awaitedScreen.current = undefined;
    }
    // Until the institution's record is loaded, the tab navigator contains no screen that could be logged.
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

/*
 * Declares the screens of the root stack for the current stage of the application: a start-up
 * screen, the signed-out screens or the signed-in ones. `useScreens` turns route records into
 * screen elements with a translated title, the shared header and an error boundary.
 * `RootNavigator` picks the records by sign-in state and puts the elements into one group, whose
 * key changes with the stage. The view around the navigator passes touches and focus on to the
 * hooks that track activity and ignore double taps.
 */
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGestureToggle } from '@/hooks/keyboard/useGestureToggle';
import { RouteAvailabilityContext } from '@/hooks/navigation/RouteAvailability';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { withExtendSessionOnTap } from '@/hooks/session/ExtendSessionOnTap';
import { useL10n } from '@/l10n';
import { drawerScreen } from '@/ui/drawers';
import { createScreenOptions } from '@/ui/header/createScreenOptions';
import { ErrorBoundary } from '@/ui/screens/ErrorBoundary';
import { Colors } from '@/ui/theme/Colors';
import { CustomHeader } from './header/CustomHeader';
import { ModalWrapper } from './header/ModalWrapper';
import { AlwaysAccessibleRoutes, isRouteAvailable, type Route, Routes } from './routes';
import { ScreenError } from './ScreenError';
import { BottomTabNavigator } from './tabs/BottomTabNavigator';
import { useIgnoreDoubleTaps } from './useIgnoreDoubleTaps';
import { useResetSignedOutScreens } from './useResetSignedOutScreens';
import { useStartScreen } from './useStartScreen';

/**
 * Route names come from data, so the index signature accepts every name. `Drawer` is the exception
 * whose parameters are typed.
 */
const Stack = createNativeStackNavigator<{ [name: string]: object | undefined; Drawer: { drawerId: string } }>();

const NO_HEADER = { headerShown: false };

/**
 * Declared outside the components, so that the `header` option stays the same function from render
 * to render.
 */
function renderHeader({ options }: { options: NativeStackNavigationOptions }) {
  return <CustomHeader options={options} />;
}

/**
 * A hook that returns elements, not a component, because a React Navigation navigator accepts
 * nothing but screens, groups and fragments as its children. It calls `useL10n`, so it must run
 * unconditionally.
 */
function useScreens(routes: readonly Route[]) {
  const { t } = useL10n();
  return routes.map(({ name, component, getId, options: { l10n: text, ...options } = {} }) => {
    // A translated text takes precedence over `options.title`. If a route has neither, the title
    // is undefined.
    const title = text ? t(text.id, text.fallback) : options.title;
    return (
      <Stack.Screen
        key={name}
        name={name}
        getComponent={component}
        getId={getId && (({ params }) => params && getId(params))}
        options={{ ...options, title, header: renderHeader }}
        layout={({ children }) => {
          // A missing `headerShown` counts as a visible header. Only an explicit `false` makes
          // `ScreenError` add its own "Back" button.
          const hasHeader = options.headerShown !== false;
          const screen = (
            <ErrorBoundary fallback={(retry) => <ScreenError onRetry={retry} hasHeader={hasHeader} />}>
              {children}
            </ErrorBoundary>
          );
          // The error boundary is inside the wrapper, so the error message of a modal screen is
          // limited to the height of the sheet too.
          return options.presentation === 'modal' ? (
            <ModalWrapper headerShown={options.headerShown}>{screen}</ModalWrapper>
          ) : (
            screen
          );
        }}
      />
    );
  });
}

/**
 * The navigation stack. It only declares the screens that are available now. After a sign-in or sign-out, React
 * Navigation removes the others and shows the first declared screen.
 */
export const RootNavigator = withExtendSessionOnTap(function RootNavigator() {
  const isSignedIn = useIsSignedIn();
  const startScreen = useStartScreen();
  const gestureEnabled = useGestureToggle();
  const { visit, noteActivity } = useResetSignedOutScreens();
  const screenTaps = useIgnoreDoubleTaps(noteActivity);
  const screenOptions = useMemo(() => createScreenOptions({ gestureEnabled }), [gestureEnabled]);
  // The filter keeps the order of `Routes`, which matters while signed out: the first remaining
  // route is then the first declared screen.
  const screens = useScreens(
    Routes.filter(
      ({ requireAuthentication, isNeededAtStart }) =>
        requireAuthentication === isSignedIn && (!startScreen || isNeededAtStart),
    ),
  );
  const alwaysAccessible = useScreens(AlwaysAccessibleRoutes);
  // While a member is signed in, the key is constant and their screens stay open. While signed
  // out, it includes the visit: going from "signedOut 1" to "signedOut 2" closes the open screens
  // although the sign-in state is the same.
  const stage = startScreen?.name ?? (isSignedIn ? 'signedIn' : `signedOut ${visit}`);

  return (
    <RouteAvailabilityContext value={isRouteAvailable}>
      {/* Screen readers can focus a text field without a touch event, so the focus counts as activity too. */}
      <View style={styles.window} collapsable={false} {...screenTaps} onFocus={noteActivity}>
        <Stack.Navigator screenOptions={screenOptions}>
          {/* A new key closes all open screens, so that no screen stays open for the next member or visit. */}
          <Stack.Group navigationKey={stage}>
            {startScreen && <Stack.Screen {...startScreen} />}
            {!startScreen && isSignedIn && (
              <Stack.Screen name="BottomTabNavigator" component={BottomTabNavigator} options={NO_HEADER} />
            )}
            {screens}
            {alwaysAccessible}
            <Stack.Screen {...drawerScreen} />
          </Stack.Group>
        </Stack.Navigator>
      </View>
    </RouteAvailabilityContext>
  );
});

const styles = StyleSheet.create({ window: { flex: 1, backgroundColor: Colors.WHITE } });

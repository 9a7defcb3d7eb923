import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createTestStore } from 'testing/renderApp';
import { actions } from '@/store/slices/toasts';
import { drawerScreen } from '@/ui/drawers';
import { TextComponent } from '@/ui/text/TextComponent';
import { ToastsContainer } from './ToastsContainer';

jest.useFakeTimers();

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
type Screens = { Home: undefined; ManageMFADevices: undefined; Drawer: { drawerId: string } };

const Stack = createNativeStackNavigator<Screens>();
const SCREEN = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 47, left: 0, right: 0, bottom: 34 } };
const OFFLINE = { kind: 'error', message: 'You’re offline.' } as const;

async function pass(ms: number) {
  await act(async () => jest.advanceTimersByTime(ms));
}

async function renderToasts() {
  const store = createTestStore();
  const navigation = createNavigationContainerRef<Screens>();
  await render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <SafeAreaProvider initialMetrics={SCREEN}>
          <Stack.Navigator>
            <Stack.Screen name="Home">{() => null}</Stack.Screen>
            <Stack.Screen name="ManageMFADevices">{() => <TextComponent>Your devices</TextComponent>}</Stack.Screen>
            <Stack.Screen {...drawerScreen} />
          </Stack.Navigator>
          <GestureHandlerRootView>
            <ToastsContainer />
          </GestureHandlerRootView>
        </SafeAreaProvider>
      </NavigationContainer>
    </Provider>,
  );
  return {
    throwToast: (toast: Parameters<typeof actions.throwToast>[0]) =>
      act(async () => store.dispatch(actions.throwToast(toast))),
    openScreen: () => act(async () => navigation.navigate('ManageMFADevices')),
    openDrawer: () => act(async () => navigation.navigate('Drawer', { drawerId: 'any' })),
    closeDrawer: () => act(async () => navigation.goBack()),
  };
}

test.each([
  [499, 1],
  [500, 0],
])('a toast that was thrown %i ms before another screen opens: %i left', async (ms, left) => {
  const { throwToast, openScreen } = await renderToasts();
  await throwToast(OFFLINE);
  await pass(ms);
  await openScreen();
  expect(screen.queryAllByText(OFFLINE.message)).toHaveLength(left);
});

test('a toast that a drawer throws outlives it, however slowly it leaves', async () => {
  const { throwToast, openDrawer, closeDrawer, openScreen } = await renderToasts();
  await openDrawer();
  await throwToast(OFFLINE);
  await pass(1000);
  await closeDrawer();
  expect(screen.getByText(OFFLINE.message)).toBeOnTheScreen();
  await openDrawer();
  expect(screen.queryByText(OFFLINE.message)).toBeNull();
  await throwToast(OFFLINE);
  await pass(1000);
  await openScreen();
  expect(screen.queryByText(OFFLINE.message)).toBeNull();
});

test.each([
  ['far enough up', -20, 0],
  ['not far enough', -19, 1],
  ['down', 60, 1],
])('a toast is swiped %s', async (_name, movement, left) => {
  const { throwToast } = await renderToasts();
  await throwToast(OFFLINE);
  const finger = createGestureController('toast-swipe');
  // The translation is counted from where the swipe was recognised, here at half the way.
  const moved = { absoluteY: 100 + movement, translationY: movement / 2 };
  await act(async () => {
    finger.begin({ absoluteY: 100 });
    finger.activate({ absoluteY: 100 + movement / 2 });
    finger.update(moved);
    finger.end(moved);
  });
  await pass(0);
  expect(screen.queryAllByText(OFFLINE.message)).toHaveLength(left);
});

test('a toast leads to a screen and goes', async () => {
  const { throwToast } = await renderToasts();
  const navigationAction = { label: 'Manage devices', routeName: 'ManageMFADevices' };
  await throwToast({ kind: 'info', message: 'A device was added.', navigationAction });
  await user.press(screen.getByRole('button', { name: 'Manage devices' }));
  expect(screen.getByText('Your devices')).toBeOnTheScreen();
  expect(screen.queryByText('A device was added.')).toBeNull();
});

test('a screen reader speaks each toast once, however often it is thrown', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  const { throwToast } = await renderToasts();
  await throwToast(OFFLINE);
  await throwToast(OFFLINE);
  expect(announce.mock.calls).toEqual([[OFFLINE.message]]);
});

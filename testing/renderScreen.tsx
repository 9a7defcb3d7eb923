/*
 * Renders a screen as the only route of a real native stack, inside the app's providers. Opening
 * another screen is therefore an action that no navigator handles, and the container's
 * `onUnhandledAction` records its payload instead.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName, RouteParameters, ScreenProps } from '@/hooks/navigation/routes';
import { createTestStore, renderInApp } from './renderApp';

const Stack = createNativeStackNavigator();

/** Draws one screen as the navigator would. `opened` lists the screens that it opens, each with its parameters. */
export async function renderScreen<Name extends RouteName>(
  name: Name,
  Screen: ComponentType<ScreenProps<Name>>,
  params: RouteParameters[Name],
  store = createTestStore(),
) {
  // Returned as the same array that the handler fills, so it also shows screens opened after
  // rendering.
  const opened: object[] = [];
  // Actions without a payload, such as going back, aren't recorded.
  const rendered = await renderInApp(
    <NavigationContainer onUnhandledAction={({ payload }) => payload && opened.push(payload)}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={name} initialParams={params}>
          {() => <Screen route={{ params }} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    store,
  );
  return { ...rendered, opened };
}

/*
 * Checks headers inside a real navigation container: which screens get a back button, how
 * overrides combine with the default options and which headers are drawn again after a push. The
 * last test renders just the share button and lets it fail.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { renderInApp } from 'testing/renderApp';
import { Button } from '@/ui/buttons/Button';
import { createScreenOptions } from './createScreenOptions';
import { ShareButton } from './ShareButton';

/**
 * Accepts any screen name, and no screen takes parameters.
 */
const Stack = createNativeStackNavigator<{ [name: string]: undefined }>();

test('every screen except the first has a back button', async () => {
  await render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={createScreenOptions({ animation: 'none' })}>
        <Stack.Screen name="Accounts">
          {({ navigation }) => <Button label="Open" onPress={() => navigation.navigate('Account')} />}
        </Stack.Screen>
        <Stack.Screen name="Account">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // There is nothing to go back to on the first screen, so `headerLeft` gets a false `canGoBack`
  // and renders an empty element.
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Open' }));
  await userEvent.press(screen.getByRole('button', { name: 'Back' }));
  // The button is gone again, which also shows that the press returned to the first screen.
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
});

test('an overridden screen option replaces the whole default value, including nested styles', () => {
  // The title style has only a color. If styles were merged, the default font size of 16 would
  // remain and the comparison would fail.
  const overrides = { title: '', headerTitleStyle: { color: 'red' } };
  expect(createScreenOptions(overrides)()).toEqual({ ...createScreenOptions()(), ...overrides });
});

test('opening a screen doesn’t re-render the headers of screens further down in the navigation stack', async () => {
  const drawn: string[] = [];
  // Stands in for the whole header and notes the route name each time it is drawn.
  const drawHeader = ({ route }: { route: { name: string } }) => {
    drawn.push(route.name);
    return null;
  };
  const navigation = createNavigationContainerRef<ReactNavigation.RootParamList>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={createScreenOptions({ header: drawHeader })}>
        {['Accounts', 'Account', 'Transfer', 'Review'].map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigation.dispatch(StackActions.push('Account')));
  await act(async () => navigation.dispatch(StackActions.push('Transfer')));
  // Forgets the draws of the first two pushes, so the list holds only those caused by opening
  // "Review".
  drawn.length = 0;
  await act(async () => navigation.dispatch(StackActions.push('Review')));
  // "Accounts" is now three levels below the top.
  expect(drawn).not.toContain('Accounts');
  // Proves that draws are still recorded, without which the check above would pass for no reason.
  expect(drawn).toContain('Review');
});

test('a failed attempt to share a file shows an error', async () => {
  await renderInApp(<ShareButton assetUri="file:///gone.pdf" />);
  await userEvent.press(screen.getByRole('button', { name: 'Share' }));
  expect(await screen.findByText('This file could not be shared. Please try again.')).toBeOnTheScreen();
});

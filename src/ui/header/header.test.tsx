import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen, userEvent } from '@testing-library/react-native';
import { renderInApp } from 'testing/renderApp';
import { Button } from '@/ui/buttons/Button';
import { createScreenOptions } from './createScreenOptions';
import { ShareButton } from './ShareButton';

const Stack = createNativeStackNavigator<{ Accounts: undefined; Account: undefined }>();

test('every screen but the first has a way back', async () => {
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
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Open' }));
  await userEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
});

test('an override replaces the default of its name whole', () => {
  const navigation = { goBack() {} };
  const defaults = createScreenOptions()({ navigation });
  const headerTitleStyle = { color: 'red' };
  const options = createScreenOptions({ title: '', headerTitleStyle })({ navigation });
  expect({ ...options, headerLeft: undefined }).toEqual({
    ...defaults,
    headerLeft: undefined,
    title: '',
    headerTitleStyle,
  });
});

test('a file that cannot be shared is told of', async () => {
  await renderInApp(<ShareButton assetUri="file:///gone.pdf" />);
  await userEvent.press(screen.getByRole('button', { name: 'Share' }));
  expect(await screen.findByText('This file could not be shared. Please try again.')).toBeOnTheScreen();
});

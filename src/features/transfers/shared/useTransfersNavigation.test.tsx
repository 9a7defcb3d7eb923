import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useTransfersNavigation } from './useTransfersNavigation';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();

let leave: ReturnType<typeof useTransfersNavigation>;

function Top() {
  leave = useTransfersNavigation();
  return null;
}

const NAMES = ['BottomTabNavigator', 'Account', 'AnyTransfer', 'Transfer', 'TransferReview'];

test.each<['exit' | 'openMenu', from: string[], to: string[]]>([
  ['exit', ['BottomTabNavigator', 'Transfer', 'TransferReview'], ['BottomTabNavigator']],
  ['exit', ['BottomTabNavigator', 'AnyTransfer', 'Transfer', 'TransferReview'], ['BottomTabNavigator']],
  ['exit', ['BottomTabNavigator', 'Account', 'Transfer', 'TransferReview'], ['BottomTabNavigator', 'Account']],
  ['exit', ['BottomTabNavigator', 'Account', 'AnyTransfer', 'TransferReview'], ['BottomTabNavigator', 'Account']],
  ['exit', ['Transfer', 'TransferReview'], ['Transfer', 'TransferReview']],
  ['openMenu', ['BottomTabNavigator', 'Account', 'TransferReview'], ['BottomTabNavigator', 'AnyTransfer']],
])('%s leads from %j to %j', async (way, from, to) => {
  const routes = from.map((name) => ({ name }));
  await render(
    <NavigationContainer ref={navigation} initialState={{ index: routes.length - 1, routes }}>
      <Stack.Navigator>
        {NAMES.map((name) => (
          <Stack.Screen key={name} name={name} component={name === 'TransferReview' ? Top : () => null} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => leave[way]());
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(to);
});

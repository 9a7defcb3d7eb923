import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { forgetPhoneMemory, getPhoneMemory } from 'testing/phoneMemory';
import { renderInApp } from 'testing/renderApp';
import { actions, reducer, selectPromptRating } from '@/store/slices/appRating';
import { Button } from '@/ui/buttons/Button';
import { drawerScreen } from '@/ui/drawers';
import { useAppRating } from './useAppRating';

beforeEach(forgetPhoneMemory);
afterEach(() => jest.restoreAllMocks());

const Stack = createNativeStackNavigator<{ Transfer: undefined; Drawer: { drawerId: string } }>();

function Transfer() {
  const tryRatingPrompt = useAppRating();
  return <Button label="Send" onPress={tryRatingPrompt} />;
}

const renderTransfer = () =>
  renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Transfer" component={Transfer} />
        <Stack.Screen {...drawerScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

test('the occasions become rarer, and end with the first answer', () => {
  let appRating = reducer(undefined, { type: 'start' });
  const occasions: number[] = [];
  for (let event = 1; event <= 20; event += 1) {
    if (selectPromptRating({ appRating })) {
      occasions.push(event);
    }
    appRating = reducer(appRating, actions.incrementEventAppRating());
  }
  expect(occasions).toEqual([1, 2, 4, 8, 16]);
  const fresh = reducer(undefined, { type: 'start' });
  for (const answer of [actions.submitAppRating(), actions.declineAppRating()]) {
    expect(selectPromptRating({ appRating: reducer(fresh, answer) })).toBe(false);
  }
});

test('a willing member is asked by the phone itself, and never again', async () => {
  getPhoneMemory().reviewCount = 0;
  const { store } = await renderTransfer();
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await fireEvent.press(await screen.findByRole('button', { name: "Let's go!" }));
  await waitFor(() => expect(getPhoneMemory().reviewCount).toBe(1));
  expect(selectPromptRating(store.getState())).toBe(false);
});

test('a phone without a question of its own opens the store, and a failure is told', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('refused'));
  await renderTransfer();
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await fireEvent.press(await screen.findByRole('button', { name: "Let's go!" }));
  expect(await screen.findByText(/trouble opening app review at this time/)).toBeVisible();
  expect(openURL).toHaveBeenCalledWith('https://apps.apple.com/us/app/id1000000001');
});

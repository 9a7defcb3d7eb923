import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, signIn } from 'testing/renderApp';
import { renderScreen } from 'testing/renderScreen';
import { AccountScreen } from './AccountScreen';

const bank = setupPracticeBank();

// Every text that the institution leaves to the application is told as a warning.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

async function openAccount(id: string, username = 'ada') {
  const store = createTestStore();
  await signIn(store, username);
  store.dispatch({ type: 'institution/upsert', payload: { features: { ach: true, recent_wires_business: true } } });
  return renderScreen('Account', AccountScreen, { id }, store);
}

test('an account shows what there is to spend, what is held, and its history with the pending first', async () => {
  const { opened } = await openAccount('ada-checking');
  expect(await screen.findByTestId('headline-value')).toHaveTextContent(/^\$[\d,]+\.\d\d$/);
  expect(await screen.findByRole('header', { name: 'Holds' })).toBeOnTheScreen();
  const rows = await screen.findAllByTestId('transaction-row');
  expect(rows[0]).toHaveTextContent(/^Corner CoffeePending-\$4\.35/);
  await userEvent.press(screen.getByRole('button', { name: 'Transfer funds' }));
  expect(opened).toEqual([{ name: 'Transfer', params: { fromAccount: { id: 'ada-checking' } }, pop: true }]);
});

test('a card shows what is owed and what is due, and can be paid', async () => {
  await openAccount('ada-card');
  await waitFor(() => expect(screen.getAllByTestId('headline-title')).toHaveLength(2));
  expect(screen.getByText(/^Minimum payment \(due /)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Make a payment' })).toBeOnTheScreen();
});

test("a business sees its own wires where a member's are switched off", async () => {
  await openAccount('birch-operating', 'carl');
  await userEvent.press(await screen.findByRole('header', { name: 'Recent wires' }));
  expect(screen.getByText('Wire to Kingdom Timber')).toBeOnTheScreen();
  expect(screen.getByText('$18,750.00')).toBeOnTheScreen();
  await openAccount('ada-checking');
  await screen.findAllByTestId('transaction-row');
  expect(await bank.requests('wires')).toHaveLength(1);
});

test('an account that nobody has heard of is looked for, and then said to be missing', async () => {
  await openAccount('tom-checking');
  expect(screen.getByText('Please wait while we update your information')).toBeOnTheScreen();
  expect(await screen.findByText('We could not find this account.')).toBeOnTheScreen();
});

const Stack = createNativeStackNavigator<{ Account: { id: string } }>();
const navigation = createNavigationContainerRef<{ Account: { id: string } }>();

test('the next account on the same screen is asked for at once, however slow the last one was', async () => {
  const store = createTestStore();
  await signIn(store);
  const pathOf = (id: string) => `accounts/${id}/transactions/?q=+is%3Asettled&per_page=40`;
  await bank.disturb({ path: pathOf('ada-savings'), delayMs: 3000 });
  await renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Account" component={AccountScreen} initialParams={{ id: 'ada-savings' }} />
      </Stack.Navigator>
    </NavigationContainer>,
    store,
  );
  await screen.findByTestId('headline-value');
  await act(async () => navigation.navigate('Account', { id: 'ada-card' }));
  await waitFor(async () => expect(await bank.requests(pathOf('ada-card'))).toHaveLength(1));
  expect((await screen.findAllByTestId('transaction-row'))[0]).toHaveTextContent(/^The Covered Bridge/);
});

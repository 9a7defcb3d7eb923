import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, signIn } from 'testing/renderApp';
import type { RouteParameters } from '@/hooks/navigation/routes';
import type { AppStore } from '@/store/setupStore';
import { fetchAccounts } from '@/store/thunks/fetches';
import { drawerScreen } from '@/ui/drawers';
import { AccountSelect } from './accounts/AccountSelect';
import { TransferFundsDetails } from './details/TransferFundsDetails';
import { TransferReview } from './review/TransferReview';

const bank = setupPracticeBank();
const Stack = createNativeStackNavigator<ParamListBase & { Drawer: { drawerId: string } }>();
const navigation = createNavigationContainerRef<ParamListBase>();

// Every text that the institution leaves to the application is told as a warning.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const Nothing = () => null;

async function openFlow(params: RouteParameters['TransferFundsHome'], features: Record<string, boolean> = {}) {
  const store = createTestStore();
  await signIn(store);
  store.dispatch({
    type: 'institution/upsert',
    payload: { ach_allows_push: true, features: { ach: true, ...features } },
  });
  await act(async () => store.dispatch(fetchAccounts()));
  await renderInApp(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="BottomTabNavigator" component={Nothing} />
        <Stack.Screen name="TransferFundsHome">{() => <AccountSelect route={{ params }} />}</Stack.Screen>
        <Stack.Screen name="TransferFundsDetails" component={TransferFundsDetails} />
        <Stack.Screen name="TransferFundsReview" component={TransferReview} />
        <Stack.Screen {...drawerScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
    store,
  );
  await act(async () => navigation.navigate('TransferFundsHome'));
  await waitFor(() => expect(store.getState().limits.data).toHaveProperty('fednow_send'));
  return store;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const typeAmount = (amount: string) => fireEvent.changeText(screen.getByTestId('loan-amount-input'), amount);
const reach = (name: string) => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(name));

const CHECKING = { id: 'ada-checking' };
const SAVINGS = { id: 'ada-savings' };
const MORTGAGE = { id: 'ada-mortgage' };
const ELSEWHERE = { id: 'ada-champlain' };

const WITH_LOANS = { enable_loans_in_transfer_flow: true };

test.each<[string, RouteParameters['TransferFundsHome'], features: Record<string, boolean>, filledIn: string[]]>([
  ['the account from which the member came', { fromAccount: CHECKING }, {}, ['Everyday Checking - 3817']],
  ['no account that cannot pay', { fromAccount: { id: 'ada-certificate' } }, {}, []],
  ['no loan', { toAccount: MORTGAGE }, {}, []],
  ['a loan where that is allowed', { toAccount: MORTGAGE }, WITH_LOANS, ['Home Mortgage - 0046']],
])('the first step fills in %s', async (_name, params, features, filledIn) => {
  await openFlow(params, features);
  expect(screen.queryAllByText(/ - \d{4}$/).map(({ props }) => props.children)).toEqual(filledIn);
});

test('more than may go to another bank goes no further', async () => {
  await openFlow({ fromAccount: CHECKING, toAccount: ELSEWHERE });
  await typeAmount('$5,000.01');
  await press('Continue');
  expect(
    await screen.findByText('Transfer exceeds your available balance or remaining transfer limits.'),
  ).toBeOnTheScreen();
  await typeAmount('$5,000.00');
  await press('Continue');
  await reach('TransferFundsDetails');
});

describe('on the review', () => {
  /** The receipt is there, and so is everything that is fetched anew with it. */
  async function receives(store: AppStore) {
    expect(await screen.findByText('Transfer receipt')).toBeOnTheScreen();
    await waitFor(() => expect(store.getState().limits.data).toHaveProperty('wire'));
  }

  async function openReview() {
    const store = await openFlow({ fromAccount: CHECKING, toAccount: SAVINGS });
    await typeAmount('$19.99');
    await press('Continue');
    await reach('TransferFundsDetails');
    await press('Continue');
    await reach('TransferFundsReview');
    return store;
  }

  test('two presses send one transfer, and nobody leaves before its receipt', async () => {
    const store = await openReview();
    await bank.disturb({ path: 'transfers/', delayMs: 500 });
    const { onClick } = screen.getByRole('button', { name: 'Send money' }).props;
    await act(async () => {
      onClick();
      onClick();
    });
    await act(async () => navigation.goBack());
    expect(navigation.getCurrentRoute()?.name).toBe('TransferFundsReview');
    await receives(store);
    expect(await act(() => bank.transfers())).toHaveLength(1);

    // The phone's own way back tells the drawer nothing.
    await act(async () => navigation.goBack());
    await reach('BottomTabNavigator');
    expect(store.getState().transfers.transferState).toBeUndefined();
  });

  test('a refusal lets the member try again, under a new key', async () => {
    const store = await openReview();
    const body = { errors: [{ code: 'closed', description: 'We are closed.' }], warnings: [] };
    await bank.disturb({ path: 'transfers/', answer: { status: 400, body } });
    await press('Send money');
    expect(await screen.findByText('We are closed.')).toBeOnTheScreen();
    await press('Send money');
    await receives(store);
    const keys = (await act(() => bank.requests('transfers/'))).map(({ headers }) => headers['idempotency-key']);
    expect(new Set(keys).size).toBe(2);
  });
});

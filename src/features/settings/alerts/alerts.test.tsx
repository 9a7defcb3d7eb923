import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren, useEffect } from 'react';
import { AppState } from 'react-native';
import { useSelector } from 'react-redux';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { tap } from 'testing/tap';
import { waitOneSecond } from 'testing/waitOneSecond';
import { entities, type InstitutionRecord, modules } from '@/library';
import * as pushMessaging from '@/platform/pushMessaging';
import { selectAuthdFetchApi, selectToken, actions as sessionActions } from '@/store/slices/session';
import { fetchAccounts } from '@/store/thunks/fetches';
import { logoutGracefully } from '@/store/thunks/session';
import { AlertsNavigator } from './AlertsNavigator';
import { CreateCustomAlertScreen } from './custom/CreateCustomAlertScreen';
import { CustomAlertsScreen } from './custom/CustomAlertsScreen';
import { AlertRuleScreen } from './rule/AlertRuleScreen';

const bank = setupPracticeBank();

const ALL: InstitutionRecord = {
  account_alerts_eligible_product_types: ['checking'],
  features: { enhanced_alerts: true, periodic_alerts: true, phone_change: true, push_notifications: true },
};

beforeEach(() => {
  jest.spyOn(pushMessaging, 'checkForNotificationsPermission').mockResolvedValue(true);
  jest.spyOn(pushMessaging.pushMessaging, 'isAvailable').mockReturnValue(true);
});

const openRule = (key: string) =>
  openScreen('AlertRule', AlertRuleScreen, { key }, { member: 'ada', institution: ALL, below: ['AlertsMenu'] });

const getSwitch = () => screen.getByRole('switch');
const typeAmount = (text: string) => fireEvent.changeText(screen.getByTestId('amount-input'), text);
const leave = () => act(async () => navigation.goBack());

async function listSent(method: string, partition = 'account') {
  const requests = await bank.requests();
  return requests.filter((request) => request.method === method && request.path.startsWith(`alerts/${partition}/`));
}

test.each([
  ['once it is on', false],
  ['before the bank has answered', true],
])('a low-balance alert is switched on, changed twice and left at once, %s', async (_name, isHeld) => {
  await openRule('low_available_balance');
  await bank.disturb({ path: 'alerts/account/', method: 'POST', isHeld });
  await userEvent.press(getSwitch());
  expect(getSwitch()).toBeChecked();
  if (!isHeld) {
    await waitFor(() => expect(getSwitch()).toBeEnabled());
  }
  await typeAmount('$7.00');
  await typeAmount('$1.15');
  await leave();
  await bank.goOn();
  await waitFor(async () => expect(await listSent('PUT')).toHaveLength(1));
  expect((await listSent('POST'))[0]?.body).toMatchObject({ threshold_amount: 500, rrule: null });
  expect((await listSent('PUT'))[0]?.body).toMatchObject({ threshold_amount: 1.15, rrule: null });
});

/** The overview, from which rules and custom alerts really open. */
async function openAlerts(institution = ALL) {
  const screens = {
    AlertRule: AlertRuleScreen,
    CustomAlerts: CustomAlertsScreen,
    CreateCustomAlert: CreateCustomAlertScreen,
  };
  const surroundings = { member: 'ada', institution, given: [fetchAccounts()], screens };
  return openScreen('AlertsMenu', AlertsNavigator, undefined, surroundings);
}

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

test('an alert that is on shows what the bank has of it, and nothing is sent unless the member edits it', async () => {
  await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  expect(await screen.findByDisplayValue('$500.00')).toBeOnTheScreen();
  await leave();
  await press(/^Outgoing transaction.*On$/);
  await typeAmount('');
  expect(screen.getByTestId('amount-input')).toHaveDisplayValue('');
  await leave();
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
  expect((await listSent('PUT', 'transaction'))[0]?.body).toMatchObject({ transaction_query: null });
});

test('an alert that is switched off takes its waiting edit along, and no late reply brings it back', async () => {
  const { store } = await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  const [alert] = entities.alerts.selectAllAlerts(store.getState());
  await bank.disturb({ path: `alerts/transaction/${alert?.id}/`, method: 'PUT', isHeld: true });
  await typeAmount('$7.00');
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
  await typeAmount('$8.00');
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  await bank.goOn();
  await act(() => new Promise((resolve) => setTimeout(resolve, 1700)));
  expect(getSwitch()).not.toBeChecked();
  expect(entities.alerts.selectAllAlerts(store.getState())).toEqual([]);
  expect(await listSent('PUT', 'transaction')).toHaveLength(1);
});

test('a refused switch moves back, and what was edited before is saved all the same', async () => {
  const { store } = await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  const [alert] = entities.alerts.selectAllAlerts(store.getState());
  await bank.disturb({ path: `alerts/transaction/${alert?.id}/`, method: 'DELETE', answer: { status: 500 } });
  await typeAmount('$7.00');
  await userEvent.press(getSwitch());
  expect(await screen.findByText('Could not deactivate alert. Please try again.')).toBeOnTheScreen();
  expect(getSwitch()).toBeChecked();
  await leave();
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
});

/** Opens the alert that Ada has, as the bank knows it. */
async function openDebit() {
  const { store } = await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  const [alert] = entities.alerts.selectAllAlerts(store.getState());
  return { store, alert, path: `alerts/transaction/${alert?.id}/` };
}

const wait = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

test.each([
  ['once the alert is on', false],
  ['before the bank has answered', true],
])('what can’t be saved is said, also to whoever leaves it so %s', async (_name, isHeld) => {
  await openRule('low_available_balance');
  await bank.disturb({ path: 'alerts/account/', method: 'POST', isHeld });
  await userEvent.press(getSwitch());
  if (isHeld) {
    await typeAmount('');
  } else {
    await waitFor(() => expect(getSwitch()).toBeEnabled());
    await typeAmount('');
    expect(await screen.findByText('Please enter an amount.')).toBeOnTheScreen();
  }
  await leave();
  await bank.goOn();
  expect(await screen.findByText(/^Could not save your changes/)).toBeOnTheScreen();
  await wait(500);
  expect(await listSent('PUT')).toEqual([]);
});

/** The application, which takes its screens away with the session. */
function WhileSignedIn({ children }: PropsWithChildren) {
  return useSelector(selectToken) && children;
}

test('nobody who has signed out is told of an alert', async () => {
  const surroundings = { member: 'ada', institution: ALL, wrapper: WhileSignedIn };
  const { store } = await openScreen('AlertRule', AlertRuleScreen, { key: 'low_available_balance' }, surroundings);
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  await typeAmount('');
  await act(async () => {
    store.dispatch(logoutGracefully());
  });
  await wait(50);
  expect(store.getState().toasts).toEqual({});
});

test('whoever types the same once more after a failure has it saved', async () => {
  const { path } = await openDebit();
  await bank.disturb({ path, method: 'PUT', answer: { status: 500 } });
  await typeAmount('$7.00');
  expect(await screen.findByText(/^Could not save your changes/)).toBeOnTheScreen();
  await typeAmount('$0.70');
  await typeAmount('$7.00');
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(2));
});

test('an edit is sent before the application goes into the background', async () => {
  jest.mocked(AppState.addEventListener).mockClear();
  await openDebit();
  await typeAmount('$7.00');
  await act(async () => {
    for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
      listener('active');
      listener('background');
    }
  });
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1), { timeout: 1200 });
});

test.each([
  ['an edit', () => typeAmount('$7.00')],
  ['the switch', () => userEvent.press(getSwitch())],
])('an alert that was switched off elsewhere is off as soon as %s finds out', async (_name, change) => {
  const { store, path } = await openDebit();
  await selectAuthdFetchApi(store.getState())(path, { method: 'DELETE', isJsonResponse: false });
  await change();
  await waitFor(() => expect(entities.alerts.selectAllAlerts(store.getState())).toEqual([]));
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  expect(getSwitch()).not.toBeChecked();
  expect(screen.queryByText(/^Could not deactivate/)).toBeNull();
});

test('who edits the amount leaves the channel as another device has set it meanwhile', async () => {
  const { store, alert, path } = await openDebit();
  const { id: _id, ...payload } = { ...alert, delivery_channels: ['sms'] };
  await selectAuthdFetchApi(store.getState())(path, { method: 'PUT', payload });
  for (const amount of ['7', '8']) {
    await typeAmount(`$${amount}.00`);
    const expected = { delivery_channels: ['sms'], transaction_query: `amount>${amount}` };
    await waitFor(() => expect(entities.alerts.selectAllAlerts(store.getState())).toMatchObject([expected]));
  }
});

test('who takes an edit back while it is being saved has the alert as it was', async () => {
  const { store, path } = await openDebit();
  await bank.disturb({ path, method: 'PUT', isHeld: true });
  await typeAmount('$7.00');
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
  await typeAmount('$500.00');
  await leave();
  await bank.goOn();
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(2));
  await wait(200);
  expect(entities.alerts.selectAllAlerts(store.getState())).toMatchObject([{ transaction_query: 'amount>500' }]);
});

test('no gateway switches an alert off', async () => {
  const { path } = await openDebit();
  await bank.disturb({ path, method: 'DELETE', answer: { status: 404, body: '<h1>Not found</h1>' } });
  await userEvent.press(getSwitch());
  expect(await screen.findByText(/^Could not deactivate/)).toBeOnTheScreen();
  expect(getSwitch()).toBeChecked();
});

test('a list from before an edit doesn’t take the edit back', async () => {
  const { store, alert } = await openDebit();
  await typeAmount('$7.00');
  const body = { results: [alert] };
  await bank.disturb({ path: 'alerts/transaction/', method: 'GET', delayMs: 500, answer: { status: 200, body } });
  await leave();
  await wait(900);
  expect(entities.alerts.selectAllAlerts(store.getState())).toMatchObject([{ transaction_query: 'amount>7' }]);
});

test('whoever comes back while an alert is being switched on finds it so', async () => {
  await openAlerts();
  await bank.disturb({ path: 'alerts/transaction/', method: 'POST', isHeld: true });
  await press('Incoming transaction');
  await userEvent.press(getSwitch());
  await leave();
  await press('Incoming transaction');
  expect(getSwitch()).toBeChecked();
  expect(getSwitch()).toBeDisabled();
  await bank.goOn();
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  expect(getSwitch()).toBeChecked();
});

test('a refused switch leaves the next alert as it is', async () => {
  const { path } = await openDebit();
  await leave();
  await press('Incoming transaction');
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  await leave();
  await press(/^Outgoing transaction.*On$/);
  await typeAmount('$7.00');
  await bank.disturb({ path, method: 'DELETE', isHeld: true, answer: { status: 500 } });
  await userEvent.press(getSwitch());
  await leave();
  await press(/^Incoming transaction.*On$/);
  await bank.goOn();
  expect(await screen.findByText(/^Could not deactivate/)).toBeOnTheScreen();
  expect(screen.getByTestId('amount-input')).toHaveDisplayValue('$200.00');
});

test('an alert is on when only the bank’s answer got lost', async () => {
  await openAlerts();
  await press('Incoming transaction');
  await bank.disturb({ path: 'alerts/transaction/', method: 'POST', connection: 'cut' });
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  await waitFor(() => expect(getSwitch()).toBeChecked());
  expect(screen.queryByText(/^Could not activate/)).toBeNull();
});

test('while the bank can’t tell which alerts are on, the overview says so', async () => {
  await bank.disturb({ path: 'alerts/transaction/', answer: { status: 500 } });
  await openAlerts();
  await press(/^We cannot tell which of your alerts are on/);
  expect(await screen.findByRole('button', { name: /^Outgoing transaction.*On$/ })).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(/^We cannot tell/)).toBeNull());
});

test('whoever comes back to alerts that couldn’t be told finds them by then', async () => {
  await bank.disturb({ path: 'alerts/transaction/', answer: { status: 500 } });
  await openAlerts();
  expect(await screen.findByText(/^We cannot tell/)).toBeVisible();
  await press('Balance below');
  await leave();
  expect(await screen.findByRole('button', { name: /^Outgoing transaction.*On$/ })).toBeOnTheScreen();
  expect(screen.queryByText(/^We cannot tell/)).toBeNull();
});

test('an alert of which nobody could tell whether it is on has no switch until the bank has told', async () => {
  await bank.disturb({ path: 'alerts/transaction/', answer: { status: 500 }, times: 2 });
  await openAlerts();
  await press('Outgoing transaction');
  expect(await screen.findByRole('button', { name: /^We cannot tell/ })).toBeVisible();
  expect(screen.queryByRole('switch')).toBeNull();
  await press(/^We cannot tell/);
  expect(await screen.findByRole('switch')).toBeChecked();
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  expect(getSwitch()).not.toBeChecked();
});

test('a channel that can’t reach the member is taken out, but never the last one', async () => {
  jest.mocked(pushMessaging.checkForNotificationsPermission).mockResolvedValue(false);
  const { store } = await openAlerts();
  await act(async () => {
    store.dispatch(sessionActions.updateUser({ id: 'member-ada' }));
  });
  expect(await screen.findByText('Push notifications are currently turned off.')).toBeOnTheScreen();
  await press('Incoming transaction');
  await userEvent.press(getSwitch());
  await waitFor(async () => expect(await listSent('POST', 'transaction')).toHaveLength(1));
  expect((await listSent('POST', 'transaction'))[0]?.body).toMatchObject({ delivery_channels: ['email'] });
  await userEvent.press(screen.getByRole('checkbox', { name: 'Email' }));
  expect(screen.getByRole('checkbox', { name: 'Email' })).toBeChecked();
  await userEvent.press(screen.getByRole('checkbox', { name: 'SMS' }));
  expect(await screen.findByText(/^Update your phone number in profile settings/)).toBeOnTheScreen();
});

test('a build that gets no messages offers none', async () => {
  jest.mocked(pushMessaging.pushMessaging.isAvailable).mockReturnValue(false);
  jest.mocked(pushMessaging.checkForNotificationsPermission).mockResolvedValue(false);
  await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  expect(screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel)).toEqual(['SMS', 'Email']);
});

test('where no account can be watched, no alert that watches one is offered', async () => {
  await openAlerts({ features: ALL.features });
  expect(await screen.findByRole('button', { name: 'Incoming transaction' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Balance below' })).toBeNull();
  await press('Custom alerts');
  expect(await screen.findAllByRole('button', { name: 'Delete this alert' })).not.toHaveLength(0);
  expect(screen.queryByRole('button', { name: 'Create an alert' })).toBeNull();
});

test('custom alerts are sentences, of which one can go', async () => {
  await openAlerts();
  await press('Custom alerts');
  const sentence = 'Email me when a transaction is greater than $1,000.00 for my Everyday Checking-3817.';
  expect(await screen.findByText(sentence)).toBeOnTheScreen();
  const deleteFirst = () => tap(screen.getAllByRole('button', { name: 'Delete this alert' })[0]);
  await waitOneSecond();
  await deleteFirst();
  expect(await screen.findByText('Alert deleted.')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(sentence)).toBeNull());
  // By now the next one stands under the finger.
  await deleteFirst();
  await waitOneSecond();
  const requests = await bank.requests();
  expect(requests.filter(({ method, path }) => method === 'DELETE' && path.startsWith('saved_searches/'))).toHaveLength(
    1,
  );
});

function FilledCustomAlert() {
  const { setFieldValue } = modules.customAlerts.useCustomAlertForm().form;
  useEffect(() => {
    setFieldValue('accounts', null);
    setFieldValue('description', 'coffee');
  }, [setFieldValue]);
  return <CreateCustomAlertScreen />;
}

test('two presses of one moment create one custom alert', async () => {
  await openScreen('CreateCustomAlert', FilledCustomAlert, undefined, { member: 'ada', below: ['CustomAlerts'] });
  const { onClick } = screen.getByRole('button', { name: 'Create an alert' }).props;
  await act(async () => {
    onClick({ stopPropagation() {} });
    onClick({ stopPropagation() {} });
  });
  expect(await screen.findByText('Alert saved.')).toBeOnTheScreen();
  expect(await bank.requests('saved_searches/')).toHaveLength(1);
});

test('a custom alert is saved when only the bank’s answer got lost', async () => {
  await openScreen('CreateCustomAlert', FilledCustomAlert, undefined, { member: 'ada', below: ['CustomAlerts'] });
  await bank.disturb({ path: 'saved_searches/', method: 'POST', connection: 'cut' });
  await press('Create an alert');
  expect(await screen.findByText('Alert saved.')).toBeOnTheScreen();
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('CustomAlerts'));
});

test('an alert of an overdrawn account watches for a balance below nothing', async () => {
  await openScreen('CreateCustomAlert', FilledCustomAlert, undefined, { member: 'ada', below: ['CustomAlerts'] });
  const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  await type('Balance less than', '0');
  await type('Balance less than', '$0.000');
  await type('Amount greater than', '5');
  await type('Amount greater than', '$');
  expect(screen.getByLabelText('Amount greater than')).toHaveDisplayValue('');
  await press('Create an alert');
  expect(await screen.findByText('Alert saved.')).toBeOnTheScreen();
  expect((await bank.requests('saved_searches/'))[0]?.body).toMatchObject({ query: 'balance<0 coffee' });
});

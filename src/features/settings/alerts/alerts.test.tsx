/*
 * Runs the alert screens against a practice bank and checks what the member sees, which requests
 * the bank received and which alerts the store holds. A test opens a screen, uses it through
 * helpers such as `press`, `typeAmount` and `leave`, and then looks at the outcome. Calls to
 * `bank.disturb` make chosen requests slow, rejected, held or cut off, so they have to come before
 * the action that sends the request. A held response stays pending until `bank.goOn`. Turning an
 * alert on sends a POST, editing it a PUT and turning it off a DELETE.
 */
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

/**
 * The tests compare exact numbers of requests, so they rely on a record that starts empty for each
 * test.
 */
const bank = setupPracticeBank();

/**
 * Offers everything these tests need. Without the eligible product types, the alerts for accounts
 * disappear from the overview, which a later test uses by passing only `features`.
 */
const ALL: InstitutionRecord = {
  account_alerts_eligible_product_types: ['checking'],
  features: { enhanced_alerts: true, periodic_alerts: true, phone_change: true, push_notifications: true },
};

beforeEach(() => {
  // By default push can deliver, so no channel is deselected behind a test's back. Tests about
  // missing permission replace these values before they open a screen.
  jest.spyOn(pushMessaging, 'checkForNotificationsPermission').mockResolvedValue(true);
  jest.spyOn(pushMessaging.pushMessaging, 'isAvailable').mockReturnValue(true);
});

/**
 * Skips the overview, but keeps it below the rule screen, so that `leave` has a screen to go back
 * to.
 */
const openRule = (key: string) =>
  openScreen('AlertRule', AlertRuleScreen, { key }, { member: 'ada', institution: ALL, below: ['AlertsMenu'] });

const getSwitch = () => screen.getByRole('switch');
/**
 * Replaces the whole text in one step, so each call counts as one edit and not as a series of
 * keystrokes.
 */
const typeAmount = (text: string) => fireEvent.changeText(screen.getByTestId('amount-input'), text);
const leave = () => act(async () => navigation.goBack());

/**
 * Counts requests as soon as the bank has received them, even if their response is still held or
 * turns out to be an error. Tests use this to wait until a save is under way.
 */
async function listSent(method: string, partition = 'account') {
  const requests = await bank.requests();
  return requests.filter((request) => request.method === method && request.path.startsWith(`alerts/${partition}/`));
}

test.each([
  ['after the alert is turned on', false],
  ['before the response', true],
])('two quick edits of a new alert are saved with one request if the member leaves %s', async (_name, isHeld) => {
  await openRule('low_available_balance');
  await bank.disturb({ path: 'alerts/account/', method: 'POST', isHeld });
  await userEvent.press(getSwitch());
  expect(getSwitch()).toBeChecked();
  // The switch is disabled while its request runs, so an enabled switch means that the response
  // has arrived. With a held response this wait would never succeed.
  if (!isHeld) {
    await waitFor(() => expect(getSwitch()).toBeEnabled());
  }
  await typeAmount('$7.00');
  await typeAmount('$1.15');
  await leave();
  // In the held case the POST is answered only now, when the screen is already gone, so the edits
  // have to outlive the screen on which they were typed.
  await bank.goOn();
  await waitFor(async () => expect(await listSent('PUT')).toHaveLength(1));
  // The POST has the initial amount of 500, because the switch was pressed before any typing. The
  // single PUT has the last amount, 1.15, so the $7.00 in between was never sent.
  expect((await listSent('POST'))[0]?.body).toMatchObject({ threshold_amount: 500, rrule: null });
  expect((await listSent('PUT'))[0]?.body).toMatchObject({ threshold_amount: 1.15, rrule: null });
});

/** Opens the alerts overview, with the real screens for alert rules and custom alerts. */
async function openAlerts(institution = ALL) {
  const screens = {
    AlertRule: AlertRuleScreen,
    CustomAlerts: CustomAlertsScreen,
    CreateCustomAlert: CreateCustomAlertScreen,
  };
  const surroundings = { member: 'ada', institution, given: [fetchAccounts()], screens };
  return openScreen('AlertsMenu', AlertsNavigator, undefined, surroundings);
}

/**
 * Waits for the button, so it can directly follow a navigation or a load. A string has to match
 * the whole label: 'Incoming transaction' finds the alert only while its label doesn't end in
 * 'On', and a pattern is needed once it does.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

test('an active alert shows its saved values, and a request is sent only after an edit', async () => {
  await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  expect(await screen.findByDisplayValue('$500.00')).toBeOnTheScreen();
  await leave();
  await press(/^Outgoing transaction.*On$/);
  await typeAmount('');
  expect(screen.getByTestId('amount-input')).toHaveDisplayValue('');
  await leave();
  // There is one request after two visits, so the first visit, which changed nothing, sent none.
  // For this alert an empty amount is valid and is saved as a null query, while a low balance
  // alert rejects it.
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
  expect((await listSent('PUT', 'transaction'))[0]?.body).toMatchObject({ transaction_query: null });
});

test('turning an alert off discards its unsaved edit, and a late response doesn’t turn it on again', async () => {
  const { store } = await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  const [alert] = entities.alerts.selectAllAlerts(store.getState());
  await bank.disturb({ path: `alerts/transaction/${alert?.id}/`, method: 'PUT', isHeld: true });
  await typeAmount('$7.00');
  // The first edit has to be on its way before the second is typed. This leaves $7.00 waiting for
  // its held response and $8.00 as the unsaved edit that turning off must discard.
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
  await typeAmount('$8.00');
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  await bank.goOn();
  // Leaves time for the late response and for a delayed save of $8.00. Without this pause, the
  // checks below would pass even if either of them did harm a moment later.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1700)));
  expect(getSwitch()).not.toBeChecked();
  expect(entities.alerts.selectAllAlerts(store.getState())).toEqual([]);
  expect(await listSent('PUT', 'transaction')).toHaveLength(1);
});

test('if the request to turn an alert off is rejected, the alert stays on and its edit is saved', async () => {
  const { store } = await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  const [alert] = entities.alerts.selectAllAlerts(store.getState());
  // The edit to $7.00 is still unsaved when the switch is pressed. As the DELETE fails, the alert
  // lives on, and the edit must not be lost with the attempt.
  await bank.disturb({ path: `alerts/transaction/${alert?.id}/`, method: 'DELETE', answer: { status: 500 } });
  await typeAmount('$7.00');
  await userEvent.press(getSwitch());
  expect(await screen.findByText('Could not deactivate alert. Please try again.')).toBeOnTheScreen();
  expect(getSwitch()).toBeChecked();
  await leave();
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
});

/** Opens the settings of an alert that is on. */
async function openDebit() {
  const { store } = await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  const [alert] = entities.alerts.selectAllAlerts(store.getState());
  return { store, alert, path: `alerts/transaction/${alert?.id}/` };
}

/**
 * Lets real time pass inside `act`, so that timers and responses can update the screens. It is
 * meant for checks that something doesn't happen, where `waitFor` would succeed at once.
 */
const wait = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

test.each([
  ['after the alert is turned on', false],
  ['before the response', true],
])('an invalid edit of a new alert shows an error if the member leaves %s', async (_name, isHeld) => {
  await openRule('low_available_balance');
  await bank.disturb({ path: 'alerts/account/', method: 'POST', isHeld });
  await userEvent.press(getSwitch());
  // While the POST is held, the member leaves without waiting for an error in the field. In the
  // other case the field shows its own error first, and the message after leaving comes in
  // addition.
  if (isHeld) {
    await typeAmount('');
  } else {
    await waitFor(() => expect(getSwitch()).toBeEnabled());
    await typeAmount('');
    expect(await screen.findByText('Please enter an amount.')).toBeOnTheScreen();
  }
  await leave();
  await bank.goOn();
  // The screen with the field is closed by now, so this message has to appear outside it.
  // Otherwise the member would believe that the empty amount was saved.
  expect(await screen.findByText(/^Could not save your changes/)).toBeOnTheScreen();
  await wait(500);
  expect(await listSent('PUT')).toEqual([]);
});

/** Unmounts the screens when the session ends, like the application. */
function WhileSignedIn({ children }: PropsWithChildren) {
  return useSelector(selectToken) && children;
}

test('no error about an alert appears after signing out', async () => {
  const surroundings = { member: 'ada', institution: ALL, wrapper: WhileSignedIn };
  const { store } = await openScreen('AlertRule', AlertRuleScreen, { key: 'low_available_balance' }, surroundings);
  await userEvent.press(getSwitch());
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  // Leaving with an empty amount normally reports that the changes couldn't be saved, as the
  // previous test shows. Here the screen is unmounted by the logout instead, and the report must
  // not follow the member out of the session.
  await typeAmount('');
  await act(async () => {
    store.dispatch(logoutGracefully());
  });
  await wait(50);
  expect(store.getState().toasts).toEqual({});
});

test('entering the same value again after a failed save sends it again', async () => {
  const { path } = await openDebit();
  await bank.disturb({ path, method: 'PUT', answer: { status: 500 } });
  await typeAmount('$7.00');
  expect(await screen.findByText(/^Could not save your changes/)).toBeOnTheScreen();
  // The detour through $0.70 makes the second $7.00 a real change of the field. The two expected
  // requests are the failed one and the one after these edits, so a failed value must not count as
  // saved.
  await typeAmount('$0.70');
  await typeAmount('$7.00');
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(2));
});

test('an unsaved edit is sent when the application goes into the background', async () => {
  // Forgets listeners that were registered earlier, so that the loop below calls only those added
  // since the alert was opened.
  jest.mocked(AppState.addEventListener).mockClear();
  await openDebit();
  await typeAmount('$7.00');
  await act(async () => {
    for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
      // Reports 'active' first, so that each listener sees a change from the foreground to the
      // background, whatever state it started from.
      listener('active');
      listener('background');
    }
  });
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1), { timeout: 1200 });
});

test.each([
  ['editing it', () => typeAmount('$7.00')],
  ['pressing its switch', () => userEvent.press(getSwitch())],
])('an alert that was turned off on another device is shown as off after %s', async (_name, change) => {
  const { store, path } = await openDebit();
  // Sends the DELETE directly with the member's session and bypasses the alert screens, so the
  // store still holds the alert. The next edit or press then meets a bank that no longer has it.
  await selectAuthdFetchApi(store.getState())(path, { method: 'DELETE', isJsonResponse: false });
  await change();
  await waitFor(() => expect(entities.alerts.selectAllAlerts(store.getState())).toEqual([]));
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  expect(getSwitch()).not.toBeChecked();
  // The member wanted the alert off and it is off, so an error would be misleading.
  expect(screen.queryByText(/^Could not deactivate/)).toBeNull();
});

test('editing an alert’s amount keeps the delivery channel that was changed on another device', async () => {
  const { store, alert, path } = await openDebit();
  // Changes the channel at the bank only, while the store keeps the old one. The id is left out of
  // the payload because the path already names the alert.
  const { id: _id, ...payload } = { ...alert, delivery_channels: ['sms'] };
  await selectAuthdFetchApi(store.getState())(path, { method: 'PUT', payload });
  // The second round proves that the channel also survives an edit that builds on the result of
  // the first. An amount of $7.00 becomes the query `amount>7`.
  for (const amount of ['7', '8']) {
    await typeAmount(`$${amount}.00`);
    const expected = { delivery_channels: ['sms'], transaction_query: `amount>${amount}` };
    await waitFor(() => expect(entities.alerts.selectAllAlerts(store.getState())).toMatchObject([expected]));
  }
});

test('an edit that is undone while it is being saved is reverted on the server', async () => {
  const { store, path } = await openDebit();
  await bank.disturb({ path, method: 'PUT', isHeld: true });
  await typeAmount('$7.00');
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(1));
  // $500.00 is the value from before the edit, so compared with that older state nothing seems to
  // have changed. The bank has already received $7.00, though, and without a second PUT it would
  // keep that amount.
  await typeAmount('$500.00');
  await leave();
  await bank.goOn();
  await waitFor(async () => expect(await listSent('PUT', 'transaction')).toHaveLength(2));
  await wait(200);
  expect(entities.alerts.selectAllAlerts(store.getState())).toMatchObject([{ transaction_query: 'amount>500' }]);
});

test('a 404 page from a gateway doesn’t turn an alert off', async () => {
  const { path } = await openDebit();
  // An HTML page doesn't show that the bank has lost the alert, so this 404 has to count as a
  // failure. Compare the alert that was turned off on another device, which is shown as off
  // without an error.
  await bank.disturb({ path, method: 'DELETE', answer: { status: 404, body: '<h1>Not found</h1>' } });
  await userEvent.press(getSwitch());
  expect(await screen.findByText(/^Could not deactivate/)).toBeOnTheScreen();
  expect(getSwitch()).toBeChecked();
});

test('an outdated list of alerts doesn’t overwrite a newer edit', async () => {
  const { store, alert } = await openDebit();
  await typeAmount('$7.00');
  const body = { results: [alert] };
  // The answer holds the alert as it was before the edit, with $500.00, and arrives after 500 ms.
  // The wait of 900 ms below goes past it, so the check sees the store after the outdated list
  // came in.
  await bank.disturb({ path: 'alerts/transaction/', method: 'GET', delayMs: 500, answer: { status: 200, body } });
  await leave();
  await wait(900);
  expect(entities.alerts.selectAllAlerts(store.getState())).toMatchObject([{ transaction_query: 'amount>7' }]);
});

test('an alert that is being turned on is shown as on when the member reopens it', async () => {
  await openAlerts();
  await bank.disturb({ path: 'alerts/transaction/', method: 'POST', isHeld: true });
  await press('Incoming transaction');
  await userEvent.press(getSwitch());
  await leave();
  await press('Incoming transaction');
  expect(getSwitch()).toBeChecked();
  // The reopened screen has to know about the request that the closed one started. If the switch
  // were enabled, a second press could send another request before the first is answered.
  expect(getSwitch()).toBeDisabled();
  await bank.goOn();
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  expect(getSwitch()).toBeChecked();
});

test('a rejected request to turn an alert off doesn’t change the alert that was opened next', async () => {
  const { path } = await openDebit();
  await leave();
  await press('Incoming transaction');
  // Both alerts have to be on: this one is the bystander, and the other one gets the rejected
  // DELETE while this one is open.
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
  // $200.00 is this alert's own amount. Neither the unsaved $7.00 nor the saved $500.00 of the
  // other alert may end up in the field when the rejection arrives.
  expect(screen.getByTestId('amount-input')).toHaveDisplayValue('$200.00');
});

test('an alert is shown as on if the bank has turned it on but the response was lost', async () => {
  await openAlerts();
  await press('Incoming transaction');
  await bank.disturb({ path: 'alerts/transaction/', method: 'POST', connection: 'cut' });
  await userEvent.press(getSwitch());
  // During the request the switch is already shown as on but disabled. Waiting until it is enabled
  // makes the next check about the outcome and not about the attempt.
  await waitFor(() => expect(getSwitch()).toBeEnabled());
  await waitFor(() => expect(getSwitch()).toBeChecked());
  expect(screen.queryByText(/^Could not activate/)).toBeNull();
});

test('if loading the alerts fails, the overview shows an error and a tap retries', async () => {
  // Without `times` the disturbance is used up by the first request, so the retry gets the real
  // list.
  await bank.disturb({ path: 'alerts/transaction/', answer: { status: 500 } });
  await openAlerts();
  await press(/^We cannot tell which of your alerts are on/);
  expect(await screen.findByRole('button', { name: /^Outgoing transaction.*On$/ })).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(/^We cannot tell/)).toBeNull());
});

test('alerts that failed to load are fetched again when the member returns to the overview', async () => {
  await bank.disturb({ path: 'alerts/transaction/', answer: { status: 500 } });
  await openAlerts();
  expect(await screen.findByText(/^We cannot tell/)).toBeVisible();
  // Only the transaction alerts failed to load, so an alert of the account partition can still be
  // opened and left again.
  await press('Balance below');
  await leave();
  expect(await screen.findByRole('button', { name: /^Outgoing transaction.*On$/ })).toBeOnTheScreen();
  expect(screen.queryByText(/^We cannot tell/)).toBeNull();
});

test('an alert whose state failed to load has no switch until a retry succeeds', async () => {
  // Both failures are used up before the tap, so the error is still there on the alert's own
  // screen and the retry then succeeds. The plain label below matches because an unknown state
  // adds no 'On'.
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

test('a delivery channel that can’t reach the member is deselected, but never the last one', async () => {
  jest.mocked(pushMessaging.checkForNotificationsPermission).mockResolvedValue(false);
  const { store } = await openAlerts();
  await act(async () => {
    // The updated user has no phone number, which rules out SMS in addition to push. Email is the
    // one channel left in the POST below.
    store.dispatch(sessionActions.updateUser({ id: 'member-ada' }));
  });
  expect(await screen.findByText('Push notifications are currently turned off.')).toBeOnTheScreen();
  await press('Incoming transaction');
  await userEvent.press(getSwitch());
  await waitFor(async () => expect(await listSent('POST', 'transaction')).toHaveLength(1));
  expect((await listSent('POST', 'transaction'))[0]?.body).toMatchObject({ delivery_channels: ['email'] });
  // Email is now the last selected channel, so this press has no effect. The press on SMS opens
  // the phone number drawer instead of selecting a channel that can't deliver.
  await userEvent.press(screen.getByRole('checkbox', { name: 'Email' }));
  expect(screen.getByRole('checkbox', { name: 'Email' })).toBeChecked();
  await userEvent.press(screen.getByRole('checkbox', { name: 'SMS' }));
  expect(await screen.findByText(/^Update your phone number in profile settings/)).toBeOnTheScreen();
});

test('a build without push notifications doesn’t offer them as a delivery channel', async () => {
  // A refused permission alone would only mark push as disabled. A build in which push isn't
  // available has to leave it out of the list.
  jest.mocked(pushMessaging.pushMessaging.isAvailable).mockReturnValue(false);
  jest.mocked(pushMessaging.checkForNotificationsPermission).mockResolvedValue(false);
  await openAlerts();
  await press(/^Outgoing transaction.*On$/);
  expect(screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel)).toEqual(['SMS', 'Email']);
});

test('alerts for accounts aren’t offered if no account supports them', async () => {
  // Leaves out the eligible product types. Existing custom alerts can still be deleted, but no new
  // one can be created.
  await openAlerts({ features: ALL.features });
  expect(await screen.findByRole('button', { name: 'Incoming transaction' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Balance below' })).toBeNull();
  await press('Custom alerts');
  expect(await screen.findAllByRole('button', { name: 'Delete this alert' })).not.toHaveLength(0);
  expect(screen.queryByRole('button', { name: 'Create an alert' })).toBeNull();
});

test('each custom alert is described in a sentence, and a double tap deletes only one alert', async () => {
  await openAlerts();
  await press('Custom alerts');
  const sentence = 'Email me when a transaction is greater than $1,000.00 for my Everyday Checking-3817.';
  expect(await screen.findByText(sentence)).toBeOnTheScreen();
  // Looks up the buttons anew on each call, so the second call hits whichever alert is first by
  // then.
  const deleteFirst = () => tap(screen.getAllByRole('button', { name: 'Delete this alert' })[0]);
  await waitOneSecond();
  await deleteFirst();
  expect(await screen.findByText('Alert deleted.')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(sentence)).toBeNull());
  // The next alert has moved to the same position, where the second tap of a double tap would delete it.
  await deleteFirst();
  // Gives a wrongly accepted second tap the time to send its DELETE before the requests are
  // counted.
  await waitOneSecond();
  const requests = await bank.requests();
  expect(requests.filter(({ method, path }) => method === 'DELETE' && path.startsWith('saved_searches/'))).toHaveLength(
    1,
  );
});

/**
 * Fills in the form from outside the screen. This works because the screen uses the same form
 * state, as the word 'coffee' in the saved query shows.
 */
function FilledCustomAlert() {
  const { setFieldValue } = modules.customAlerts.useCustomAlertForm().form;
  useEffect(() => {
    setFieldValue('accounts', null);
    setFieldValue('description', 'coffee');
  }, [setFieldValue]);
  return <CreateCustomAlertScreen />;
}

test('a double tap creates one custom alert', async () => {
  await openScreen('CreateCustomAlert', FilledCustomAlert, undefined, { member: 'ada', below: ['CustomAlerts'] });
  // Takes the handler from a single render and calls it twice within one `act`, so the second
  // press comes before a new render could disable the button.
  const { onClick } = screen.getByRole('button', { name: 'Create an alert' }).props;
  await act(async () => {
    onClick({ stopPropagation() {} });
    onClick({ stopPropagation() {} });
  });
  expect(await screen.findByText('Alert saved.')).toBeOnTheScreen();
  expect(await bank.requests('saved_searches/')).toHaveLength(1);
});

test('a new custom alert is reported as saved if the bank has saved it but the response was lost', async () => {
  await openScreen('CreateCustomAlert', FilledCustomAlert, undefined, { member: 'ada', below: ['CustomAlerts'] });
  await bank.disturb({ path: 'saved_searches/', method: 'POST', connection: 'cut' });
  await press('Create an alert');
  expect(await screen.findByText('Alert saved.')).toBeOnTheScreen();
  // The form has to close as after a normal success. If it stayed open, the member might save the
  // same alert twice.
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('CustomAlerts'));
});

test('a custom alert keeps a balance limit of $0, and omits an empty amount', async () => {
  await openScreen('CreateCustomAlert', FilledCustomAlert, undefined, { member: 'ada', below: ['CustomAlerts'] });
  const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  // Each field is typed into twice, and the later text counts. A limit of '$0.000' is still 0 and
  // gives `balance<0`, while '$' after '5' empties the field, so the query contains no amount at
  // all.
  await type('Balance less than', '0');
  await type('Balance less than', '$0.000');
  await type('Amount greater than', '5');
  await type('Amount greater than', '$');
  expect(screen.getByLabelText('Amount greater than')).toHaveDisplayValue('');
  await press('Create an alert');
  expect(await screen.findByText('Alert saved.')).toBeOnTheScreen();
  expect((await bank.requests('saved_searches/'))[0]?.body).toMatchObject({ query: 'balance<0 coffee' });
});

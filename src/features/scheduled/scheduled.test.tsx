/*
 * Tests the path from an account's list of scheduled items to their details, and from there to
 * editing and deletion, against a practice bank. A helper signs a member in, puts items into the
 * bank or directly into the store, opens the account, unfolds the list and presses a row. The
 * tests then act as the member and check the screen, the store, the navigation state or the bank's
 * own records. Replies that `bank.disturb` replaces, delays or holds have to be set up before the
 * press that sends the request.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, setInstitution, signIn } from 'testing/renderApp';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { API } from '@/hooks/scheduledTransfers/api';
import { SudoContext } from '@/hooks/session/SudoContext';
import { cents, formatUtils, userActions } from '@/library';
import { actions as billPay } from '@/store/slices/billPay';
import { actions, type ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { fetchAccounts } from '@/store/thunks/fetches';
import { sendSigned } from '@/store/thunks/sendSigned';
import { days } from '@/ui/drawers';
import { ORGANISATION } from '../../../practice-bank/areas/members/records';
import { AccountTransfers, useFetchScheduledItems } from '.';
import { ScheduledTransferDetailsScreen as ScheduledTransferDetail } from './details/ScheduledTransferDetailsScreen';

const bank = setupPracticeBank();

/**
 * The given features are spread last, so a test can override the defaults. Accounts are loaded
 * before the store is returned, because the details look them up for their names and to tell
 * internal from external transfers.
 */
async function signsIn(username: string, features: Record<string, unknown> = {}) {
  const store = createTestStore();
  await signIn(store, username);
  setInstitution(store, { features: { edit_scheduled_transfers: true, internal_transfers: true, ...features } });
  await act(async () => store.dispatch(fetchAccounts()));
  return store;
}

/**
 * Shows just the scheduled items on the `Account` route, so that leaving the details by going back
 * or by saving leads to a screen whose rows the tests can read.
 */
function Account({ route }: ScreenProps<'Account'>) {
  return <AccountTransfers accountId={route.params.id} />;
}

/** Opens an account with its scheduled items. Their details open on a separate screen. */
function showAccount(id: string, store: ReturnType<typeof createTestStore>) {
  return openScreen('Account', Account, { id }, { store, screens: { ScheduledTransferDetail } });
}

/**
 * The lookup doesn't wait, and it throws if no button or more than one matches. A test must
 * therefore wait for a button that appears later, and use a pattern that fits a single row.
 */
const press = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));
/**
 * Waits for the header, as the list may appear late. It matches only while the section is folded,
 * so a second call on an open list would fail.
 */
const unfolds = async () =>
  userEvent.press(await screen.findByRole('header', { name: 'Scheduled transactions', expanded: false }));
const currentRoute = () => navigation.getCurrentRoute()?.name;

/**
 * The first transfer lies ten days ahead, so it stays pending during a test unless the bank's
 * clock is moved.
 */
const DAY = days.add(days.today(), 10, 'day');
/**
 * The rule needs the date without hyphens: a `DAY` of 2030-05-14 gives "DTSTART:20300514".
 */
const RULE = `DTSTART:${DAY.replaceAll('-', '')}\nRRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=6`;

/** Schedules six weekly transfers from Ada's checking account to her savings account. */
async function plansTransfer({ recurring_rule = RULE } = {}) {
  const store = await signsIn('ada');
  const payload = {
    amount: 2500,
    from_account_id: 'ada-checking',
    to_account_id: 'ada-savings',
    agreement: true,
    recurring_rule,
  };
  const options = { method: 'POST', payload, idempotencyKey: crypto.randomUUID() };
  // The transfer is created in the bank first, and its reply is then copied to the store. Both
  // sides thus know it by the same id, which later edits and deletions need. Putting it into the
  // store alone would leave the bank without a transfer to change.
  const reply = await selectAuthdFetchApi(store.getState())('transfers/scheduled', options);
  const { scheduled_transfers: transfer } = (await reply.json()) as { scheduled_transfers: ScheduledTransfer };
  store.dispatch(actions.updateOne(transfer));
  return store;
}

/**
 * Works only if the transfer opens in the edit form, because it waits for the form's title. Tests
 * of the read-only rows call `plansTransfer` and open the details themselves.
 */
async function opensTransfer(plan?: Parameters<typeof plansTransfer>[0]) {
  const store = await plansTransfer(plan);
  await showAccount('ada-checking', store);
  await unfolds();
  await press(/^Transfer to Emergency Savings/);
  expect(await screen.findByText('Edit transfer')).toBeOnTheScreen();
  return store;
}

const changesAmount = (amount: string) => fireEvent.changeText(screen.getByLabelText('Amount'), amount);

test('changing the amount of a scheduled transfer keeps its schedule and end date', async () => {
  const store = await opensTransfer();
  await changesAmount('$19.99');
  await press('Save changes');
  expect(await screen.findByText('Transfer updated.')).toBeOnTheScreen();
  // After a save, the member is taken to the first of the two accounts that belongs to the
  // institution. The source account is examined first, so this is the checking account.
  await waitFor(() => expect(currentRoute()).toBe('Account'));
  expect(navigation.getCurrentRoute()?.params).toEqual({ id: 'ada-checking' });
  // The typed "$19.99" is stored as 1999 cents. The rule is compared as a whole, including
  // COUNT=6: date and frequency are unchanged in the form, so the request asks the bank to keep
  // the schedule.
  expect(Object.values(store.getState().scheduledTransfers.byId)).toMatchObject([
    { amount: 1999, recurring_rule: RULE, next_transfer_at: `${DAY}T00:00:00.000-05:00` },
  ]);
});

test('a transfer due today keeps that date if the member changes the frequency and then restores it', async () => {
  // Replaces only the start date of the rule, so the transfer stays weekly but is due today.
  const rule = RULE.replace(/DTSTART:\d+/, `DTSTART:${days.today().replaceAll('-', '')}`);
  await opensTransfer({ recurring_rule: rule });
  const date = screen.getByTestId('select-date-dropdown');
  expect(date).toHaveTextContent(/Today$/);
  // Choosing another frequency moves the date to tomorrow. Choosing the stored frequency again
  // must bring back today's date, or saving would postpone the transfer.
  for (const [frequency, day] of [
    ['Monthly', formatUtils.americanDate(days.tomorrow())],
    ['Weekly', 'Today'],
  ] as const) {
    await press(/frequency/i);
    await userEvent.press(await screen.findByRole('menuitem', { name: frequency }));
    await waitFor(() => expect(date).toHaveTextContent(day, { exact: false }));
    // The menu must be gone before the next round, which presses the frequency button again and
    // looks for a menu item.
    await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  }
});

test.each([
  ['is empty', { status: 204 }],
  [
    'contains only the changed fields',
    { status: 200, body: { scheduled_transfers: { from_account_id: 'ada-checking', amount: 1999 } } },
  ],
])('after an edit, the scheduled transfer is fetched again if the response %s', async (_name, answer) => {
  const store = await opensTransfer();
  const path = 'transfers/scheduled';
  // The list that the bank is to return after the edit: the stored transfers with the new amount.
  const scheduled_transfers = Object.values(store.getState().scheduledTransfers.byId).map((transfer) => ({
    ...transfer,
    amount: 1999,
  }));
  await bank.disturb({ path, method: 'PUT', answer });
  // The first GET request checks whether the transfer has been changed.
  await bank.disturb({ path, method: 'GET', delayMs: 1 });
  // The order of the two GET disturbances matters. If this list answered the first request, the
  // check before the edit would already find an amount of 1999 instead of 2500 and take the
  // transfer for changed.
  await bank.disturb({ path, method: 'GET', answer: { status: 200, body: { scheduled_transfers } } });
  await changesAmount('$19.99');
  await press('Save changes');
  expect(await screen.findByText('-$19.99')).toBeOnTheScreen();
});

test('changes to a transfer on another device are shown before the member can overwrite them', async () => {
  const store = await opensTransfer();
  const [transfer] = Object.values(store.getState().scheduledTransfers.byId);
  // The amount is kept apart from the accounts because the final check uses it again.
  const { amount, ...own } = { sourceAccountId: 'ada-checking', destinationAccountId: 'ada-savings', amount: 90000 };
  const timing = { frequency: 'WEEKLY', date: days.add(DAY, 1, 'day') };
  const otherPhone = createTestStore();
  await signIn(otherPhone);
  // A second store plays the other device. It sends its edit straight to the bank, so the first
  // store still has 2500 cents and the old date while the bank has 90000 cents and the following
  // day.
  await otherPhone.dispatch(sendSigned(API.edit({ ...own, ...timing, amount }, transfer ?? { id: '' })));

  // Only the memo is changed here, so the form's amount and date are still the outdated ones.
  await fireEvent.changeText(screen.getByLabelText('Memo'), 'Boat');
  await press('Save changes');
  expect(await screen.findByText(/made or changed in the meantime/)).toBeOnTheScreen();
  // The refused save has refreshed the untouched amount to the bank's $900.00 but kept the typed
  // memo. The member now sees what the next save would write.
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$900.00');
  expect(screen.getByLabelText('Memo')).toHaveDisplayValue('Boat');
  await press('Save changes');
  expect(await screen.findByText('Transfer updated.')).toBeOnTheScreen();
  // The second save combines both devices: amount and date from the other one, the memo from this
  // one. A single entry shows that no second plan was created.
  expect(await bank.plans()).toMatchObject([
    { amount, memo: 'Boat', next_transfer_at: expect.stringContaining(timing.date) },
  ]);
});

test('a slow save doesn’t close the screen that the member has opened in the meantime', async () => {
  const store = await opensTransfer();
  // The bank holds its reply until `goOn` is called, which leaves time to open another screen
  // while the save is under way.
  await bank.disturb({ path: 'transfers/scheduled', method: 'PUT', isHeld: true });
  await changesAmount('$19.99');
  await press('Save changes');
  await act(async () => navigation.navigate('Account', { id: 'ada-savings' }));
  await bank.goOn();
  await waitFor(() =>
    expect(Object.values(store.getState().scheduledTransfers.byId)).toMatchObject([{ amount: 1999 }]),
  );
  // The details have lost the focus, so a successful save closes their own screen instead of
  // navigating. The two accounts remain in the stack, with the savings account still on top.
  await waitFor(() => expect(navigation.getRootState()?.routes).toHaveLength(2));
  expect(navigation.getCurrentRoute()?.params).toEqual({ id: 'ada-savings' });
});

test('no confirmation appears when the member leaves while changes are being saved', async () => {
  await opensTransfer();
  await bank.disturb({ path: 'transfers/scheduled', method: 'PUT', isHeld: true });
  await changesAmount('$19.99');
  await press('Save changes');
  // `onSubmit` permits leaving before it sends the request. Although the form still differs from
  // the stored transfer, going back therefore opens no drawer.
  await act(async () => navigation.goBack());
  expect(currentRoute()).toBe('Account');
  await bank.goOn();
  // The request outlives the screen that sent it, so its result is still reported on the account
  // screen.
  expect(await screen.findByText('Transfer updated.')).toBeOnTheScreen();
});

test.each([
  ['MONTHLY;INTERVAL=3', /^Every 3 months/],
  ['MONTHLY;BYMONTH=1,4,7,10', /^Every January, April, July and October/],
])('the frequency %s, which the form doesn’t offer, stays the same when the amount is changed', async (rule, label) => {
  // Only the frequency part is replaced. The first case becomes
  // "RRULE:FREQ=MONTHLY;INTERVAL=3;COUNT=6" and keeps its start date and count.
  const recurring_rule = RULE.replace('WEEKLY;INTERVAL=1', rule);
  const store = await opensTransfer({ recurring_rule });
  const [stored] = Object.values(store.getState().scheduledTransfers.byId);
  expect(screen.getByText(label)).toBeOnTheScreen();
  // The expected date is read from the stored transfer, because with BYMONTH the first date need
  // not be `DAY`.
  expect(screen.getByText(formatUtils.americanDate(stored?.next_transfer_at))).toBeOnTheScreen();
  // A frequency that isn't a key of `FREQUENCIES` makes the schedule fixed: frequency and date are
  // plain text without a button, and saving keeps the rule.
  expect(screen.queryByRole('button', { name: /frequency|date/i })).toBeNull();
  await changesAmount('$19.99');
  await press('Save changes');
  expect(await screen.findByText('Transfer updated.')).toBeOnTheScreen();
  expect(await bank.plans()).toMatchObject([{ amount: 1999, recurring_rule: expect.stringContaining(rule) }]);
});

test('a schedule whose rule isn’t supported is read-only, but can be deleted', async () => {
  const store = await plansTransfer();
  const [transfer] = Object.values(store.getState().scheduledTransfers.byId);
  // The rule is changed in the store alone. FREQ=LUNAR isn't a frequency of the iCalendar format,
  // so the schedule can't be shown in the form.
  await act(async () => transfer && store.dispatch(actions.updateOne({ ...transfer, recurring_rule: 'FREQ=LUNAR' })));
  await showAccount('ada-checking', store);
  await unfolds();
  await press(/^Transfer to Emergency Savings/);
  expect(screen.queryByRole('button', { name: 'Save changes' })).toBeNull();
  // Deletion depends on the permission and not on the schedule, so the button is there although
  // the form isn't.
  expect(screen.getByRole('button', { name: 'Delete scheduled transfer' })).toBeOnTheScreen();
});

test('after a cancelled deletion, the read-only details show later changes to the transfer', async () => {
  const store = await plansTransfer();
  // Without this feature the details fall back to read-only rows, even for a member who may change
  // the transfer.
  setInstitution(store, { features: { edit_scheduled_transfers: false } });
  await showAccount('ada-checking', store);
  await unfolds();
  await press(/^Transfer to Emergency Savings/);
  await press('Delete scheduled transfer');
  await press('Cancel');
  await waitFor(() => expect(currentRoute()).toBe('ScheduledTransferDetail'));
  const [transfer] = Object.values(store.getState().scheduledTransfers.byId);
  // The change arrives after the drawer is closed. The rows have to follow the store again and
  // turn 4200 cents into "$42", rather than keep the transfer as it was when the drawer opened.
  await act(async () => transfer && store.dispatch(actions.updateOne({ ...transfer, amount: 4200 })));
  expect(screen.getByText('$42')).toBeOnTheScreen();
});

test('leaving the form requires a confirmation only if there are unsaved changes', async () => {
  await opensTransfer();
  await changesAmount('$1.00');
  await act(async () => navigation.goBack());
  // Cancelling closes the drawer without permitting the member to leave, so the screen and the
  // typed amount stay, and the next attempt asks again.
  await press('Cancel');
  await waitFor(() => expect(currentRoute()).toBe('ScheduledTransferDetail'));
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$1.00');
  await act(async () => navigation.goBack());
  await press('Yes, discard changes');
  await waitFor(() => expect(currentRoute()).toBe('Account'));

  await press(/^Transfer to Emergency Savings/);
  await screen.findByText('Edit transfer');
  await changesAmount('$1.00');
  // The planned amount is 2500 cents, so typing "$25.00" restores the initial values. Changes are
  // found by comparing values, not by noting that the member has typed, and therefore no drawer
  // opens.
  await changesAmount('$25.00');
  await act(async () => navigation.goBack());
  expect(currentRoute()).toBe('Account');
});

test('a double tap deletes a transfer once, even after a failed attempt and with unsaved changes', async () => {
  const store = await opensTransfer();
  await changesAmount('$1.00');
  const message = 'Transfer could not be deleted.';
  // The first deletion is refused with a message from the bank. The details must stay open
  // afterwards, so that the member can try again.
  await bank.disturb({
    path: 'transfers/scheduled',
    method: 'DELETE',
    answer: { status: 403, body: { id: '1', message } },
  });
  await press('Delete');
  expect(screen.getByText('Delete your recurring transfer?')).toBeOnTheScreen();
  await press('Yes, delete');
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await waitFor(() => expect(currentRoute()).toBe('ScheduledTransferDetail'));

  await press('Delete');
  const confirm = screen.getByRole('button', { name: 'Yes, delete' });
  // Both taps happen in one `act`, before React renders again. A button that is merely disabled by
  // the next render would let the second tap through.
  await act(async () => {
    confirm.props.onClick?.();
    confirm.props.onClick?.();
  });
  // The amount in the form is still unsaved here. No confirmation gets in the way, because the
  // deleted transfer is no longer in the store when its screen closes.
  await waitFor(() => expect(currentRoute()).toBe('Account'));
  expect(store.getState().scheduledTransfers.byId).toEqual({});
  expect(screen.queryByText('Scheduled transactions')).toBeNull();
  const deletions = (await bank.requests('transfers/scheduled')).filter(({ method }) => method === 'DELETE');
  // One request is the refused attempt and the other comes from the double tap. A third would mean
  // that both taps were sent.
  expect(deletions).toHaveLength(2);
});

/** Opens a scheduled transfer. `establishSudo` replaces the re-authentication. */
async function opensPlan(establishSudo: () => Promise<void>) {
  const store = await plansTransfer();
  // `handleCallback` returns the action unchanged, so `establishSudo` is the part that a test
  // controls. The details are opened without waiting for the form; a test that fills it in has to
  // wait itself.
  const wrapper = ({ children }: PropsWithChildren) => (
    <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo }}>
      {children}
    </SudoContext>
  );
  const screens = { ScheduledTransferDetail };
  await openScreen('Account', Account, { id: 'ada-checking' }, { store, screens, wrapper });
  await unfolds();
  await press(/^Transfer to Emergency Savings/);
}

test('deleting a transfer fails with an error if the member cancels the re-authentication', async () => {
  await opensPlan(() => Promise.reject(new Error('The member has closed the question.')));
  // This reply makes the app ask for re-authentication, which the rejected promise then ends. The
  // member sees the app's own error text instead of the bank's "Who are you?".
  const answer = { status: 401, body: { id: 'sudo_authentication_failed', message: 'Who are you?' } };
  await bank.disturb({ path: 'transfers/scheduled', method: 'DELETE', answer });
  await press('Delete');
  await press('Yes, delete');
  expect(await screen.findByText('Transfer could not be deleted. Please try again.')).toBeOnTheScreen();
});

test('if a transfer is executed during the re-authentication for an edit, it isn’t executed again', async () => {
  // Moves the bank's clock to noon on the day of the first transfer, so that it is executed
  // between the refused request and its repetition.
  await opensPlan(() => bank.setClock(new Date(`${DAY}T12:00:00Z`)));
  await screen.findByText('Edit transfer');
  await changesAmount('$77.31');
  const answer = { status: 401, body: { id: 'sudo_authentication_failed', message: 'Who are you?' } };
  await bank.disturb({ path: 'transfers/scheduled', method: 'PUT', answer });
  await press('Save changes');
  expect(await screen.findByText(/made or changed in the meantime/)).toBeOnTheScreen();
  // The bank's clock is ahead of the device's, so bookings later than the device's present time
  // are those made after the jump.
  const made = (await bank.bookings('ada-checking')).filter(({ created_at }) => Date.parse(created_at) > Date.now());
  const amounts = made.map(({ amount }) => amount);
  // -2500 is the planned transfer and -7731 would be the edited one. Exactly one booking of the
  // old amount shows that the repeated edit neither moved money again nor replaced the executed
  // transfer.
  expect(amounts.filter((amount) => [-2500, -7731].includes(amount))).toEqual([-2500]);
});

test('a transfer and a bill with the same id have one row each', async () => {
  const store = await signsIn('ada');
  const transfer = { id: '1', from_account_id: 'ada-savings', to_account_id: 'ada-checking', amount: 2500 };
  const bill = { id: '1', payee_id: 'city', state: 'pending', amount: 9618, expected_arrival_date: '2099-02-01' };
  store.dispatch(billPay.receivePayees({ payees: [{ id: 'city', name: 'CITY POWER' }] }));
  store.dispatch(billPay.receivePayments({ payments: [bill] }));
  store.dispatch(actions.updateOne({ ...transfer, next_transfer_at: '2099-01-09T23:30:00-05:00' }));
  await showAccount('ada-checking', store);
  await unfolds();
  expect(screen.getAllByTestId('transaction-row')).toHaveLength(2);
  // Adding a transfer makes React match the old rows with the new ones. If the transfer and the
  // bill shared a key, rows could be duplicated or left out at this point.
  await act(async () => store.dispatch(actions.updateOne({ ...transfer, id: '2' })));
  expect(screen.getAllByTestId('transaction-row')).toHaveLength(3);
});

test('an account lists its scheduled transfers and bill payments', async () => {
  const store = await signsIn('ada');
  const transfer = { from_account_id: 'ada-savings', to_account_id: 'ada-checking', amount: 2500 };
  // This is already January 10 in UTC. The rows must show January 9, the date as written in the
  // bank's timestamp.
  const next_transfer_at = '2099-01-09T23:30:00-05:00';
  // Covers three kinds of schedule: a repeating one with a next date, a daily rule that COUNT=1
  // limits to a single transfer, and a weekly one without a next date.
  const scheduled_transfers = [
    { ...transfer, id: '1', next_transfer_at, recurring_rule: 'DTSTART:20990109\nRRULE:FREQ=MONTHLY' },
    { ...transfer, id: '2', next_transfer_at, recurring_rule: 'DTSTART:20990109\nRRULE:FREQ=DAILY;COUNT=1' },
    { ...transfer, id: '5', next_transfer_at: null, recurring_rule: 'DTSTART:20250109\nRRULE:FREQ=WEEKLY' },
  ];
  store.dispatch(actions.upsertAll({ scheduled_transfers, meta: { total: 3 } }));
  const payment = { state: 'pending', amount: 9618, recurring_rule: 'RRULE:FREQ=DAILY;COUNT=1' };
  const payments = [
    { ...payment, id: '3', payee_id: 'city', expected_arrival_date: '2099-02-01' },
    { ...payment, id: '4', payee_id: 'gone', expected_arrival_date: '2099-02-02' },
  ];
  store.dispatch(billPay.receivePayments({ payments, meta: { total: 2 } }));
  // Adding one payee doesn't mean that the other payees are loaded.
  store.dispatch(billPay.createPayee({ payee: { id: 'new', name: 'GREEN MOUNTAIN GAS' } }));
  await showAccount('ada-checking', store);
  await unfolds();
  const rows = () => screen.getAllByTestId('transaction-row');
  // Just the three transfers are listed. The bills wait until the payees are loaded, since their
  // titles need the names.
  expect(rows()).toHaveLength(3);
  const listPayees = (total: number) =>
    act(async () =>
      store.dispatch(billPay.receivePayees({ payees: [{ id: 'city', name: 'CITY POWER' }], meta: { total } })),
    );
  // A total of 9 with one payee received means that the list is incomplete, so the missing payee
  // is called unknown. With a total of 1 the list is complete, and the same payee must have been
  // deleted.
  await listPayees(9);
  expect(rows().at(-1)).toHaveTextContent(/^Bill pay to unknown payee/);
  await listPayees(1);
  // The item without a next date comes first and the others follow by date. The rule with COUNT=1
  // is shown like a single transfer, with its date and no frequency.
  const expected = [
    'Transfer from Emergency Savings+$25.00Weekly',
    'Transfer from Emergency Savings+$25.00Monthly | Next transfer: January 9, 2099',
    'Transfer from Emergency Savings+$25.00January 9, 2099',
    'Bill pay to City Power-$96.18February 1, 2099',
    'Bill pay to deleted payee-$96.18February 2, 2099',
  ];
  expect(rows()).toHaveLength(expected.length);
  rows().forEach((row, index) => {
    expect(row).toHaveTextContent(expected[index] ?? '');
  });
  // This bill payment has no source account, so only three rows are shown.
  await press(/^Bill pay to City Power/);
  expect(screen.getAllByTestId('scheduled-transfer-detail-row')).toHaveLength(3);
  // COUNT=1 doesn't count as recurring, which selects the wording for a scheduled payment and
  // leaves out the frequency row.
  expect(screen.getByRole('button', { name: 'Delete scheduled bill pay' })).toBeOnTheScreen();
});

const ACH = { ach_payments: true, ach_payments_scheduled: true };

test('a business sees its pending and recurring ACH payments, and can delete a recurring one', async () => {
  const store = await signsIn('carl', { ...ACH, 'merlow.ACHPayment_permission': '*' });
  await showAccount('birch-operating', store);
  await unfolds();
  // The same recipient has more than one payment, so the pattern also needs the status or the
  // frequency to match a single row.
  await press(/^ACH payment to Winooski Mill.*Pending/);
  expect(screen.getByText('Processes upon approval')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /Delete/ })).toBeNull();
  await act(async () => navigation.goBack());

  await press(/^ACH payment to Winooski Mill.*Weekly/);
  expect(screen.getByText('12/31/2030')).toBeOnTheScreen();
  await press('Delete payment');
  expect(screen.getByText(/payment to Winooski Mill\?\s+All future payments will be deleted\./)).toBeOnTheScreen();
  await press('Yes, delete');
  await waitFor(() => expect(screen.getAllByTestId('transaction-row')).toHaveLength(2));
});

/**
 * The list in which the bank returns a payment matters: the cases below show that one awaiting
 * approval offers no deletion, even if it has a next date.
 */
const SCHEDULED = 'ach_payments/scheduled?exclude_states=schedule_rejected,expired';
const AWAITING_APPROVAL = 'ach_payments?state=awaiting_approval';

/** Opens an ACH payment that the bank returns in the given list, by default without a recurrence rule. */
async function opensACHPayment(path: string, fields: object = {}) {
  const store = await signsIn('carl', { ...ACH, 'merlow.ACHPayment_permission': '*' });
  const parties = { institution_account: 'birch-operating', recipient: 'recipient-mill' };
  const next_transfer_at = '2099-01-09T00:00:00-05:00';
  // The given fields come last, so a case can replace the next date or add a rule. The 7731 cents
  // appear as $77.31 in the row that is pressed below.
  const payment = { ...parties, id: 'ach-scheduled-mill', amount: 7731, next_transfer_at, ...fields };
  // A deletion fetches the list again.
  await bank.disturb({ path, times: 2, answer: { status: 200, body: { results: [payment] } } });
  await showAccount('birch-operating', store);
  await unfolds();
  await press(/^ACH payment to Winooski Mill.*\$77\.31/);
}

test('a scheduled ACH payment without a recurrence rule is made once, and can be deleted', async () => {
  await opensACHPayment(SCHEDULED);
  expect(screen.getByText('Once')).toBeOnTheScreen();
  expect(screen.getByText('1/9/2099')).toBeOnTheScreen();
  await press('Delete payment');
  expect(screen.getByText('Delete your ACH payment?')).toBeOnTheScreen();
  // The text ends after the recipient. The sentence about future payments belongs to recurring
  // payments.
  expect(screen.getByText('Are you sure you want to delete your payment to Winooski Mill?')).toBeOnTheScreen();
  await press('Yes, delete');
  expect(await screen.findByText('Payment deleted.')).toBeOnTheScreen();
});

test('a scheduled ACH payment whose recurrence rule isn’t supported can be deleted', async () => {
  // A rule that can't be read still marks the payment as recurring, so it gets a general label
  // instead of "Once".
  await opensACHPayment(SCHEDULED, { recurring_rule: 'FREQ=LUNAR' });
  expect(screen.getByText('Recurring payment')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Delete payment' })).toBeOnTheScreen();
});

// Each case breaks one condition for deletion: approval, a next date, or being in the scheduled
// list. The first still shows its date, since it is known.
test.each([
  ['is scheduled, but awaits approval', SCHEDULED, { dual_approval_state: 'schedule_awaiting_approval' }, '1/9/2099'],
  ['is scheduled, but has no next date', SCHEDULED, { next_transfer_at: null }, 'Processes upon approval'],
  ['isn’t scheduled, but has a next date', AWAITING_APPROVAL, {}, 'Processes upon approval'],
])('an ACH payment without a recurrence rule that %s can’t be deleted', async (_name, path, fields, date) => {
  await opensACHPayment(path, fields);
  expect(screen.getByText(date)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Delete/ })).toBeNull();
});

test('an ACH payment that is missing from the list stays on the screen if its deletion fails', async () => {
  const store = await signsIn('carl', { ...ACH, 'merlow.ACHPayment_permission': '*' });
  await showAccount('birch-operating', store);
  await unfolds();
  await press(/^ACH payment to Winooski Mill.*Weekly/);
  const { url } = API.fetchScheduledAchPayments();
  // The list no longer contains the payment when it is fetched again. The details can still show
  // it, because an ACH payment is passed in the route's parameters and not read from the store.
  await bank.disturb({ path: url, times: 2, answer: { status: 200, body: { results: [] } } });
  const path = 'ach_payments/scheduled/ach-scheduled-mill';
  // The refusal applies to one request, so the second attempt below reaches the bank and succeeds.
  await bank.disturb({ path, method: 'DELETE', answer: { status: 403 } });
  await press('Delete payment');
  await press('Yes, delete');
  expect(await screen.findByText('Payment could not be deleted. Please try again.')).toBeOnTheScreen();
  await waitFor(() => expect(currentRoute()).toBe('ScheduledTransferDetail'));
  await press('Delete payment');
  await press('Yes, delete');
  expect(await screen.findByText('Payment deleted.')).toBeOnTheScreen();
});

test('an incoming ACH payment is shown without a minus sign', async () => {
  const transfer = { id: '1', amount: -2500, institution_account: 'birch-operating' };
  // The parameters carry the whole payment, so the details open without a list. The negative
  // amount marks the payment as incoming, and -25 dollars is to be shown as "$25".
  const shown = { transfer, from: 'Winooski Mill', to: 'Operating', amount: -25, frequency: '', isPending: true };
  await openScreen('ScheduledTransferDetail', ScheduledTransferDetail, shown, { member: 'carl' });
  expect(await screen.findByText('$25')).toBeOnTheScreen();
});

test.each([
  ['carl', 'birch-operating', /^ACH payment to Winooski Mill.*Weekly/, /payment/],
  ['ada', 'ada-checking', /^Bill pay to Maple River Electric/i, /bill pay/],
])('deleting a scheduled payment of %s that was already sent shows a warning', async (member, account, name, kind) => {
  const store = await signsIn(member, { ...ACH, 'merlow.ACHPayment_permission': '*' });
  const { result } = await renderAppHook(useFetchScheduledItems, store);
  await act(async () => result.current.send());
  // The payments must be in the store before the bank's clock is moved. Otherwise the app would
  // learn at once that they were sent, and there would be no outdated entry to delete.
  await waitFor(() => expect(store.getState().billPay.payments.lastUpdated).toBeTruthy());
  await showAccount(account, store);
  await unfolds();
  await press(name);
  // The bank is now twelve days ahead and has made the payment, while the open details still show
  // it as scheduled.
  await bank.setClock(new Date(`${days.add(days.today(), 12, 'day')}T12:00:00Z`));
  await press(/^Delete/);
  await press('Yes, delete');
  const notice = await screen.findByText(/made or changed in the meantime/);
  expect(notice).toHaveTextContent(kind);
});

test('a transfer to a colleague’s external account shows the same recipient in its row and its details', async () => {
  const carl = createTestStore();
  await signIn(carl, 'carl');
  const accounts = { sourceAccountId: 'birch-operating', destinationAccountId: 'birch-lakeside' };
  const timing = { frequency: 'MONTHLY', date: DAY };
  // Carl plans the transfer from his own store. Vera then fetches it from the bank, but has to
  // make do with the masked number of the destination account.
  await carl.dispatch(sendSigned(API.submit({ ...accounts, ...timing, amount: cents(1200), memo: '' })));

  const store = await signsIn('vera');
  const { result } = await renderAppHook(useFetchScheduledItems, store);
  await act(async () => result.current.send());
  await showAccount('birch-operating', store);
  await unfolds();
  await press(/^\*\*7001 to \*\*7725/);
  // The source account is known to Vera, so its name is shown. For the other account, "**7001 to
  // **7725" is split into its two numbers, and the second one fills the row.
  expect(screen.getByText('Business Operating - 7001')).toBeOnTheScreen();
  expect(screen.getByText('**7725')).toBeOnTheScreen();
});

const INTERNAL = 'merlow.IntraInstitutionTransfer';
const EXTERNAL = 'merlow.AchTransfer';

// An internal transfer needs the internal permission and an external one the external permission.
// If an account is unknown, the kind can't be told, and either permission is enough. The older
// permission is accepted for the external transfer too.
test.each([
  ['an internal transfer, with the permission for it', 'birch-payroll', INTERNAL, true],
  ['an internal transfer, with the permission for external ones', 'birch-payroll', EXTERNAL, false],
  ['an external transfer, with the permission for it', 'birch-lakeside', EXTERNAL, true],
  ['an external transfer, with the permission for internal ones', 'birch-lakeside', INTERNAL, false],
  ['a transfer to an unknown account, with the permission for internal ones', 'lost', INTERNAL, true],
  ['a transfer to an unknown account, with the permission for external ones', 'lost', EXTERNAL, true],
  ['an external transfer, with the older permission for all payments', 'birch-lakeside', 'merlow.Transaction', true],
])('%s (account "%s", permission "%s"), can be deleted: %s', async (_name, to_account_id, model_str, mayDelete) => {
  const store = await signsIn('carl');
  // The member gets this single permission, so the result of a case depends on it alone.
  const business_permissions = [{ model_str, operation: 'write' as const, uuid: '*' }];
  store.dispatch(
    userActions.upsert({ id: 'member-carl', ...ORGANISATION, org_role: 'Collaborator', business_permissions }),
  );
  store.dispatch(actions.updateOne({ id: '1', from_account_id: 'birch-operating', to_account_id, amount: 100 }));
  await openScreen('ScheduledTransferDetail', ScheduledTransferDetail, { transferId: '1' }, { store });
  // The pattern fits both the form's "Delete" and the read-only "Delete scheduled transfer", so
  // the check holds whichever of them is shown.
  expect(screen.queryAllByRole('button', { name: /^Delete/ })).toHaveLength(mayDelete ? 1 : 0);
});

test('a member who can only view transfers can neither edit nor delete them', async () => {
  const store = await signsIn('vera');
  const next_transfer_at = '2099-01-09T00:00:00-05:00';
  const accounts = { from_account_id: 'birch-operating', to_account_id: 'birch-payroll' };
  store.dispatch(actions.updateOne({ ...accounts, id: '1', amount: 100, next_transfer_at }));
  await showAccount('birch-operating', store);
  await unfolds();
  await press(/^Transfer to Business Payroll/);
  // Confirms that the details have opened. Without this, the missing buttons below would prove
  // nothing.
  expect(screen.getByText('Business Operating - 7001')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /Delete|Save/ })).toBeNull();
});

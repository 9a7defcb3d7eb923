/*
 * Runs the check deposit screens against a practice bank and checks both what is on the screen and
 * which requests the bank received. The deposit tests open the form, fill it in, tap "Deposit" and
 * then read the sent requests back, while the history and limits tests open their screen directly.
 * A test that needs a lost, held or failing response sets it up before the step that sends the
 * request, and a held response waits until the test lets the bank go on.
 */
import { act, fireEvent, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { tap } from 'testing/tap';
import { accountsActions, limits } from '@/library';
import { DUMMY_CHECK_IMAGE } from '@/platform/sampleChecks';
import { receiveDeposits } from '@/store/older/actionCreators';
import { selectAccount } from '@/store/selectors/accounts';
import { actions as localSettingsActions } from '@/store/slices/localSettings';
import { fetchAccounts } from '@/store/thunks/fetches';
import { DepositDetailScreen } from './history/DepositDetailScreen';
import { DepositsScreen } from './history/DepositsScreen';
import { RDCScreen } from './RDCScreen';
import { ReceiptScreen } from './receipt/ReceiptScreen';

// Jest moves this call above the imports, so the factory must load its helper itself and cannot
// use an imported name.
jest.mock('react-native-reanimated', () => jest.requireActual('testing/animations.cjs').mockAnimations({ speed: 20 }));

const bank = setupPracticeBank();

/**
 * Waits for the button, so it can follow a step that is still changing the screen. A string must
 * match the whole name: "Deposit" does not press the button that starts with "Deposit to".
 */
const taps = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * Opens the form with the accounts loaded and the terms accepted, so that tests can start with the
 * photos. The receipt, history and detail screens are registered too, because some tests navigate
 * to them from here.
 */
const openForm = () =>
  openScreen('AnyDeposit', RDCScreen, undefined, {
    member: 'ada',
    institution: { features: { hold_days: { rdc_hold_days: 2 } } },
    given: [fetchAccounts(), localSettingsActions.acceptRDCTerms()],
    below: ['BottomTabNavigator'],
    screens: { RDCReceipt: ReceiptScreen, Deposits: DepositsScreen, DepositDetail: DepositDetailScreen },
  });

/** Fills in the form. After the photo of the front, the camera opens for the back by itself. */
async function fillsIn(amount: string, photograph = () => taps('Scan front of check')) {
  // A test can pass its own way of taking the photos, but it must end with both sides scanned, or
  // the next step waits in vain.
  await photograph();
  await screen.findByRole('button', { name: 'Edit scan of back of check' });
  await taps(/^Deposit to/);
  await taps(/^Household Checking/);
  // The amount starts as a button. Only after this tap is there a field with the label "Amount" to
  // paste into.
  await taps('Enter amount');
  await userEvent.paste(await screen.findByLabelText('Amount'), amount);
}

/**
 * The history is fetched from the same path with GET, so only POST requests count as sent
 * deposits. Requests whose response was cut off are included.
 */
const readSent = async () => (await bank.requests('deposits/')).filter(({ method }) => method === 'POST');

test('a deposit with an accepted warning shows its receipt, and is listed in the history', async () => {
  await openForm();
  await fillsIn('1234.50');
  await taps('Deposit');
  expect(await screen.findByText(/This is a large check/)).toBeOnTheScreen();
  await taps('Confirm');
  expect(await screen.findByText('Deposit receipt')).toBeOnTheScreen();
  expect(screen.getByText('Household Checking - 3825')).toBeOnTheScreen();
  expect(screen.getByText('Expected availability')).toBeOnTheScreen();
  // The first request was answered with the warning, and "Confirm" sent the second one.
  const [first, second] = await readSent();
  // The bank gets cents: "1234.50" in the form becomes 123450 here.
  const check = { account_id: 'ada-household', amount: 123450, ...DUMMY_CHECK_IMAGE };
  expect(first?.body).toEqual(check);
  expect(second?.body).toEqual({ ...check, ignore_warnings: [{ code: 'large_check' }] });
  // Accepting a warning changes the body, so it is a new request with its own key. A retry after a
  // lost response must keep its key instead, as tests below check.
  expect(second?.headers['idempotency-key']).not.toBe(first?.headers['idempotency-key']);

  // Calls the handler twice without a render in between, as a fast double tap can. The form must
  // still open properly. This `tap` hides the imported one within this test.
  const { onClick: tap } = screen.getByRole('button', { name: 'Make another deposit' }).props;
  await act(async () => {
    tap({});
    tap({});
  });
  expect(await screen.findByRole('button', { name: 'Scan front of check' })).toBeOnTheScreen();
  // The account is kept for the next deposit, while the photos and the amount start empty.
  expect(screen.getByText('Household Checking - 3825')).toBeOnTheScreen();
  expect(screen.getByText('Enter amount')).toBeOnTheScreen();

  await taps('View history');
  // The row's name starts with digits, followed by the formatted amount and the label that
  // `getStateLabel` makes of the state.
  await taps(/^\d+.*\$1,234\.50.*Funds held/);
  expect(await screen.findByRole('image', { name: 'Front of check' })).toBeOnTheScreen();
});

test('changing the amount of a deposit removes the bank’s warning, which must be accepted again', async () => {
  await openForm();
  await fillsIn('1234.50');
  await taps('Deposit');
  await screen.findByText(/This is a large check/);
  // Ten cents more is still a large check, so the bank gives the same warning for the new amount.
  await userEvent.clear(screen.getByLabelText('Amount'));
  await userEvent.paste(screen.getByLabelText('Amount'), '1234.60');
  expect(screen.queryByText(/This is a large check/)).toBeNull();
  await taps('Deposit');
  await screen.findByText(/This is a large check/);
  // Neither request may accept a warning, because "Confirm" was never tapped. `Object(body)` keeps
  // `Reflect.get` from throwing if a body is no object.
  expect((await readSent()).map(({ body }) => Reflect.get(Object(body), 'ignore_warnings'))).toEqual([
    undefined,
    undefined,
  ]);
});

test('a deposit that is retried after a lost response is booked once, and its photos are not stored', async () => {
  const { store } = await openForm();
  // Reads the balance from the store on each call, so that the waiting check below sees updates.
  const readLedger = () => selectAccount(store.getState(), 'ada-household')?.balances?.ledger;
  const known = readLedger();
  await fillsIn('20.00');
  // The bank still books this deposit, and only its response is lost. That is why the balance
  // rises below although the app shows an error.
  await bank.disturb({ path: 'deposits/', method: 'POST', connection: 'cut' });
  await taps('Deposit');
  expect(await screen.findByText(/may have already been posted/)).toBeOnTheScreen();
  // The form still holds the photos for a retry at this point, but they must not be in the store.
  expect(JSON.stringify(store.getState())).not.toContain(DUMMY_CHECK_IMAGE.front);
  // 20.00 is 2000 cents. This also shows that the app updates the balance after the lost response.
  await waitFor(() => expect(readLedger()).toBe(Number(known) + 2000));
  await userEvent.clear(screen.getByLabelText('Amount'));
  await userEvent.paste(screen.getByLabelText('Amount'), '20.00');
  await taps('Deposit');
  expect(await screen.findByText('Deposit receipt')).toBeOnTheScreen();
  const keys = (await readSent()).map(({ headers }) => headers['idempotency-key']);
  // Expects exactly two requests with the same key, so the bank can recognize the second as a
  // repeat.
  expect(keys).toEqual([keys[0], keys[0]]);
});

test('after a lost response, the same check with another amount keeps its idempotency key', async () => {
  await openForm();
  await fillsIn('20.00');
  await bank.disturb({ path: 'deposits/', method: 'POST', connection: 'cut' });
  await taps('Deposit');
  await screen.findByText(/may have already been posted/);
  await userEvent.clear(screen.getByLabelText('Amount'));
  await userEvent.paste(screen.getByLabelText('Amount'), '200.00');
  await taps('Deposit');
  // Waits for the second request itself, since this test expects no particular text as the answer.
  await waitFor(async () => expect(await readSent()).toHaveLength(2));
  const keys = (await readSent()).map(({ headers }) => headers['idempotency-key']);
  expect(keys).toEqual([keys[0], keys[0]]);
});

test('retrying a rejected deposit after a lost response shows the error, and allows a new amount', async () => {
  await openForm();
  // Replaces the amount and sends the form again. The amount field must already be open, so
  // `fillsIn` comes first.
  const deposits = async (amount: string) => {
    await userEvent.clear(screen.getByLabelText('Amount'));
    await userEvent.paste(screen.getByLabelText('Amount'), amount);
    await taps('Deposit');
  };
  await fillsIn('12345.00');
  await bank.disturb({ path: 'deposits/', method: 'POST', connection: 'cut' });
  await taps('Deposit');
  await screen.findByText(/may have already been posted/);
  // It is still unknown whether 12345.00 was booked, so another amount is turned down with a hint
  // to enter the earlier one.
  await deposits('123.45');
  expect(await screen.findByText(/Enter the amount and account from then/)).toBeOnTheScreen();
  // Repeating the original amount gets the bank's real answer, an error about the limit. The lost
  // request is thereby settled, and the amount that was turned down before is accepted next.
  await deposits('12345.00');
  expect(await screen.findByText(/limit/)).toBeOnTheScreen();
  await deposits('123.45');
  expect(await screen.findByText('Deposit receipt')).toBeOnTheScreen();
});

test('an incomplete deposit is not sent, and going back is blocked while a deposit is sent', async () => {
  await openForm();
  // Nothing is filled in yet, so this tap only shows what is missing. The count of one request at
  // the end proves that it sent nothing.
  await taps('Deposit');
  expect(await screen.findByText('Photograph both sides')).toBeOnTheScreen();
  await fillsIn('20.00');
  // Keeps the deposit in its sending state until `goOn`, which leaves time to try going back.
  await bank.disturb({ path: 'deposits/', method: 'POST', isHeld: true });
  await taps('Deposit');
  await screen.findByRole('progressbar', { name: 'Sending' });
  await act(async () => navigation.goBack());
  expect(screen.getByRole('progressbar', { name: 'Sending' })).toBeOnTheScreen();
  await bank.goOn();
  expect(await screen.findByText('Deposit receipt')).toBeOnTheScreen();
  expect(await readSent()).toHaveLength(1);
});

test('a deposit is not sent if its destination account was removed after the selection', async () => {
  const { store } = await openForm();
  await fillsIn('20.00');
  // Removes the account after it was selected, so the form holds the ID of an account that is no
  // longer in the store.
  await act(async () => {
    store.dispatch(accountsActions.unlink({ accounts: [{ id: 'ada-household' }] }));
  });
  await taps('Deposit');
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  expect(await readSent()).toEqual([]);
});

test('tapping both sides of the check at once assigns each photo to its own side', async () => {
  await openForm();
  // Both buttons are looked up before either is tapped, because the first photo can change the
  // form.
  const sides = ['front', 'back'].map((side) => screen.getByRole('button', { name: `Scan ${side} of check` }));
  await fillsIn('20.00', () =>
    act(async () => {
      // Both handlers run before the next render, so the second cannot rely on state that the
      // first one has set.
      for (const side of sides) {
        side.props.onClick({ stopPropagation() {} });
      }
    }),
  );
  await taps('Deposit');
  expect(await screen.findByText('Deposit receipt')).toBeOnTheScreen();
  // Compares front and back by name, so swapped photos would fail, as would a second request.
  // Other fields of the body are ignored.
  expect(await readSent()).toMatchObject([{ body: DUMMY_CHECK_IMAGE }]);
});

test('a rejected deposit closes its receipt, but not the screen that was opened above it', async () => {
  await openForm();
  await fillsIn('20.00');
  const errors = [{ code: 'unsigned', description: 'Please sign the check.' }];
  await bank.disturb({ path: 'deposits/', method: 'POST', isHeld: true, answer: { status: 400, body: { errors } } });
  await taps('Deposit');
  await screen.findByRole('progressbar', { name: 'Sending' });
  // Opens the history above the receipt while the deposit is still being sent.
  await act(async () => navigation.navigate('Deposits'));
  await bank.goOn();
  expect(await screen.findByText('Please sign the check.')).toBeOnTheScreen();
  const names = ['BottomTabNavigator', 'AnyDeposit', 'Deposits'];
  // The lengths must match too, so a receipt left between the form and the history would fail. The
  // history must stay on top.
  await waitFor(() => expect(navigation.getRootState()?.routes).toMatchObject(names.map((name) => ({ name }))));
});

test('the end of the deposit history loads the next page, even during a refresh', async () => {
  await openScreen('Deposits', DepositsScreen, undefined, { member: 'ada' });
  const list = await screen.findByTestId('deposits');
  // Set up after the list has appeared, so it holds the refresh and not the first load.
  await bank.disturb({ path: 'deposits/?offset=0', isHeld: true });
  await act(async () => {
    list.props.onRefresh?.();
    list.props.onEndReached?.();
  });
  await bank.goOn();
  // The offset is the number of deposits already stored: after a first page of ten, the next
  // request starts at 10.
  await waitFor(async () => expect(await bank.requests('deposits/?offset=10')).toHaveLength(1));
  expect(within(list).getAllByRole('button').length).toBeGreaterThan(9);
});

test('a deposit shows its photos, and a tap fetches them again if an image fails to load', async () => {
  const deposit = { id: 'deposit-ada-1', updated_at: '' };
  const path = `deposits/${deposit.id}/`;
  const front = 'https://bank.example/front.png';
  // This path only matches the detail request. Both sides get the same URL, so the images are told
  // apart by their labels.
  await bank.disturb({ path, answer: { status: 200, body: { deposit: { front, back: front } } } });
  await openScreen('DepositDetail', DepositDetailScreen, { deposit }, { member: 'ada' });
  expect((await screen.findByRole('image', { name: 'Front of check' })).props.source).toEqual({ uri: front });

  // Only the front fails, so the back must stay visible.
  await fireEvent(screen.getByRole('image', { name: 'Front of check' }), 'error');
  expect(screen.getByRole('image', { name: 'Back of check' })).toBeOnTheScreen();
  // The tap drops the URLs of both sides, which makes the screen send its request a second time.
  await taps(/We cannot load the photos/);
  expect(await screen.findByRole('image', { name: 'Front of check' })).toBeOnTheScreen();
  expect(await bank.requests(path)).toHaveLength(2);
});

test('an error for the newest deposits stays visible when a page of older ones loads', async () => {
  // One stored deposit of nine: the list has a row to show at once, and the next older page starts
  // at offset 1.
  const deposits = [{ id: 'known', amount: 1200, updated_at: '2026-12-28T12:00:00.000Z' }];
  await bank.disturb({ path: 'deposits/?offset=0', answer: { status: 500 } });
  const { opened } = await openScreen('Deposits', DepositsScreen, undefined, {
    member: 'ada',
    given: [receiveDeposits({ deposits, meta: { total: 9 } })],
  });
  await screen.findByText(/^We cannot load your latest deposits/);
  await act(async () => screen.getByTestId('deposits').props.onEndReached?.());
  await waitFor(async () => expect(await bank.requests('deposits/?offset=1')).toHaveLength(1));
  // The older page has arrived now. The error is still there to be tapped, although another
  // request has succeeded since.
  await screen.findAllByText(/Posted/);
  await taps(/^We cannot load your latest deposits/);
  await waitFor(() => expect(screen.queryByText(/^We cannot load your latest deposits/)).toBeNull());
  // The rows have just moved up, so they ignore taps.
  await tap(screen.getAllByRole('button')[0]);
  // The tap came right after the error row had gone, so it must not have opened a deposit.
  expect(opened).toEqual([]);
});

// The last column is the number of error banners. In both cases the limit of the other type must
// still be shown.
test.each([
  ['fails to load, an error is shown', 500, 1],
  ['is forbidden, no error is shown', 403, 0],
])('if one of two deposit limits %s', async (_name, status, count) => {
  await bank.disturb({ path: 'limits?type=immediate_rdc', answer: { status } });
  await openScreen('AnyDeposit', RDCScreen, undefined, { member: 'ada' });
  await screen.findByText(/3,000/);
  expect(screen.queryAllByText(/^We cannot load all of your deposit limits/)).toHaveLength(count);
});

test('new deposit limits replace the stored ones, and equal limits of two deposit types are both shown', async () => {
  // Limits are in whole dollars, unlike the cents of a deposit: 4000 is shown as "4,000".
  const createLimits = (amount: number) => {
    const limit = { 1: { amount, amount_available: amount } };
    return { limits: { rdc: limit, immediate_rdc: limit } };
  };
  // Each of the two requests gets an answer with both types, and each must replace the stored
  // 5000.
  const answer = { status: 200, body: createLimits(4000) };
  await bank.disturb({ path: 'limits?type=rdc', answer });
  await bank.disturb({ path: 'limits?type=immediate_rdc', answer });
  await openScreen('AnyDeposit', RDCScreen, undefined, {
    member: 'ada',
    given: [limits.actions.receive(createLimits(5000))],
  });
  await screen.findAllByText(/4,000/);
  // Both types produce the same line of text, and neither may be dropped as a duplicate.
  expect(screen.getAllByText(/per business day/)).toHaveLength(2);
});

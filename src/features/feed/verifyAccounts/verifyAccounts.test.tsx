/*
 * Tests the verification of an external account from typing the amounts to the toast, against a
 * practice bank whose answers can be disturbed. Disturbances are set up before the form is
 * submitted, so that they hit the requests it causes. The cases cover success by detours, rejected
 * amounts, a final failure and a session that ends midway.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { accountsActions } from '@/library';
import { selectToasts } from '@/store/slices/toasts';
import { lock } from '@/store/thunks/session';
import { VerifyAccounts } from './VerifyAccounts';

const bank = setupPracticeBank();

type Disturbance = Parameters<typeof bank.disturb>[0];

/**
 * External and pending, so it gets a card. The end of its number shows up in the masked "8846".
 */
const granite = {
  id: 'ada-granite',
  name: 'Granite Savings',
  number: '55208846',
  source: 'external',
  state: 'pending',
};

async function openCard() {
  // The second account is already active and must not get a card. If it did, `getByTestId` would
  // find two inputs and throw.
  const given = [accountsActions.receive({ accounts: [granite, { ...granite, id: 'known', state: 'active' }] })];
  const { store } = await openScreen('Feed', () => <VerifyAccounts />, undefined, { member: 'ada', given });
  // Typing adds to what an input already holds, and an empty string leaves it as it is.
  const type = async (first: string, second: string) => {
    await userEvent.type(screen.getByTestId('first-amount'), first);
    await userEvent.type(screen.getByTestId('second-amount'), second);
    await userEvent.press(screen.getByRole('button', { name: 'Verify' }));
  };
  return { store, type };
}

const VERIFY = 'accounts/ada-granite/verify';
/**
 * The account list as the bank returns it once the verification has taken effect.
 */
const ACTIVE = { accounts: [{ ...granite, state: 'active' }] };

// In the last two rows the response to the verification doesn't confirm it by itself. The account
// list, which then shows the account as active, has to settle the matter.
test.each<[string, Disturbance[]]>([
  ['after a successful response', []],
  ['if only the response is lost', [{ path: VERIFY, connection: 'cut' }]],
  [
    'if the account was already verified on another device',
    [
      { path: VERIFY, answer: { status: 409 } },
      { path: 'accounts/', answer: { status: 200, body: ACTIVE } },
    ],
  ],
  [
    'after a response without content',
    [
      { path: VERIFY, answer: { status: 204 } },
      { path: 'accounts/', answer: { status: 200, body: ACTIVE } },
    ],
  ],
])('the card for verifying an external account disappears %s', async (_name, disturbances) => {
  const { type } = await openCard();
  for (const disturbance of disturbances) {
    await bank.disturb(disturbance);
  }
  expect(screen.getByText('Granite Savings -8846')).toBeOnTheScreen();
  await type('12', '34');
  expect(await screen.findByText('External account verified.')).toBeOnTheScreen();
  expect(screen.queryByTestId('feed-verify-external-account-card')).toBeNull();
});

test('rejected amounts stay in the inputs, so that the member can correct them', async () => {
  const { type } = await openCard();
  await type('7', '');
  // An empty input stops the form before anything is sent, hence no request in the next check.
  expect(screen.getByText('Must be filled in')).toBeOnTheScreen();
  expect(await bank.requests('accounts/ada-granite/verify')).toEqual([]);
  // The first input still holds the 7 from before, so this submits 7 and 12.
  await type('', '12');
  expect(await screen.findByText('These are not the amounts that we sent.')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('$0.07')).toBeOnTheScreen();
  const [request] = await bank.requests('accounts/ada-granite/verify');
  // Digits fill the currency input from the cents upwards: a typed 7 shows as $0.07 and reaches
  // the bank as 7, in cents.
  await waitFor(() => expect(request?.body).toEqual({ amounts: [7, 12] }));
  // Without clearing, the new digits would be added to the rejected amounts.
  await userEvent.clear(screen.getByTestId('first-amount'));
  await userEvent.clear(screen.getByTestId('second-amount'));
  await type('12', '34');
  expect(await screen.findByText('External account verified.')).toBeOnTheScreen();
  // Both toasts share an id, so the success replaces the error instead of appearing next to it.
  expect(screen.queryByText('These are not the amounts that we sent.')).toBeNull();
});

test('if the final attempt to verify an external account fails, an error appears', async () => {
  const { type } = await openCard();
  await bank.disturb({ path: VERIFY, answer: { status: 400 } });
  // The list now reports the account as failed, so this is an error and not a lost response. The
  // bank sends no text of its own, and the standard message appears.
  await bank.disturb({
    path: 'accounts/',
    answer: { status: 200, body: { accounts: [{ ...granite, state: 'failed' }] } },
  });
  await type('7', '12');
  expect(await screen.findByText(/We were unable verify your external account/)).toBeOnTheScreen();
});

test('the outcome of an account verification isn’t shown after the session has ended', async () => {
  const { store, type } = await openCard();
  await bank.disturb({ path: VERIFY, answer: { status: 502 } });
  // Holds back the account list that is requested after the 502, which keeps the verification
  // unfinished while the session ends.
  await bank.disturb({ path: 'accounts/', isHeld: true });
  await type('12', '34');
  // Locking has to wait for this request. Otherwise the session could end before the verification
  // has reached the held step.
  await waitFor(async () => expect(await bank.requests('accounts/')).toHaveLength(1));
  await act(async () => store.dispatch(lock()));
  await bank.goOn();
  // Gives a late toast a second to appear. Checking at once would pass even if one were still on
  // its way.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(selectToasts(store.getState())).toEqual({});
});

/*
 * Tests the form for paying a loan while the data behind it fails to load, is incomplete or
 * changes. Each test opens the screen with the mortgage of "ada" preselected, and most go on to
 * the list of debit cards. The practice bank can answer a request with an error or hold the answer
 * back. To remove an account or a card that is already selected, the tests change the store
 * directly.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { accountsActions } from '@/library';
import { actions } from '@/store/slices/funding';
import { fetchAccounts } from '@/store/thunks/fetches';
import { LoanPaymentScreen } from './LoanPaymentScreen';

const bank = setupPracticeBank();

function opensMortgage() {
  const surroundings = { member: 'ada', given: [fetchAccounts()] };
  return openScreen('LoanPayByCard', LoanPaymentScreen, { toAccount: { id: 'ada-mortgage' } }, surroundings);
}

/**
 * Leaves the list of cards open. Returns the result of `openScreen`, so that a test can dispatch
 * to the store or check which screens were opened.
 */
async function opensCards() {
  const rendered = await opensMortgage();
  await userEvent.press(screen.getByRole('radio', { name: 'Debit card' }));
  await userEvent.press(screen.getByRole('button', { name: /^Debit card/ }));
  return rendered;
}

test('a failed request for the debit cards shows an error instead of an empty list', async () => {
  // One failure might be used up too early, because `PaymentModeChoice` already requests the cards
  // when the screen mounts. The tap on the message then has to get the usual answer.
  for (let times = 0; times < 2; times += 1) {
    await bank.disturb({ path: 'users/member-ada/funding', answer: { status: 500 } });
  }
  await opensCards();
  await userEvent.press(await screen.findByText('Your cards could not be loaded. Tap to try again.'));
  expect(await screen.findByText('Champlain Bank Debit 4406')).toBeOnTheScreen();
});

test('a new debit card appears in the open list even if the request for its details fails', async () => {
  await opensCards();
  await userEvent.press(await screen.findByText('Add a debit card'));
  const page = await screen.findByTestId('add-card-widget');
  const card = { id: 'card-lakeside', type: 'card', description: 'Lakeside Bank Debit 7731' };
  // This answer and the next one are held, so that neither arrives before the member has gone back
  // to the list.
  await bank.disturb({ path: `users/member-ada/funding/${card.id}`, answer: { status: 500 }, isHeld: true });
  const answer = { status: 200, body: { funding_methods: [card] } };
  await bank.disturb({ path: 'users/member-ada/funding', answer, isHeld: true });
  // Imitates the redirect by which the page reports the id of the new card.
  await act(() => page.props.onShouldStartLoadWithRequest({ url: `com.add-card.vaf://success?cardUuid=${card.id}` }));
  await waitFor(async () => expect(await bank.requests(`users/member-ada/funding/${card.id}`)).toHaveLength(1));
  await act(() => navigation.goBack());
  // Releases the held answers. The request for the details fails now, so the description has to
  // come from the answer with the whole list.
  await bank.goOn();
  expect(await screen.findByRole('menuitem', { name: card.description })).toBeOnTheScreen();
});

test('a card without a description can be selected, and is shown as "Debit card"', async () => {
  const answer = { status: 200, body: { funding_methods: [{ id: 'card-new', type: 'card', description: null }] } };
  await bank.disturb({ path: 'users/member-ada/funding', answer });
  await opensCards();
  await userEvent.press(await screen.findByRole('menuitem', { name: 'Debit card' }));
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  // The label is directly followed by the name of the selected card, so the second "Debit card" is
  // the fallback for the missing description.
  expect(screen.getByTestId('select-card')).toHaveTextContent('Debit cardDebit card');
});

test('a debit card that the bank no longer lists can’t be used for a loan payment', async () => {
  const { store, opened } = await opensCards();
  await userEvent.press(await screen.findByRole('menuitem', { name: 'Champlain Bank Debit 4406' }));
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await userEvent.press(screen.getByRole('button', { name: 'Amount' }));
  await userEvent.press(await screen.findByRole('menuitem', { name: /Minimum payment/ }));
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  // Empties the list after the selection, while the form still holds the id of the card.
  await act(async () => store.dispatch(actions.receive({ funding_methods: [] })));
  await userEvent.press(screen.getByRole('button', { name: 'Review' }));
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  expect(opened).toEqual([]);
});

test('a loan payment can’t be reviewed after the source account or the loan has been closed', async () => {
  const { store, opened } = await opensMortgage();
  // `act` makes sure that the screen has rendered without the account before the test goes on.
  const close = (id: string) => act(async () => store.dispatch(accountsActions.unlink({ accounts: [{ id }] })));
  await userEvent.press(screen.getByRole('button', { name: 'Account' }));
  await userEvent.press(await screen.findByRole('button', { name: /^Holiday Club/ }));
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await userEvent.press(screen.getByRole('button', { name: 'Amount' }));
  await userEvent.press(await screen.findByRole('menuitem', { name: /Minimum payment/ }));
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await close('ada-holiday');
  await userEvent.press(screen.getByRole('button', { name: 'Review' }));
  // The amount has been selected, so the message refers to the source account.
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  expect(opened).toEqual([]);

  await close('ada-mortgage');
  // Without a selected loan the payment form disappears, and the screen asks for a loan again.
  expect(screen.getByText('Step 1 of 2')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Review' })).toBeNull();
});

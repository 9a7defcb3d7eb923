/*
 * Runs the search screen against a simulated bank and covers overlapping searches, failed pages
 * and records that change after the search. All tests search the account `ada-checking`, and
 * `pathOf` names the request whose answer is to be delayed or replaced.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { actions } from '@/store/slices/transactions';
import { fetchAccounts } from '@/store/thunks/fetches';
import { TransactionsSearch } from './TransactionsSearch';

const bank = setupPracticeBank();

/**
 * Builds the exact request path: "fuel" gives `q=fuel+is%3Asettled`, where `%3A` is an encoded
 * colon. The words are inserted without encoding, so they must not contain spaces or special
 * characters.
 */
const pathOf = (words: string) => `accounts/ada-checking/transactions/?q=${words}+is%3Asettled&per_page=40`;

async function openSearch() {
  const params = { accountId: 'ada-checking' };
  return openScreen('Transactions', TransactionsSearch, params, { member: 'ada', given: [fetchAccounts()] });
}

const search = (text: string) =>
  fireEvent(screen.getByLabelText(/^Search by name/), 'submitEditing', { nativeEvent: { text } });

test('a late response doesn’t replace newer search results, and a failed search shows an error', async () => {
  await bank.disturb({ path: pathOf('electric'), isHeld: true });
  await openSearch();
  // Within one account, nothing is listed before the first search.
  expect(screen.queryByTestId('transactions-list')).toBeNull();
  await search('electric');
  await search('fuel');
  expect((await screen.findAllByText('Green Mountain Fuel')).length).toBeGreaterThan(1);
  await bank.goOn();
  // Gives the released response real time to arrive. Otherwise the check below could pass simply
  // because it came too soon.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(screen.queryByText('Maple River Electric')).toBeNull();

  await search('zeppelin');
  expect(await screen.findByText('No results found')).toBeOnTheScreen();
  // The 503 meets the first request for "market". The tap sends the same request again and gets
  // the bank's regular results.
  await bank.disturb({ path: pathOf('market'), answer: { status: 503 } });
  await search('market');
  await fireEvent.press(await screen.findByText(/^We could not search.*tap to try again/));
  expect((await screen.findAllByText('River Street Market')).length).toBeGreaterThan(1);
});

test('a search whose next page fails shows an error, and a tap retries that page', async () => {
  const rent = { id: '7', account_id: 'ada-checking', amount: -95000, description: 'Rent', settled_at: '2024-03-01' };
  // The next page starts after the last record received, here the one with id 7.
  const nextPath = `${pathOf('rent')}&after=7`;
  await bank.disturb({ path: pathOf('rent'), answer: { status: 200, body: { transactions: [rent] } } });
  await bank.disturb({ path: nextPath, answer: { status: 503 } });
  await openSearch();
  await search('rent');
  await fireEvent.press(await screen.findByText(/^We could not search.*tap to try again/));
  await waitFor(() => expect(screen.queryByText(/^We could not search/)).toBeNull());
  expect(screen.getByText('Rent')).toBeOnTheScreen();
  // One request failed and one came from the tap, while "Rent" from the first page stayed in the
  // list.
  expect(await bank.requests(nextPath)).toHaveLength(2);
});

test('a search result that is opened again contains the note added since the search', async () => {
  const { store, opened } = await openSearch();
  await search('1042');
  const row = await screen.findByTestId('transaction-row');
  await fireEvent.press(row);
  const [{ params }] = opened as [{ params: { transaction: { id: string; account_id: string; amount: number } } }];
  // Changes the record in the store only, without a new search. The second press must therefore
  // hand over the stored record, not the one from the response.
  await act(async () => store.dispatch(actions.receive({ transaction: { ...params.transaction, note: 'Shelf' } })));
  await fireEvent.press(screen.getByTestId('transaction-row'));
  await waitFor(() => expect(opened[1]).toMatchObject({ params: { transaction: { note: 'Shelf' } } }));
  // The search is still the current screen, which is why the same row could be pressed twice.
  expect(navigation.getCurrentRoute()?.name).toBe('Transactions');
});

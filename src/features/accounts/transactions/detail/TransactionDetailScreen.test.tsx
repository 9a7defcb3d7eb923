/*
 * Runs the detail screen against a simulated bank and checks both what the member sees and which
 * updates are sent. Most tests queue answers for the transaction's path, edit a note or tags, and
 * compare the bodies of the requests in order. Held answers keep a save in flight until
 * `bank.goOn()`, which lets a test edit, leave or sign out in the meantime. The last tests cover
 * the report message and the details that are shown or left out.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { signIn } from 'testing/renderApp';
import { withTexts } from 'testing/withTexts';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { actions as transactionActions } from '@/store/slices/transactions';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { TransactionDetailScreen } from './TransactionDetailScreen';

const bank = setupPracticeBank();

/**
 * Has a `settled_at`, so it counts as posted and the screen shows its tag and note editors. Tests
 * override single fields through `open`.
 */
const RECORD: TransactionRecord = {
  id: 't1',
  account_id: 'ada-checking',
  amount: -4500,
  description: 'Oak Lumber',
  settled_at: '2024-03-07T10:00:00-05:00',
  tags: ['home'],
  note: 'Shelf',
};
const PATH = 'transactions/t1';

/**
 * The record is passed as a route parameter and isn't looked up by id. The `Account` screen below
 * gives `goBack` a place to return to, and the fetched accounts supply the account number for the
 * report message.
 */
function open(fields: Partial<TransactionRecord> = {}) {
  const institution = { features: { show_transaction_contact_support: true } };
  return openScreen(
    'TransactionDetail',
    TransactionDetailScreen,
    { transaction: { ...RECORD, ...fields } },
    { member: 'ada', institution, below: ['Account'], given: [fetchAccounts()] },
  );
}

/** Sets the next response to an update: the changed fields, or an error if undefined. `isHeld` delays it. */
const answer = (fields: Partial<TransactionRecord> | undefined, isHeld = false) =>
  bank.disturb({
    path: PATH,
    isHeld,
    answer: fields ? { status: 200, body: { transaction: { ...RECORD, ...fields } } } : { status: 500 },
  });

/**
 * Bodies of all requests to the transaction's path, oldest first. Comparing the whole list also
 * catches a save that is sent once too often.
 */
const readSent = async () => (await bank.requests(PATH)).map(({ body }) => body);
const write = (text: string) => fireEvent.changeText(screen.getByTestId('note-input'), text);

test('a note shows "Saved" only once its latest text is stored', async () => {
  await open();
  // The answers are used in the order in which they are set: the first save stays open, and the
  // second is answered at once.
  await answer({ note: 'Shelf and' }, true);
  await answer({ note: 'Shelf and desk' });
  await write('Shelf and');
  // The first text has to be on its way before the next edit. Otherwise there might be only one
  // request, with the latest text.
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  expect(screen.getByText('Saving')).toBeOnTheScreen();
  await write('Shelf and desk');
  // The first save is still unanswered here, and the text on the screen is already newer than the
  // one it carries.
  expect(screen.queryByText('Saved')).toBeNull();
  await bank.goOn();
  expect(await screen.findByText('Saved')).toBeOnTheScreen();
  expect(await readSent()).toEqual([{ note: 'Shelf and' }, { note: 'Shelf and desk' }]);
});

test('a note that failed to save stays on the screen, and is retried when the member goes back', async () => {
  await open();
  // Both answers are errors with status 500. The first is held, so that the member can type on
  // before the failure arrives.
  await answer(undefined, true);
  await answer(undefined);
  await write('Lost');
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  await write('Lost and more');
  await bank.goOn();
  expect(await screen.findByText('Note could not be updated')).toBeOnTheScreen();
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('Lost and more');
  // The failure of the first save is followed by a request for the newer text, which fails as
  // well. The input has to keep that text through both failures.
  await waitFor(async () => expect(await readSent()).toHaveLength(2));
  await waitFor(() => expect(screen.queryByText('Saving')).toBeNull());
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('Lost and more');
  expect(screen.queryByText('Saved')).toBeNull();
  await answer({ note: 'Lost and more' });
  await act(async () => navigation.goBack());
  // Skips the two failed requests, so only the retry that was caused by going back is compared.
  await waitFor(async () => expect((await readSent()).slice(2)).toEqual([{ note: 'Lost and more' }]));
});

test('an unsaved note is not sent after the member has signed out', async () => {
  const { store } = await open();
  await write('For me alone');
  await act(async () => store.dispatch(lock()));
  await act(async () => navigation.goBack());
  // Gives a delayed save time to go out. Without this wait, the test would also pass if the
  // request were sent a moment later.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(await readSent()).toEqual([]);
});

test('going back saves the last edit of a note', async () => {
  await open();
  await answer({ note: 'Bye' });
  // There is no wait between the edit and going back, so leaving the screen must send the text
  // itself instead of dropping it.
  await write('Bye');
  await act(async () => navigation.goBack());
  await waitFor(async () => expect(await readSent()).toEqual([{ note: 'Bye' }]));
});

test('a note reopened during its save shows the new text, and its next save waits for the first', async () => {
  await open();
  await answer({ note: 'New' }, true);
  await answer({ note: 'New desk' });
  await write('New');
  await act(async () => navigation.goBack());
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  // The parameter is still the old record with the note `Shelf`. The input can show `New` only if
  // the screen takes the text of the unfinished save into account.
  await act(async () => navigation.navigate('TransactionDetail', { transaction: RECORD }));
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('New');
  await write('New desk');
  await act(async () => navigation.goBack());
  // The second edit has been made and the screen left, but its request must wait until the first
  // one is answered. This keeps the bank from storing the two texts in the wrong order.
  expect(await readSent()).toEqual([{ note: 'New' }]);
  await bank.goOn();
  await waitFor(async () => expect(await readSent()).toEqual([{ note: 'New' }, { note: 'New desk' }]));
});

test('a note that is still being saved isn’t shown to the next member who signs in', async () => {
  const { store } = await open();
  await answer({ note: 'For me alone' }, true);
  await write('For me alone');
  await act(async () => navigation.goBack());
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  // The other member signs in while the save is still held. The reopened screen must fall back to
  // the note of the passed record, `Shelf`.
  await act(async () => signIn(store, 'carl'));
  await act(async () => navigation.navigate('TransactionDetail', { transaction: RECORD }));
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('Shelf');
});

test('a late response to a tag change doesn’t overwrite a newer note', async () => {
  const { store } = await open();
  // The answer is built from `RECORD`, so besides the new tags it contains the old note `Shelf`.
  // It is released only after the note `Desk` has been sent, and must change nothing but the tags.
  await answer({ tags: ['home', 'wood'] }, true);
  await answer({ note: 'Desk' });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'wood');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  await write('Desk');
  await waitFor(async () => expect(await readSent()).toHaveLength(2));
  await bank.goOn();
  await waitFor(() => {
    expect(store.getState().transactions.byId.t1).toMatchObject({ note: 'Desk', tags: ['home', 'wood'] });
  });
});

test('a tag can be removed while another is being saved, and empty or duplicate tags are not sent', async () => {
  await open();
  await answer({ tags: ['home', 'wood'] }, true);
  await answer({ tags: ['wood'] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  const add = async (tag: string) => {
    await fireEvent.changeText(screen.getByTestId('tags-input'), tag);
    await userEvent.press(screen.getByTestId('tags-add-button'));
  };
  // A blank tag is ignored, and ` home ` is trimmed to a tag that exists already. Neither adds a
  // request, which the comparison of all requests below confirms.
  await add('  ');
  await add(' home ');
  expect(await screen.findByText('Tag already exists')).toBeOnTheScreen();
  await add(' wood ');
  // The save of `wood` is still held at this point. The removal waits for it and then sends `wood`
  // alone, so the second request contains both changes.
  await userEvent.press(screen.getByRole('button', { name: 'Remove home' }));
  await bank.goOn();
  await waitFor(async () => expect(await readSent()).toEqual([{ tags: ['home', 'wood'] }, { tags: ['wood'] }]));
  expect(screen.getAllByTestId('tag')).toHaveLength(1);
});

test('notes and tags are sent with straight apostrophes, which the search finds', async () => {
  await open();
  await answer({ note: "It won't close " });
  // The curly apostrophe is sent as a straight one, but the trailing space of a note is kept. A
  // tag loses its trailing space, as the second half of the test shows.
  await write('It won’t close ');
  await waitFor(async () => expect(await readSent()).toEqual([{ note: "It won't close " }]));
  await answer({ tags: ['home', "Ada's"] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'Ada’s ');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  await waitFor(async () => expect((await readSent()).at(-1)).toEqual({ tags: ['home', "Ada's"] }));
});

test('removing a tag while it is being saved sends a second request without it', async () => {
  await open();
  const bankHas = (tags: string[]) =>
    bank.disturb({
      path: 'transactions/?q=+is%3Asettled&per_page=40',
      answer: { status: 200, body: { transactions: [{ ...RECORD, tags }] } },
    });
  // The two lists are the bank's state before each save: first without `oops`, then with it. The
  // second request must therefore remove a tag that the bank has already stored.
  await bankHas(['home']);
  await bankHas(['home', 'oops']);
  await answer({ tags: ['home', 'oops'] }, true);
  await answer({ tags: ['home'] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'oops');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  await userEvent.press(screen.getByRole('button', { name: /oops/ }));
  await bank.goOn();
  await waitFor(async () => expect(await readSent()).toEqual([{ tags: ['home', 'oops'] }, { tags: ['home'] }]));
});

test('adding a tag keeps the tag changes of another device', async () => {
  // The screen starts with `home` and `old`, while the bank's list has `home` and `theirs`. The
  // new tag is added to the bank's tags, so `theirs` is kept and `old` doesn't come back. The list
  // starts with another transaction, `t2`, so the right one has to be found by its id.
  await open({ tags: ['home', 'old'] });
  const transactions = [
    { ...RECORD, id: 't2' },
    { ...RECORD, tags: ['home', 'theirs'] },
  ];
  const path = 'transactions/?q=+is%3Asettled&per_page=40';
  await bank.disturb({ path, answer: { status: 200, body: { transactions } } });
  await answer({ tags: ['home', 'theirs', 'mine'] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'mine');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  await waitFor(async () => expect(await readSent()).toEqual([{ tags: ['home', 'theirs', 'mine'] }]));
});

test('a second tag is added to the first one if the bank’s list doesn’t contain the first one yet', async () => {
  const { store } = await open();
  // With the record in the store, the list is requested under its account. The two tests above,
  // which don't put it there, expect a path without an account.
  await act(async () => store.dispatch(transactionActions.receive({ transaction: RECORD })));
  const path = 'accounts/ada-checking/transactions/?q=+is%3Asettled&per_page=40';
  const transactions = [{ ...RECORD, tags: ['home', 'theirs'] }];
  // Both reads return the same list, so the second one still lacks `wood`. The second request must
  // nevertheless contain `home`, `theirs`, `wood` and `oak`.
  await bank.disturb({ path, times: 2, answer: { status: 200, body: { transactions } } });
  const tags = ['home', 'theirs'];
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  // `tags` grows with each round and is both the bank's answer and the expected request.
  for (const tag of ['wood', 'oak']) {
    tags.push(tag);
    await answer({ tags });
    await fireEvent.changeText(screen.getByTestId('tags-input'), tag);
    await userEvent.press(screen.getByTestId('tags-add-button'));
    await waitFor(async () => expect((await readSent()).at(-1)).toEqual({ tags }));
  }
});

test('"Report an issue" opens a message with the transaction’s details', async () => {
  const { opened } = await open();
  await userEvent.press(screen.getByRole('button', { name: 'Report an issue' }));
  // The date is derived from `settled_at`, and the amount of -4500 cents becomes -$45.00.
  expect(opened).toMatchObject([
    {
      name: 'ThreadNew',
      params: {
        additionalInformation: [
          'Transaction Details:',
          'Date: 3/7/2024',
          'Description: Oak Lumber',
          'Amount: -$45.00',
          'Account: 4410023817',
        ],
      },
    },
  ]);
});

test('details of a transaction that are null are not shown', async () => {
  const nothing = { source: null, category: null, location: null, note: null, check: { number: null } };
  await open({ ...nothing, tags: null });
  // Tags that are null count as an empty list, so adding `home` results in exactly one tag.
  await answer({ tags: ['home'] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'home');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  expect(screen.getAllByTestId('tag')).toHaveLength(1);
  expect(screen.queryByText(/^(Category|Transaction type)$/)).toBeNull();
  // A check whose number is null must not cause a request for its photos.
  expect(await bank.requests(`${PATH}/images/`)).toHaveLength(0);
});

test('a transaction detail whose label is translated as an empty string is not shown', async () => {
  // The empty label has to remove the whole row, including its date. The label `Resulting balance`
  // shows that the other details are still drawn.
  const wrapper = withTexts('transaction-detail-posted-date = {""}');
  await openScreen('TransactionDetail', TransactionDetailScreen, { transaction: RECORD }, { member: 'ada', wrapper });
  expect(screen.getByText('Resulting balance')).toBeOnTheScreen();
  expect(screen.queryByText('3/7/2024')).toBeNull();
});

test('a pending transaction has no note field, and shows its town on a map', async () => {
  // A null `settled_at` is what makes the transaction pending.
  await open({ settled_at: null, location: { city: 'Maple River', region_code: 'VT' } });
  expect(screen.getByText('Pending')).toBeOnTheScreen();
  expect(screen.queryByTestId('note-input')).toBeNull();
  expect(await screen.findByTestId('map')).toBeOnTheScreen();
});

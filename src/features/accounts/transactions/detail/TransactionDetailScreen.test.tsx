import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { signIn } from 'testing/renderApp';
import { withTexts } from 'testing/withTexts';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { TransactionDetailScreen } from './TransactionDetailScreen';

const bank = setupPracticeBank();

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

function open(fields: Partial<TransactionRecord> = {}) {
  const institution = { features: { show_transaction_contact_support: true } };
  return openScreen(
    'TransactionDetail',
    TransactionDetailScreen,
    { transaction: { ...RECORD, ...fields } },
    { member: 'ada', institution, below: ['Account'], given: [fetchAccounts()] },
  );
}

/** The bank takes what is written, or refuses it. Either way it takes its time. */
const answer = (fields: Partial<TransactionRecord> | undefined, isHeld = false) =>
  bank.disturb({
    path: PATH,
    isHeld,
    answer: fields ? { status: 200, body: { transaction: { ...RECORD, ...fields } } } : { status: 500 },
  });

const readSent = async () => (await bank.requests(PATH)).map(({ body }) => body);
const write = (text: string) => fireEvent.changeText(screen.getByTestId('note-input'), text);

test('the newest note reaches the bank, and only what is stored is called saved', async () => {
  await open();
  await answer({ note: 'Shelf and' }, true);
  await answer({ note: 'Shelf and desk' });
  await write('Shelf and');
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  expect(screen.getByText('Saving')).toBeOnTheScreen();
  await write('Shelf and desk');
  expect(screen.queryByText('Saved')).toBeNull();
  await bank.goOn();
  expect(await screen.findByText('Saved')).toBeOnTheScreen();
  expect(await readSent()).toEqual([{ note: 'Shelf and' }, { note: 'Shelf and desk' }]);
});

test('a refused note stays as it was written, and is sent once more by whoever leaves', async () => {
  await open();
  await answer(undefined, true);
  await answer(undefined);
  await write('Lost');
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  await write('Lost and more');
  await bank.goOn();
  expect(await screen.findByText('Note could not be updated')).toBeOnTheScreen();
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('Lost and more');
  await waitFor(async () => expect(await readSent()).toHaveLength(2));
  await waitFor(() => expect(screen.queryByText('Saving')).toBeNull());
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('Lost and more');
  expect(screen.queryByText('Saved')).toBeNull();
  await answer({ note: 'Lost and more' });
  await act(async () => navigation.goBack());
  await waitFor(async () => expect((await readSent()).slice(2)).toEqual([{ note: 'Lost and more' }]));
});

test('nobody writes on in the name of whoever has signed out', async () => {
  const { store } = await open();
  await write('For me alone');
  await act(async () => store.dispatch(lock()));
  await act(async () => navigation.goBack());
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(await readSent()).toEqual([]);
});

test('whoever leaves after the last word has written it all the same', async () => {
  await open();
  await answer({ note: 'Bye' });
  await write('Bye');
  await act(async () => navigation.goBack());
  await waitFor(async () => expect(await readSent()).toEqual([{ note: 'Bye' }]));
});

test('a note opened again while it is being saved goes on from there, and nothing overtakes it', async () => {
  await open();
  await answer({ note: 'New' }, true);
  await answer({ note: 'New desk' });
  await write('New');
  await act(async () => navigation.goBack());
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  await act(async () => navigation.navigate('TransactionDetail', { transaction: RECORD }));
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('New');
  await write('New desk');
  await act(async () => navigation.goBack());
  expect(await readSent()).toEqual([{ note: 'New' }]);
  await bank.goOn();
  await waitFor(async () => expect(await readSent()).toEqual([{ note: 'New' }, { note: 'New desk' }]));
});

test('another holder of the account doesn’t see a note that is still being saved', async () => {
  const { store } = await open();
  await answer({ note: 'For me alone' }, true);
  await write('For me alone');
  await act(async () => navigation.goBack());
  await waitFor(async () => expect(await readSent()).toHaveLength(1));
  await act(async () => signIn(store, 'carl'));
  await act(async () => navigation.navigate('TransactionDetail', { transaction: RECORD }));
  expect(screen.getByTestId('note-input')).toHaveDisplayValue('Shelf');
});

test('a late answer about a tag takes no note that was saved since', async () => {
  const { store } = await open();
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

test('tags are added and removed while the bank is slow, and never empty or twice', async () => {
  await open();
  await answer({ tags: ['home', 'wood'] }, true);
  await answer({ tags: ['wood'] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  const add = async (tag: string) => {
    await fireEvent.changeText(screen.getByTestId('tags-input'), tag);
    await userEvent.press(screen.getByTestId('tags-add-button'));
  };
  await add('  ');
  await add(' home ');
  expect(await screen.findByText('Tag already exists')).toBeOnTheScreen();
  await add(' wood ');
  await userEvent.press(screen.getByRole('button', { name: 'Remove home' }));
  await bank.goOn();
  await waitFor(async () => expect(await readSent()).toEqual([{ tags: ['home', 'wood'] }, { tags: ['wood'] }]));
  expect(screen.getAllByTestId('tag')).toHaveLength(1);
});

test('notes and tags are stored with the plain apostrophes that their search asks for', async () => {
  await open();
  await answer({ note: "It won't close " });
  await write('It won’t close ');
  await waitFor(async () => expect(await readSent()).toEqual([{ note: "It won't close " }]));
  await answer({ tags: ['home', "Ada's"] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'Ada’s ');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  await waitFor(async () => expect((await readSent()).at(-1)).toEqual({ tags: ['home', "Ada's"] }));
});

test('a tag that is taken away again while it is being added is gone', async () => {
  await open();
  const bankHas = (tags: string[]) =>
    bank.disturb({
      path: 'transactions/?q=+is%3Asettled&per_page=40',
      answer: { status: 200, body: { transactions: [{ ...RECORD, tags }] } },
    });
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

test('a tag leaves alone what another device has changed meanwhile', async () => {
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

test('a question to the bank says which transaction it is about', async () => {
  const { opened } = await open();
  await userEvent.press(screen.getByRole('button', { name: 'Report an issue' }));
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

test('what the bank leaves empty is left out', async () => {
  const nothing = { source: null, category: null, location: null, note: null, check: { number: null } };
  await open({ ...nothing, tags: null });
  await answer({ tags: ['home'] });
  await userEvent.press(screen.getByRole('button', { name: 'Add tags' }));
  await fireEvent.changeText(screen.getByTestId('tags-input'), 'home');
  await userEvent.press(screen.getByTestId('tags-add-button'));
  expect(screen.getAllByTestId('tag')).toHaveLength(1);
  expect(screen.queryByText(/^(Category|Transaction type)$/)).toBeNull();
  expect(await bank.requests(`${PATH}/images/`)).toHaveLength(0);
});

test('a detail to which the institution gives an empty name is left out', async () => {
  const wrapper = withTexts('transaction-detail-posted-date = {""}');
  await openScreen('TransactionDetail', TransactionDetailScreen, { transaction: RECORD }, { member: 'ada', wrapper });
  expect(screen.getByText('Resulting balance')).toBeOnTheScreen();
  expect(screen.queryByText('3/7/2024')).toBeNull();
});

test('what is pending can’t be written on, and its town shows on a map', async () => {
  await open({ settled_at: null, location: { city: 'Maple River', region_code: 'VT' } });
  expect(screen.getByText('Pending')).toBeOnTheScreen();
  expect(screen.queryByTestId('note-input')).toBeNull();
  expect(await screen.findByTestId('map')).toBeOnTheScreen();
});

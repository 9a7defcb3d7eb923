/*
 * Tests which buttons the transfer menu shows for an institution and a member, and what a press on
 * them does. Each test opens the real menu screen through openMenu with its own feature flags and
 * reads the screens that were opened from the returned list. Ada stands for a personal member and
 * Carl for a business user, which decides whether ACH payments appear.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { accountsActions } from '@/library';
import { TransferMenuScreen } from './TransferMenuScreen';

const bank = setupPracticeBank();

const openMenu = (institution: object, member = 'ada') =>
  openScreen('AnyTransfer', TransferMenuScreen, undefined, { member, institution });

/**
 * Leaves out zelle and ach_payments, so the default menu of seven entries shows five buttons.
 */
const EVERYTHING = { ach: true, bill_pay: true, p2p: 'm2m', wires: true, mobile_loan_payments: true };
const TRENDS = { uuid: '1', client_id: 'trends', name: 'Crypto', tagline: 'Buy some' };
/**
 * Always supplies the one embedded app, so an entry of type 'vaf' appears only if its client_id is
 * 'trends'. The id 'gone' matches no app, and the type 'new' maps to no payment type.
 */
const menu = (...options: object[]) => ({ banking_menus: { transfer: { options } }, apps: [TRENDS] });

test.each<[string, object, titles: string[], member?: string]>([
  [
    'all enabled payment types if the institution has configured no menu',
    { features: EVERYTHING },
    ['Transfer', 'Bill pay', 'Member to member', 'Wire', 'Loan'],
  ],
  ['no payments to members if they are disabled', { features: { ach: true, p2p: 'zelle' } }, ['Transfer']],
  ['no ACH payments to a personal member', { features: { ach_payments: true }, ...menu({ type: 'ach_payments' }) }, []],
  ['ACH payments to a business user', { features: { ach_payments: true } }, ['ACH payment'], 'carl'],
  ['Zelle if it is enabled', { features: { zelle: true } }, ['Zelle']],
  [
    'an embedded app, but no unknown entries',
    {
      features: {},
      ...menu({ type: 'vaf', client_id: 'trends' }, { type: 'vaf', client_id: 'gone' }, { type: 'new' }),
    },
    ['Crypto'],
  ],
])('the transfer menu shows %s', async (_name, institution, titles, member = 'ada') => {
  await openMenu(institution, member);
  // The menu is opened as a separate screen here, so its back button has to be left out of the
  // comparison.
  const cards = screen.queryAllByRole('button').filter(({ props }) => props.accessibilityLabel !== 'Back');
  expect(cards.map(({ props }) => props.accessibilityLabel)).toEqual(titles);
});

test('a menu entry opens its form, or shows a toast if no loaded account is suitable', async () => {
  const institution = { ach_allows_pull: true, ach_allows_push: true, features: EVERYTHING };
  const { opened, store } = await openMenu(institution);
  await userEvent.press(screen.getByRole('button', { name: 'Member to member' }));
  await userEvent.press(screen.getByRole('button', { name: 'Transfer' }));
  // The store now holds a loaded but empty account list. Wire therefore fails the account check,
  // although its button is still shown, since visibility depends on features alone.
  await act(async () => store.dispatch(accountsActions.receive({ accounts: [] }, true)));
  await userEvent.press(screen.getByRole('button', { name: 'Wire' }));
  // The dot between the words matches either a plain or a non-breaking space, which noOrphanWords
  // may insert.
  expect(screen.getByText(/^No accounts eligible for wire.transfers\.$/)).toBeOnTheScreen();
  // The array must match in length too, so this also proves that pressing Wire opened no screen.
  expect(opened).toMatchObject([{ name: 'M2M' }, { name: 'Transfer' }]);
});

test("the bill-pay site opens with the member signed in, and an error appears if its URL can't be fetched", async () => {
  const { opened } = await openMenu({ features: { bill_pay: true, disable_billpay_native_flow: true } });
  // Only the first press is meant to fail. The second one expects a normal answer without any
  // reset.
  await bank.disturb({ path: 'signed_urls/bill_pay/', answer: { status: 500 } });
  const card = screen.getByRole('button', { name: 'Bill pay' });
  await userEvent.press(card);
  expect(await screen.findByText('There was an error, please try again shortly.')).toBeOnTheScreen();
  expect(opened).toEqual([]);
  // The button is released after a failure as well, because launch catches the error and then
  // calls its callback. Pressing earlier could have no effect.
  await waitFor(() => expect(card).toBeEnabled());
  await userEvent.press(card);
  await waitFor(() => expect(opened).toHaveLength(1));
  await waitFor(() => expect(card).toBeEnabled());
  const uriParams = { method: 'POST', body: expect.stringMatching(/^op=Login&method=Session&p1=[\w-]+$/) };
  expect(opened).toMatchObject([{ name: 'Webview', params: { title: 'Bill pay', uriParams } }]);
});

/*
 * Tests linking an external account by its numbers or through the partner's widget, both in the
 * account drawer and on full screens. The tests render real components against a practice bank,
 * which can hold a reply back or answer with an error. `openDrawer` and `openWidget` bring the
 * drawer to the page under test, and `tell` then plays the part of the widget. Results are read
 * from the screen, the store, the bank's requests and `onSelect`.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Linking } from 'react-native';
import { useSelector } from 'react-redux';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderAppHook } from 'testing/renderApp';
import { AddAccountProvider } from '@/application/AddAccountProvider';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { SudoContext } from '@/hooks/session/SudoContext';
import { type InstitutionRecord, userActions } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { RootState } from '@/store/reducers';
import { selectTransferSourceAccounts } from '@/store/selectors/accounts';
import { Button } from '@/ui/buttons/Button';
import { useSelectAccountDrawer } from '@/ui/drawers';
import { AccountAddExternalInstant } from './instant/AccountAddExternalInstant';
import { useAddAccountInstant } from './instant/useAddAccountInstant';
import { AccountAddExternal } from './manual/AccountAddExternal';

const bank = setupPracticeBank();

// Undoes spies such as the one on `Linking.openURL`, so that they don't reach the next test.
afterEach(() => jest.restoreAllMocks());

interface Surroundings {
  institution?: Partial<InstitutionRecord>;
  features?: Record<string, boolean>;
  /** Starts re-authentication. */
  establishSudo?: () => Promise<void>;
}

/** Returns the options to open a screen as Ada, who has permission to link accounts. */
function surround({ institution = {}, features = {} }: Surroundings) {
  // `features` is spread last, so a test can also override the permission.
  const rights = { 'merlow.ExternalAccount_permission': '*', ...features };
  return {
    member: 'ada',
    institution: { short_name: 'Maple River', ...institution },
    given: [userActions.upsert({ id: 'member-ada', features: rights })],
  };
}

/**
 * Shared by the tests, so `openDrawer` resets it before each use; otherwise selections of an
 * earlier test would be counted.
 */
const onSelect = jest.fn();
const GROUPS = [{ title: 'Checking', accountIds: ['ada-checking'] }];

function AccountField() {
  const { open } = useSelectAccountDrawer({ groups: GROUPS, canAddExternalAccount: true, onSelect });
  return <Button label="From" onPress={open} />;
}

/** Sends events from the partner's widget, all at the same time. */
async function tell(...events: { type: string; [detail: string]: unknown }[]) {
  // The widget's page reports events by navigating to deep links, so the test calls the handler
  // that decides on such navigations. The type becomes part of the URL, and the other fields
  // travel as encoded JSON in `metadata`.
  const { onShouldStartLoadWithRequest: ask } = (await screen.findByTestId('mx-widget')).props;
  // Nothing is awaited between the events, so no render can be relied on between them. This is the
  // case for which `useInstantLinking` keeps `isVerifying` in a ref.
  for (const { type, ...metadata } of events) {
    const text = encodeURIComponent(JSON.stringify(metadata));
    ask({ url: `${buildConfiguration.DEEP_LINKING_PREFIX}://${type}?metadata=${text}` });
  }
}

async function openDrawer(surroundings: Surroundings = {}) {
  const { establishSudo = async () => {} } = surroundings;
  onSelect.mockReset();
  // Runs the action only after `establishSudo` has resolved.
  const handleCallback =
    <Given extends unknown[]>(action: (...given: Given) => void) =>
    (...given: Given) => {
      // The second handler covers only a rejection of `establishSudo`, which stands for a
      // cancelled prompt. An error thrown by the action itself isn't swallowed.
      establishSudo().then(
        () => action(...given),
        () => {},
      );
    };
  const wrapper = ({ children }: PropsWithChildren) => (
    <SudoContext value={{ prompting: false, handleCallback, establishSudo }}>
      <AddAccountProvider>{children}</AddAccountProvider>
    </SudoContext>
  );
  // After this, the test presses through to the linking page, so `establishSudo` has already been
  // called once when `openDrawer` returns.
  const { store } = await openScreen('Transfer', AccountField, undefined, { ...surround(surroundings), wrapper });
  await press('From');
  await press('Add an account');
  return store;
}

/**
 * `findByRole` waits for the element, so a press may directly follow an action that is still
 * opening a page.
 */
const press = async (name: string, role = 'button') => userEvent.press(await screen.findByRole(role, { name }));
const type = async (label: string, text: string) => userEvent.type(await screen.findByLabelText(label), text);

test('an account is linked by its numbers, and the drawer explains how to verify it', async () => {
  const store = await openDrawer();
  await press('Add bank account');
  expect(await screen.findByText('Pick an account type')).toBeOnTheScreen();
  // The form doesn't ask for the purpose, yet the request below must contain `personal`.
  expect(screen.queryByText('Account purpose')).toBeNull();
  await type('Routing number', '011600062');
  await type('Account number', '900012345');
  await press('Savings', 'radio');
  // Holding the reply leaves time to change the field while the request is running.
  await bank.disturb({ path: 'accounts', method: 'POST', isHeld: true });
  await press('Add bank account');
  // Typed after the request was sent.
  await type('Account number', '678');
  await bank.goOn();
  // The field now contains 900012345678, but the message must name the account that was sent,
  // 900012345, and so end in 2345 rather than 5678.
  expect(await screen.findByText(/from Maple River appear in your account ending in 2345\./)).toBeOnTheScreen();
  // `toMatchObject` also compares the length of an array, so this proves that exactly one request
  // was sent.
  expect(await bank.requests('accounts')).toMatchObject([
    {
      body: {
        account_number: '900012345',
        routing_number: '011600062',
        product_type: 'savings',
        account_purpose: 'personal',
        agreement: true,
      },
    },
  ]);
  expect(Object.values(store.getState().accounts.byId)).toMatchObject([{ state: 'pending' }]);
});

test.each<[string, answer: object, message: string]>([
  [
    'with a message shows that message',
    { body: { message: { account_number: ['This account is closed.'] } } },
    'This account is closed.',
  ],
  ['without a message shows a general message', { body: 'Oops' }, 'There was an error adding your account.'],
])('an error response %s below the form, which keeps its values', async (_name, answer, message) => {
  await openDrawer();
  // Both cases use status 400 and differ only in the body, which `answer` supplies.
  await bank.disturb({ path: 'accounts', answer: { status: 400, ...answer } });
  await type('Routing number', '011600062');
  await type('Account number', '900012345');
  await press('Checking', 'radio');
  await press('Add bank account');
  expect(await screen.findByText(message)).toBeOnTheScreen();
  // The field displays the number in groups, so the typed 900012345 is found as `900012 345`.
  expect(screen.getByDisplayValue('900012 345')).toBeOnTheScreen();
});

/**
 * Takes its groups from the store, unlike `AccountField` with its fixed group, so that the drawer
 * notices when the accounts couldn't be loaded.
 */
function FieldOfAll() {
  const groups = useSelector((state: RootState) => selectTransferSourceAccounts(state));
  const { open } = useSelectAccountDrawer({ groups, canAddExternalAccount: true, onSelect });
  return <Button label="From" onPress={open} />;
}

test('reloading accounts that failed to load doesn’t open the form to link an account', async () => {
  // Only the first request may fail, because the reload after the tap is expected to bring the
  // accounts.
  await bank.disturb({ path: 'accounts/', answer: { status: 500 } });
  const wrapper = ({ children }: PropsWithChildren) => <AddAccountProvider>{children}</AddAccountProvider>;
  await openScreen('Transfer', FieldOfAll, undefined, { ...surround({}), wrapper });
  await press('From');
  await press('We cannot load your accounts. Please tap to try again.');
  expect(screen.queryByLabelText('Routing number')).toBeNull();
  expect(await screen.findByText(/^Everyday Checking/)).toBeOnTheScreen();
});

test('a cancelled re-authentication keeps the drawer on the account list', async () => {
  const institution = { sudo_mode_required_for_add_external_account: true };
  // The first call rejects and later ones resolve. `openDrawer` uses up the rejection with its own
  // press, so only the second press opens the form.
  const establishSudo = jest.fn().mockRejectedValueOnce(new Error('No')).mockResolvedValue(undefined);
  await openDrawer({ institution, establishSudo });
  expect(screen.queryByText('Account type')).toBeNull();
  await press('Add an account');
  expect(await screen.findByText('Account type')).toBeOnTheScreen();
});

const CONNECTED = { type: 'connect/memberConnected' };
const INSTANTLY = { features: { instant_account_verification: true } };

async function openWidget() {
  await openDrawer(INSTANTLY);
  await userEvent.press(await screen.findByText('Instantly add'));
  // The page opens with a delay, because the selected option is highlighted first.
  await screen.findByTestId('add-account-instant');
}

test('an instantly linked account is selected, and repeated widget events send one request', async () => {
  await openWidget();
  // `connect/loaded` must be ignored. The other two both report a connection, so `verify` is
  // called twice, and the second call returns early because the first is still running.
  await tell({ type: 'connect/loaded' }, CONNECTED, { type: 'agg_success' });
  expect(await screen.findByText('Account added')).toBeOnTheScreen();
  // Comparing all calls shows that the account was selected once, and by a string id.
  expect(onSelect.mock.calls).toEqual([['member-ada-30014409']]);
  expect(await bank.requests('accounts/verify')).toHaveLength(1);
});

test('an account that is linked after the drawer was closed is not selected', async () => {
  await openWidget();
  // Without holding the reply, the account could be linked before the drawer has closed.
  await bank.disturb({ path: 'accounts/verify', isHeld: true });
  await tell(CONNECTED);
  await userEvent.press(screen.getByLabelText('Close drawer'));
  // The page must have unmounted before the reply arrives, because `leave` does nothing only from
  // then on.
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await bank.goOn();
  // The toast still appears, since `onLinked` shows it before it calls `leave`.
  expect(await screen.findByText('Account added')).toBeOnTheScreen();
  expect(onSelect).not.toHaveBeenCalled();
});

const NOTHING_FOUND = /^No eligible checking or savings accounts found/;
const FAILED = 'Something went wrong while adding your account.';

// An empty list counts as a success and reaches `onLinked` without an account, while status 500
// reaches `onFailed`. Both paths call `leave` without an id, so the drawer closes and nothing is
// selected.
test.each<[string, answer: { status: number; body: object }, message: string | RegExp]>([
  ['finds no eligible account', { status: 200, body: { accounts: [] } }, NOTHING_FOUND],
  ['responds with an error', { status: 500, body: {} }, FAILED],
])('the drawer closes with an error message if the bank %s', async (_name, answer, message) => {
  await openWidget();
  await bank.disturb({ path: 'accounts/verify', answer });
  await tell(CONNECTED);
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  expect(onSelect).not.toHaveBeenCalled();
});

test('the widget for linking accounts can open web pages in the browser, but no other URLs', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openWidget();
  const type = 'connect/oauthRequested';
  // The first event has no URL, so `parseWidgetEvent` returns no `signInUrl` for it and only the
  // second opens a page.
  await tell({ type }, { type, url: 'https://lakeside.example/sign-in' });
  await waitFor(() => expect(open.mock.calls).toEqual([['https://lakeside.example/sign-in']]));
  // `openBankWebsite` rejects any scheme except http and https before it calls `openLink`. The
  // member sees the error toast, and the count of opened pages stays at one.
  await tell({ type, url: 'file:///etc/passwd' });
  expect(await screen.findByText(FAILED)).toBeOnTheScreen();
  expect(open).toHaveBeenCalledTimes(1);
});

test('the drawer for instant linking can’t be closed for 20 seconds after a "connecting" event', async () => {
  jest.useFakeTimers();
  const setDrawerOptions = jest.fn();
  const config = { title: 'Add a new bank account', hideIcon: false };
  // `never` fits any type, which allows props that contain only what the hook reads.
  const props = { setDrawerOptions, route: { params: { config } }, emit() {}, close() {} } as never;
  const { result } = await renderAppHook(() => useAddAccountInstant(props));
  const connecting = { data: JSON.stringify({ current: 'connecting' }) };
  // Events arrive at 0 and 15,000 ms. The second one restarts the timer, so the drawer is still
  // busy at 34,999 ms and gets its options back at 35,000 ms. If the first timer kept running, it
  // would add a `config` call at 20,000 ms.
  for (const ms of [15_000, 19_999, 1]) {
    // The last step only moves the clock on by 1 ms, without another event.
    if (ms > 1) {
      await act(async () => result.current.onMxEvent(connecting));
    }
    await act(async () => jest.advanceTimersByTime(ms));
  }
  const busy = { title: 'Adding in progress!', hideIcon: true };
  expect(setDrawerOptions.mock.calls).toEqual([[busy], [busy], [config]]);
  jest.useRealTimers();
});

test('the screen for instant linking opens account management after a success', async () => {
  const { opened, store } = await openScreen(
    'AccountAddExternalInstant',
    AccountAddExternalInstant,
    undefined,
    surround({}),
  );
  await tell(CONNECTED);
  await waitFor(() => expect(opened).toMatchObject([{ name: 'AccountManagement' }]));
  expect(Object.keys(store.getState().accounts.byId)).toHaveLength(2);
});

const openOlderForm = (institution: Partial<InstitutionRecord> = {}) =>
  openScreen('AccountAddExternal', AccountAddExternal, undefined, surround({ institution }));

/**
 * Leaves the purpose out, because the form asks for it only in the test whose institution allows
 * business accounts; that test chooses it itself.
 */
async function fillOlderForm() {
  await press('Checking', 'radio');
  await type('Routing number', '011600062');
  await type('Account number', '900012345');
  await userEvent.press(screen.getByRole('checkbox'));
}

test('the full-screen form to link an account requires its type, its purpose and the agreement', async () => {
  const { opened } = await openOlderForm({ external_accounts_allows_business_purpose: true });
  // Submits the empty form, so that the three messages appear together.
  await press('Add account');
  for (const message of ['Must select account type', 'Must select account purpose', 'Must accept agreement']) {
    expect(await screen.findByText(message)).toBeOnTheScreen();
  }
  await fillOlderForm();
  await press('Business', 'radio');
  await press('Add account');
  expect(await screen.findByText('External account added.')).toBeOnTheScreen();
  // The first request must already be the complete one, so the empty form can't have been sent
  // before it.
  const [request] = await bank.requests('accounts');
  expect(request?.body).toMatchObject({ account_purpose: 'business', agreement: true });
  // A description that wasn't filled in is left out of the body rather than sent empty.
  expect(request?.body).not.toHaveProperty('description');
  expect(opened).toMatchObject([{ name: 'AccountManagement' }]);
});

// A 404 gets a general message, while the texts of a 400 reply are shown as they are, joined by a
// line break even if they belong to different fields.
test.each<[string, answer: { status: number; body: object }, message: string]>([
  [
    'can’t find the account',
    { status: 404, body: {} },
    'Unable to connect account. Please check information and try again.',
  ],
  ['reports two errors', { status: 400, body: { message: { a: ['One.'], b: ['Two.'] } } }, 'One.\nTwo.'],
])('the full-screen form to link an account shows an error if the bank %s', async (_name, answer, message) => {
  const { opened } = await openOlderForm();
  await bank.disturb({ path: 'accounts', answer });
  await fillOlderForm();
  await press('Add account');
  expect(await screen.findByText(message)).toBeOnTheScreen();
  // No other screen may open after an error, so the member can correct the form.
  expect(opened).toEqual([]);
});

/**
 * A small screen from which the form is opened, so that there is one to return to when the form
 * closes.
 */
function AccountManagement() {
  const { navigate } = useNavigate();
  return <Button label="Link" onPress={() => navigate('AccountAddExternal')} />;
}

test('a cancelled re-authentication closes the full-screen form to link an account', async () => {
  const sudo = {
    prompting: false,
    handleCallback: () => () => {},
    // Rejects at once, as if the member had dismissed the prompt.
    establishSudo: () => Promise.reject(),
  };
  await openScreen('AccountManagement', AccountManagement, undefined, {
    ...surround({ institution: { sudo_mode_required_for_add_external_account: true } }),
    screens: { AccountAddExternal },
    wrapper: ({ children }) => <SudoContext value={sudo}>{children}</SudoContext>,
  });
  await press('Link');
  // Finding the button of the first screen again shows that the form has been left.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Link' })).toBeOnTheScreen());
  expect(screen.queryByText('Select account type')).toBeNull();
});

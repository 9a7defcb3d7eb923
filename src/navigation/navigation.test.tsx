/*
 * Tests the navigator in the rendered application: sign-in and sign-out, tabs, deep links, quick
 * taps, repeated screens and failing ones. Most tests render it signed out and then call `signIn`;
 * those that use `openApp` sign in first and navigate through the shared `navigation` reference.
 * `receiveLink` needs a spy on `Linking.addEventListener` that was installed before rendering,
 * because it takes the listener from the recorded calls. Answers of the practice bank must
 * likewise be changed before the request that they should affect.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import { navigation } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import type { RouteName } from '@/hooks/navigation/routes';
import { selectInstitution } from '@/library';
import { analyticsMemory } from '@/platform/analytics';
import { crashReporting } from '@/platform/crashReporting';
import { selectUser } from '@/store/slices/session';
import { selectToasts, actions as toastsActions } from '@/store/slices/toasts';
import { lock } from '@/store/thunks/session';
import { RootNavigator } from './RootNavigator';
import { AlwaysAccessibleRoutes, Routes } from './routes';
import { filterTabs } from './tabs/filterTabs';

const bank = setupPracticeBank();

// Some tests freeze `performance.now` or silence `console.error`. Without this, the next test
// would inherit the stopped clock.
afterEach(() => jest.restoreAllMocks());

/** Simulates a deep link from the system. */
async function receiveLink(url: string) {
  // Takes the listener that was registered last, the second argument after the event name. If
  // nothing was recorded, the listener is undefined and the link is dropped silently, so the test
  // fails later, at the missing screen.
  const [, listener] = jest.mocked(Linking.addEventListener).mock.lastCall ?? [];
  await act(async () => listener?.({ url }));
}

// The navigator uses the name as key and as address of a screen, so a duplicate would make one of
// the two unreachable. The order matters because the stack falls back to the first declared screen
// after a sign-out.
test('each route has a unique name, and the first signed-out route is "Login"', () => {
  const names = [...Routes, ...AlwaysAccessibleRoutes].map(({ name }) => name);
  expect(new Set(names).size).toBe(names.length);
  // The two counts must be adapted when a route of that kind is added or removed.
  expect(Routes.filter(({ requireAuthentication }) => !requireAuthentication)).toHaveLength(8);
  expect(Routes.filter(({ showNavigation }) => showNavigation)).toHaveLength(6);
  expect(Routes.find(({ requireAuthentication }) => !requireAuthentication)?.name).toBe('Login');
});

test('the institution’s tabs appear after signing in, and the sign-in screen after signing out', async () => {
  const { store } = await renderNavigator();
  expect(await screen.findByTestId('login-screen')).toBeVisible();

  // Signs in through the store, without filling in the form.
  await act(() => signIn(store));
  await fireEvent.press(await screen.findByRole('button', { name: 'Transfer' }));
  expect(await screen.findByRole('header', { name: 'How do you want to send money?' })).toBeVisible();
  expect(screen.queryByTestId('login-screen')).toBeNull();

  await act(async () => store.dispatch(lock()));
  expect(await screen.findByTestId('login-screen')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Transfer' })).toBeNull();
  // The institution's record also changes after the sign-out, but later than the screen, so the
  // test waits until the announcement is gone.
  await waitFor(() => expect(selectInstitution(store.getState())).not.toHaveProperty('announcement'));
});

test('the "Transfer" tab is hidden if all payment features are disabled', async () => {
  const off = { ach: false, internal_transfers: false, bill_pay: false, p2p: false, wires: false, ach_payments: false };
  // Must precede the sign-in, so that the record loaded for the member already has these settings.
  await bank.setFeatures(off);
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store));
  // Waiting for "Deposit" proves that the tabs are loaded. Otherwise "Transfer" could be absent
  // merely because no tab is displayed yet.
  expect(await screen.findByRole('button', { name: 'Deposit' })).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Transfer' })).toBeNull();
});

// The second answer has status 200 but no `mobile_navigation`, so a successful request alone must
// not count as loaded tabs.
test.each([
  ['could not be loaded', { status: 503 }],
  ['are missing in the institution’s record', { status: 200, body: { institution: { name: 'Maple River' } } }],
])('a member whose tabs %s can retry or log out', async (_name, answer) => {
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  // Installed after the sign-in screen has appeared, so that it affects the request that follows
  // the sign-in. The retry below gets a regular answer.
  await bank.disturb({ path: 'institution', answer });
  await act(() => signIn(store));
  const notice = await screen.findByText('We cannot load your accounts and services. Please tap to try again.');
  expect(screen.getByRole('button', { name: 'Log out' })).toBeVisible();
  await fireEvent.press(notice);
  expect(await screen.findByRole('button', { name: 'Transfer' })).toBeVisible();
});

test('a toast stays open when the member touches the screen below it', async () => {
  const { store } = await renderNavigator();
  const screenBelow = await screen.findByTestId('login-screen');
  const notice = { id: 'read', kind: 'info', message: 'Your payment may have been made.', timestamp: 0 } as const;
  await act(async () => store.dispatch(toastsActions.throw(notice)));
  await fireEvent(screenBelow, 'touchEnd');
  // Compares the whole collection, which is keyed by ID, so a second toast would fail the test as
  // well.
  expect(selectToasts(store.getState())).toEqual({ read: notice });
});

test('taps are ignored for a moment after a screen has opened, but not after changing the tab', async () => {
  jest.spyOn(Linking, 'addEventListener');
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store));
  const tab = await screen.findByRole('button', { name: 'Transfer' });
  // Moves the clock a second ahead, so that the screens opened during the sign-in no longer block
  // taps. From here on, time stands still until the mock gets a new value.
  const now = performance.now() + 1000;
  const clock = jest.spyOn(performance, 'now').mockReturnValue(now);
  // The event rises from the tab to the view around the navigator. If the handler there returns
  // true, that view claims the touch and the tab doesn't receive it.
  const isTapLost = () => fireEvent(tab, 'startShouldSetResponderCapture');
  await fireEvent.press(tab);
  // The clock hasn't moved since the tab was pressed, so a block caused by the tab change would
  // show here. The card below opens at the same instant and does block; 300 ms later, the tap is
  // accepted again.
  expect(await isTapLost()).toBe(false);
  await receiveLink('org.mapleriver.quelm://card/7');
  expect(await isTapLost()).toBe(true);
  clock.mockReturnValue(now + 300);
  expect(await isTapLost()).toBe(false);
});

test('after signing in, only the first tab is logged as a screen view', async () => {
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  // Drops the events of the sign-in screen, so that the list starts with the sign-in.
  analyticsMemory.events = [];
  await act(() => signIn(store));
  await screen.findByRole('button', { name: 'Transfer' });
  const visits = analyticsMemory.events.filter(({ name }) => name === 'screen_view');
  // The exact list rules out an entry for "BottomTabNavigator", the screen that contains the tabs.
  expect(visits.map(({ parameters }) => parameters.screen_name)).toEqual(['FeedTab']);
});

test('the status bar has light text on the feed, and dark text on white screens', async () => {
  // Collects the style from each rendered element that sets one. The expected lists have a single
  // entry, so a covered screen with another style would fail the test.
  const clocks = () =>
    screen.root?.queryAll(({ props }) => props.statusBarStyle).map(({ props }) => props.statusBarStyle);
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  expect(clocks()).toEqual(['dark']);
  await act(() => signIn(store));
  const otherTab = await screen.findByRole('button', { name: 'Transfer' });
  await waitFor(() => expect(clocks()).toEqual(['light']));
  await fireEvent.press(otherTab);
  await waitFor(() => expect(clocks()).toEqual(['dark']));
});

// In each case, the institution has a single tab, which is therefore the one that opens after the
// sign-in.
test.each([
  ['Transfer', 'How much would you like to transfer?'],
  ['AnyDeposit', 'Photo check deposit'],
  ['AlertsMenu', 'Security alerts'],
  ['MoreModal', 'Logout'],
])('the content of the tab %s starts below the status bar', async (stack_screen_name, text) => {
  const bottom_bar = [{ stack_screen_name, icon_name: 'home', display_name: 'Home' }];
  const answer = { status: 200, body: { institution: { name: 'Maple River', mobile_navigation: { bottom_bar } } } };
  await bank.disturb({ path: 'institution', answer, times: 5 });
  const store = createTestStore();
  await signIn(store);
  await renderNavigator(store);
  const paddings = [];
  // Climbs from the text to the root and notes the top padding of each ancestor. Styles can be
  // nested arrays, so they are flattened first.
  for (let view = (await screen.findByText(text)).parent; view; view = view.parent) {
    paddings.push(StyleSheet.flatten(view.props.style)?.paddingTop);
  }
  // It doesn't matter which ancestor has the padding, as long as one of them has exactly this
  // value.
  expect(paddings).toContain(47);
});

test('each deep link opens a new screen, and "Back" returns to the previous one', async () => {
  jest.spyOn(Linking, 'addEventListener');
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store));
  await screen.findByRole('button', { name: 'Transfer' });

  await receiveLink('org.mapleriver.quelm://card/7');
  expect(await screen.findByText('Card not found')).toBeVisible();
  // A second card opens on its own screen, above the first one.
  await receiveLink('org.mapleriver.quelm://card/8');
  // The second card covers the first one, which then counts as hidden. Without
  // `includeHiddenElements`, the count would stay at 1.
  const countCards = () => screen.queryAllByText('Card not found', { includeHiddenElements: true }).length;
  await waitFor(() => expect(countCards()).toBe(2));
  // The number of cards that must remain after each press: from two to one, then to none.
  for (const left of [1, 0]) {
    await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
    await waitFor(() => expect(countCards()).toBe(left));
  }
});

/** Renders the application for a signed-in member, and waits until the screen is available. */
async function openApp(name: RouteName) {
  const store = createTestStore();
  // Signing in before rendering skips the sign-in screen, unlike in the tests above.
  await signIn(store);
  await renderInApp(
    <NavigationContainer ref={navigation}>
      <RootNavigator />
    </NavigationContainer>,
    store,
  );
  // A screen can be opened only while the navigator declares it, and the signed-in routes may
  // appear later than the first render.
  await waitFor(() => expect(navigation.getRootState()?.routeNames).toContain(name));
}

/**
 * Fields that both records of a case have in common, so that the ID alone tells the records apart.
 */
const STATEMENT = { created_at: '', url: 'documents/1/' };
const PAYMENT = { from: 'Birch & Sons', to: 'Winooski Mill', amount: 5, frequency: 'Weekly', isPending: false };

// The screens receive their record in different forms: as an ID, as a nested object, or under
// `transferId` or `paymentId`. The ID of the screen must be found in each form, or the second
// record would replace the first one on the same screen.
test.each<[RouteName, first: object, second: object]>([
  ['AccountExternal', { id: 'ada-champlain' }, { id: 'ada-granite' }],
  ['TransactionDetail', { id: 'transaction-1' }, { transaction: { id: 'transaction-2' } }],
  ['DepositDetail', { deposit: { id: 'deposit-ada-1' } }, { deposit: { id: 'deposit-ada-2' } }],
  ['Statement', { statement: { ...STATEMENT, id: '1' } }, { statement: { ...STATEMENT, id: '2' } }],
  ['AccessManagerEditUser', { id: 'colleague-noor' }, { id: 'colleague-vera' }],
  ['ScheduledTransferDetail', { transferId: '1' }, { transferId: '2' }],
  ['ScheduledTransferDetail', { paymentId: '1' }, { paymentId: '2' }],
  ['ScheduledTransferDetail', { ...PAYMENT, transfer: { id: '1' } }, { ...PAYMENT, transfer: { id: '2' } }],
  ['CardTravelNote', { id: 'card-ada-debit' }, { id: 'card-ada-travel' }],
  ['CardLimitIncrease', { id: 'card-ada-debit' }, { id: 'card-ada-travel' }],
  ['Thread', { thread: { id: 'thread-ada-card', subject: 'A new card' } }, { id: 'thread-ada-rate' }],
])('%s opens a second screen when another record is tapped quickly: %j', async (name, first, second) => {
  await openApp(name);
  // With `pop`, navigating to a screen that is already open returns to it and closes those above.
  const open = (params: object) =>
    act(async () => navigation.dispatch(CommonActions.navigate(name, params, { pop: true })));
  // Leaves out the first screen, which contains the tabs.
  const readOpened = () => navigation.getRootState()?.routes.slice(1);

  await open(first);
  await open(second);
  expect(readOpened()).toMatchObject([
    { name, params: first },
    { name, params: second },
  ]);
  // The first record is still open below the second one, so the stack shrinks from two screens to
  // one instead of growing to three.
  await open(first);
  expect(readOpened()).toMatchObject([{ name, params: first }]);
});

const touchAt = (pageY: number) => ({ nativeEvent: { pageY } });

// The columns are the number of opened conversations, the way back, the milliseconds until the
// next tap, and whether that tap is lost. With a depth of 2, another conversation is displayed
// after going back; with 1, the tabs are. The tap at 250 ms is lost and the one at 350 ms is
// accepted, so the limit lies between them.
test.each([
  ['the second tap of a double tap is ignored', 2, 'Close', 250, true],
  ['a later tap is accepted', 2, 'Close', 350, false],
  ['a quick second tap on “Back” is accepted', 2, 'Back', 250, false],
  ['a quick second tap on “Back” is ignored if the tabs are displayed again', 1, 'Back', 250, true],
])('after returning to the previous screen, %s', async (_name, depth, button, afterMs, isLost) => {
  await openApp('Thread');
  const below = await screen.findByRole('button', { name: 'Log out' });
  // The IDs differ, so each opens its own screen. A depth of 1 opens just the first.
  for (const id of ['thread-ada-rate', 'thread-ada-card'].slice(0, depth)) {
    await act(async () => navigation.dispatch(CommonActions.navigate('Thread', { id })));
  }
  const now = performance.now() + 1000;
  const clock = jest.spyOn(performance, 'now').mockReturnValue(now);
  // The touch begins before the screen closes, as in a real tap.
  await fireEvent(below, 'touchStart', touchAt(400));
  if (button === 'Back') {
    await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  } else {
    // Goes back without pressing the header's button, as a "Close" button within a screen would.
    await act(async () => navigation.goBack());
  }
  clock.mockReturnValue(now + afterMs);
  expect(await fireEvent(below, 'startShouldSetResponderCapture')).toBe(isLost);
});

// Without parameters there is no ID to derive, so `useScreens` must not call `getId`, and the
// screen itself must cope with the missing record.
test.each(['CardTravelNote', 'DepositDetail', 'ScheduledTransferDetail', 'Thread'] as const)(
  '%s can be opened without a record by a menu or a partner’s page',
  async (name) => {
    jest.spyOn(console, 'error').mockImplementation();
    await openApp(name);
    await act(async () => navigation.dispatch(CommonActions.navigate(name)));
    expect(navigation.getCurrentRoute()?.name).toBe(name);
  },
);

test('on iOS, a conversation opens above the current modal sheet, not hidden below it', async () => {
  await openApp('Thread');
  for (const [name, params] of [['ThreadNew'], ['Thread', { id: 'thread-ada-rate' }]] as const) {
    await act(async () => navigation.dispatch(CommonActions.navigate(name, params)));
  }
  // Lists the native screens from bottom to top: the tabs, the new message and the conversation. A
  // conversation presented as "push" would end up below the sheet.
  const screens = screen.container.queryAll(({ props }) => 'stackPresentation' in props);
  expect(screens.map(({ props }) => props.stackPresentation)).toEqual(['push', 'modal', 'modal']);
});

test('after two cards have been replaced, "Back" shows the reason that was selected for the second card', async () => {
  jest.spyOn(Linking, 'addEventListener');
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store));
  await screen.findByRole('button', { name: 'Transfer' });
  // Takes both cards as far as the "Submit" step without submitting, so the steps of the second
  // card lie above those of the first. If both cards shared a screen, the reasons could get mixed
  // up.
  for (const [id, reason] of [
    ['card-ada-debit', 'My card was lost'],
    ['card-ada-travel', 'My card was damaged'],
  ] as const) {
    await receiveLink(`org.mapleriver.quelm://card/${id}/replace`);
    await fireEvent.press(await screen.findByRole('radio', { name: reason }));
    await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
    await screen.findByRole('button', { name: 'Submit' });
  }
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  // The pattern fixes just the start of the label, so further text may follow the reason.
  expect(await screen.findByRole('radio', { name: /^My card was damaged/ })).toBeChecked();
});

test('a screen that fails to render can be closed, and the tabs still work', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(Linking, 'addEventListener');
  const route = Routes.find(({ name }) => name === 'Cards');
  // Keeps the original component. Spreading into a new object also works for the type checker if
  // no route is found.
  const { component } = { ...route };
  // `component` is a function that returns the screen, hence the two arrows. The inner one throws
  // while rendering: `Object(undefined)` is an empty object, so `missing` is undefined and reading
  // `member` fails. The route must be changed before the navigator asks for the component.
  Object.assign(route ?? {}, { component: () => () => Object(undefined).missing.member });
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store));
  await screen.findByRole('button', { name: 'Transfer' });
  await receiveLink('org.mapleriver.quelm://card');
  await fireEvent.press(await screen.findByRole('button', { name: 'Back' }));
  await waitFor(() => expect(screen.queryByText('We cannot show this page')).toBeNull());
  expect(screen.getByRole('button', { name: 'Transfer' })).toBeVisible();
  // `Routes` is shared by the tests of this module, and `restoreAllMocks` doesn't undo a plain
  // assignment.
  Object.assign(route ?? {}, { component });
});

test('the deep link that launched the application opens after the sign-in, even if its username is unknown', async () => {
  jest.spyOn(Linking, 'addEventListener');
  // The username "eve" belongs to no saved profile, so the link must open for whoever signs in.
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('https://links.mapleriver.example/mobile/card/7?user=eve');
  // Sends a URL that the application opens itself back to its own listener, as the system does
  // with a link that belongs to the application.
  jest.spyOn(Linking, 'openURL').mockImplementation(receiveLink);
  const { store } = await renderNavigator();
  await screen.findByTestId('login-screen');
  await act(() => signIn(store));
  expect(await screen.findByText('Card not found')).toBeVisible();
  // The unknown name in the link must not have changed the signed-in member.
  expect(selectUser(store.getState())).toMatchObject({ username: 'ada' });
});

// Duplicates must be removed after the check of the features. With both features, the first item
// wins; with "payments" alone, the second must survive, although an item for the same screen
// precedes it.
test('a screen that is listed for two features appears as one tab', () => {
  const list = (feature: string) => ({
    stack_screen_name: 'AnyTransfer',
    icon_name: 'transfer',
    display_name: feature,
    feature_flags: [feature],
  });
  const items = [list('wires'), list('payments')];
  expect(filterTabs(items, { wires: true, payments: true })).toEqual([items[0]]);
  expect(filterTabs(items, { payments: true })).toEqual([items[1]]);
});

// "Cards" is an existing route, as the test of the failing screen shows, but not one that may
// appear as a tab.
test('a navigation setting without a valid tab is reported to crash reporting', async () => {
  // Replaces the report, so that it can be counted and doesn't reach the real function.
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const bottom_bar = [{ stack_screen_name: 'Cards', icon_name: 'credit-card', display_name: 'Cards' }];
  const answer = { status: 200, body: { institution: { name: 'Maple River', mobile_navigation: { bottom_bar } } } };
  await bank.disturb({ path: 'institution', answer, times: 5 });
  const store = createTestStore();
  await signIn(store);
  await renderNavigator(store);
  await waitFor(() => expect(report).toHaveBeenCalledTimes(1));
  expect(screen.queryByRole('button', { name: 'Cards' })).toBeNull();
});

/*
 * Runs the whole feed against a practice bank, whose data and answers each test can change before
 * the feed asks for them. Most tests start with `openFeed`, which returns once the first loading
 * is over; tests about the loading itself open the screen directly. Later refreshes are triggered
 * through the feed's event bus, as no gesture is simulated for them. The tests then check what is
 * on the screen, which screens were opened and which requests the bank received.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { waitOneSecond } from 'testing/waitOneSecond';
import { entities } from '@/library';
import { BLOB_EDGE } from './backdrop/blobGeometry';
import { FeedScreen } from './FeedScreen';
import feedEventBus from './refresh/FeedEvents';

const bank = setupPracticeBank();

/**
 * Opens the feed for a member of the practice bank and waits for the first responses. A test that
 * needs a different first answer has to call `bank.disturb` or `bank.book` before this.
 */
async function openFeed(member = 'ada', features: Record<string, unknown> = {}) {
  const feed = await openScreen('Feed', FeedScreen, undefined, { member, institution: { features } });
  // Before the first response, the feed shows loading states and no empty states.
  expect(loaders()).toHaveLength(2);
  expect(screen.queryByText(/You have no/)).toBeNull();
  // The support teams are awaited too, because the end of the loading states alone doesn't show
  // that they have arrived.
  await waitFor(() => {
    expect(loaders()).toHaveLength(0);
    expect(feed.store.getState().messaging.supportTeams).not.toHaveLength(0);
  });
  return feed;
}

const loaders = () => screen.queryAllByRole('progressbar');
/**
 * The argument `true` makes the refresh silent. `act` applies the state updates it causes before
 * the test goes on.
 */
const refreshSilently = () => act(async () => feedEventBus.refreshHighPriority(true));

/** Returns the paths of all requests of the first refresh, without their queries. */
async function listRequests(): Promise<string[]> {
  // Repeated paths are kept, so a list can tell one request from two. The filter compares whole
  // paths after the query is cut off, which is why 'tokens/' needs its slash and 'push_devices'
  // must not have one.
  const requests = await bank.requests();
  return requests
    .map(({ path }) => path.replace(/\?.*/, ''))
    .filter((path) => !['tokens/', 'push_devices'].includes(path));
}

test('pressing an account, a transaction or "View all accounts" on the feed opens its screen', async () => {
  const { opened } = await openFeed();
  await userEvent.press(await screen.findByRole('button', { name: /^Household Checking.*\$/ }));
  await userEvent.press(await screen.findByRole('button', { name: /^Corner Coffee.*Pending.*-\$4\.35/ }));
  await userEvent.press(screen.getByRole('button', { name: 'View all accounts' }));
  // `toMatchObject` ignores further parameters. The amount is in cents: -435 is the -$4.35 of the
  // pressed row.
  expect(opened).toMatchObject([
    { name: 'Account' },
    { name: 'TransactionDetail', params: { transaction: { amount: -435 } } },
    { name: 'AccountList' },
  ]);
});

test('the coloured background grows when an announcement pushes the greeting down', async () => {
  await openFeed();
  const greeting = screen.getByTestId('greeting');
  // Relies on the extension being the first child of the container.
  const [extension] = screen.getByTestId('feed-blob-container').children;
  // Each pair is the greeting's position and the expected extension. At 100 the background needs
  // no extension. A greeting of height 30 that starts right at `BLOB_EDGE` ends 30 below it, so
  // the background grows by 30.
  for (const [y, height] of [
    [100, 0],
    [BLOB_EDGE, 30],
  ]) {
    await fireEvent(greeting, 'layout', { nativeEvent: { layout: { y, height: 30 } } });
    expect(extension).toHaveStyle({ height });
  }
});

test('the feed shows at most five accounts', async () => {
  await openFeed('rita');
  await screen.findByRole('header', { name: 'Accounts' });
  const card = await screen.findByTestId('feed-accounts-card');
  // The rows are counted only after a known account is displayed, because the card may exist
  // before its accounts have loaded.
  await waitFor(() => expect(card).toHaveTextContent(/Bakery/));
  expect(card.queryAll(({ props }) => props.testID === 'account-card-row')).toHaveLength(5);
});

test('a silent refresh shows a new transaction without a loading state', async () => {
  await openFeed();
  await screen.findByText('Corner Coffee');
  // Booked after the feed has loaded, so the transaction can only appear through the refresh that
  // follows.
  await bank.book({ description: 'Bicycle Repair' });
  await refreshSilently();
  expect(loaders()).toHaveLength(0);
  expect(await screen.findByText('Bicycle Repair')).toBeOnTheScreen();
});

test('transactions of a hidden account don’t displace those of visible accounts', async () => {
  // Booked before the feed opens, so the gifts are already among the transactions of the first
  // response.
  for (let count = 0; count < 5; count += 1) {
    await bank.book({ accountId: 'ada-holiday', description: 'Gift' });
  }
  await openFeed();
  await refreshSilently();
  expect(await screen.findByText('River Street Market')).toBeOnTheScreen();
  expect(screen.queryByText('Gift')).toBeNull();
});

test('a member whose only account is hidden can open the account list from the feed', async () => {
  const account = { id: 'only', source: 'institution', name: 'Savings', hidden: true };
  // Replaces the whole account list, so the member has no visible account at all.
  await bank.disturb({ path: 'accounts/', answer: { status: 200, body: { accounts: [account] } } });
  const { opened } = await openFeed();
  expect(await screen.findByText('All your accounts are hidden')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: 'View all accounts' }));
  expect(opened).toMatchObject([{ name: 'AccountList' }]);
});

test('after a failed request, the feed shows an error instead of the empty state, and a tap retries', async () => {
  // The disturbance affects one request only: the retry below succeeds although nothing is reset.
  await bank.disturb({ path: 'accounts/', answer: { status: 500 } });
  await openFeed();
  const notice = await screen.findByRole('button', { name: 'We cannot load your accounts. Please tap to try again.' });
  // Transactions can't be shown before their accounts are loaded.
  expect(screen.getByText('We cannot load your recent activity. Please tap to try again.')).toBeOnTheScreen();
  expect(screen.queryByText(/You have no/)).toBeNull();
  await userEvent.press(notice);
  expect(await screen.findByText('Household Checking')).toBeOnTheScreen();
  expect(screen.queryByText(/We cannot load/)).toBeNull();
});

test('until the first response, the feed stays in the loading state, even during silent refreshes', async () => {
  // The request for accounts gets no answer, so the feed can't leave its first loading state.
  // `openFeed` would wait in vain here.
  await bank.disturb({ path: 'accounts/', connection: 'silent' });
  await openScreen('Feed', FeedScreen, undefined, { member: 'ada' });
  await refreshSilently();
  await refreshSilently();
  expect(loaders()).toHaveLength(2);
  expect(screen.queryByText(/You have no/)).toBeNull();
});

test('during an outage, known accounts and the error message stay visible while the request is retried', async () => {
  await openFeed();
  await screen.findByText('Household Checking');
  const notice = 'We cannot load some of your accounts. Please tap to try again.';
  // Set after the first load, so the accounts are known when the request fails. The notice
  // therefore speaks of "some of your accounts", unlike the one after a failed first request.
  await bank.disturb({ path: 'accounts/', answer: { status: 500 } });
  await refreshSilently();
  await screen.findByText(notice);

  await bank.disturb({ path: 'accounts/', connection: 'silent' });
  await refreshSilently();
  // The three requests are the one on opening, the one that failed and the one that now stays
  // unanswered. Waiting for the third makes sure that the notice is checked during the retry and
  // not before it.
  await waitFor(async () => expect(await bank.requests('accounts/')).toHaveLength(3));
  expect(screen.getByText(notice)).toBeOnTheScreen();
  expect(screen.getByText('Household Checking')).toBeOnTheScreen();

  // A refresh by the member shows the loading state of the silent request in flight.
  await act(async () => feedEventBus.refreshHighPriority());
  expect(loaders()).toHaveLength(2);
  // The activity finishes loading, while the accounts keep their loading state because their
  // request is still unanswered.
  await waitFor(() => expect(loaders()).toHaveLength(1));
  expect(screen.getByTestId('feed-accounts-row-loader')).toBeOnTheScreen();
  // Still three, so the member's refresh has joined the request in flight and has not sent a
  // fourth.
  expect(await bank.requests('accounts/')).toHaveLength(3);
});

/**
 * Requests of the first refresh for any member. The order doesn't matter, as both sides are sorted
 * before the comparison, but the number does: 'transactions/' is expected twice.
 */
const EVERYBODY = [
  'transactions/',
  'transactions/',
  'accounts/',
  'accounts/sorting',
  'threads/',
  'support/info',
  'teams/',
  'offers/',
];

// The last element lists the paths expected in addition to `EVERYBODY`. The row with 'soon' makes
// sure that a merely truthy flag doesn't enable the cards.
test.each<[string, string, Record<string, unknown>, string[]]>([
  ['the common data for a personal member', 'ada', {}, []],
  ['approval requests for a business user', 'carl', {}, ['responded_approval_requests', 'approval_requests/']],
  ['cards if card controls are enabled', 'ada', { mobile_card_controls: true }, ['cards/']],
  ['no cards if the feature flag is "soon" instead of true', 'ada', { mobile_card_controls: 'soon' }, []],
  [
    'templates and recipients if wire templates and ACH approvals are enabled',
    'ada',
    { mobile_fedwire_templates: true, mobile_ach_dual_approvals: true },
    ['fedwire_templates/', 'wire_recipients/', 'recipients/'],
  ],
])('the first feed refresh fetches %s', async (_name, username, features, more) => {
  await openFeed(username, features);
  // Repeated until the lists are equal, because the requests needn't all have been sent when
  // `openFeed` returns. An unexpected request fails the test just like a missing one.
  await waitFor(async () => expect((await listRequests()).sort()).toEqual([...EVERYBODY, ...more].sort()));
});

const APPROVES = { ach_dual_approvals: true, mobile_ach_dual_approvals: true };

test.each<[string, username: string, Record<string, unknown>, notices: string[]]>([
  ['a member who may approve payments sees their number', 'carl', APPROVES, ['You have 3 pending approvals.']],
  [
    'a member sees their number even if ACH payments can only be approved in online banking',
    'carl',
    { dual_approval: true },
    ['You have 3 pending approvals.'],
  ],
  ['no toast appears if the institution requires no approvals', 'carl', { mobile_ach_dual_approvals: true }, []],
  ['no toast appears for a member who can only view payments', 'vera', APPROVES, []],
])('if colleagues have submitted payments for approval, %s', async (_name, username, features, notices) => {
  const { store } = await openFeed(username, features);
  // The store receives five requests, yet the toast counts three, so not every stored request is
  // pending for this member. Waiting for them also gives the cases without a toast a meaning: the
  // data is there and still nothing appears.
  await waitFor(() => expect(Object.keys(store.getState().dualApprovals.byId)).toHaveLength(5));
  // Flushes outstanding updates, so that a toast caused by the data would be visible by now.
  await act(async () => {});
  expect(screen.queryAllByText(/pending approval/).map(({ props }) => props.children)).toEqual(notices);
});

test('the toast for pending approvals waits for the response, and reappears only if more are pending', async () => {
  // Builds a response body with one wire per ID and hides Jest's global `describe` within this
  // test. Only the ID 'expired' gets an expired state.
  const describe = (...ids: string[]) => ({
    approval_requests: ids.map((uuid) => {
      const state = uuid === 'expired' ? 'approval_expired' : 'awaiting_approval';
      return { uuid, requester: { id: 'member-bruno' }, wire: { id: uuid, state } };
    }),
  });
  const tell = (...ids: string[]) =>
    bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: describe(...ids) } });
  // Approval requests are reloaded by the low-priority refresh, so `refreshSilently` wouldn't do
  // here.
  const refresh = () => act(async () => feedEventBus.refreshLowPriority(true));
  await bank.disturb({
    path: 'approval_requests/',
    isHeld: true,
    answer: { status: 200, body: describe('timber', 'expired') },
  });
  await openScreen('Feed', FeedScreen, undefined, {
    member: 'carl',
    institution: { features: APPROVES },
    given: [entities.dualApprovals.actions.receive(describe('answered', 'long ago'))],
  });
  // The request has been sent, but its answer is held until `goOn`. The two requests given to the
  // store beforehand must not cause a toast in the meantime.
  await waitFor(async () => expect(await bank.requests('approval_requests/')).toHaveLength(1));
  expect(screen.queryByText(/pending approval/)).toBeNull();
  await bank.goOn();
  // Only 'timber' counts: 'expired' can't be approved any more, and the two earlier requests are
  // missing from the response.
  expect(await screen.findByText('You have 1 pending approval.')).toBeOnTheScreen();
  await waitOneSecond();
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  // One request is pending as before, so the closed toast stays away. With 'mill' the number rises
  // from one to two, and it returns.
  await tell('timber');
  await refresh();
  await waitFor(async () => expect(await bank.requests('approval_requests/')).toHaveLength(2));
  expect(screen.queryByText(/pending approval/)).toBeNull();
  await tell('timber', 'mill');
  await refresh();
  expect(await screen.findByText('You have 2 pending approvals.')).toBeOnTheScreen();
});

test('the toast for pending approvals appears only while the feed is focused', async () => {
  const { store } = await openScreen('Feed', FeedScreen, undefined, {
    member: 'carl',
    institution: { features: APPROVES },
    screens: { ACHPaymentsHome: () => null },
  });
  // Leaves the feed before waiting for the approval requests, so they are found in the store while
  // another screen has the focus.
  await act(async () => navigation.navigate('ACHPaymentsHome'));
  await waitFor(() => expect(Object.keys(store.getState().dualApprovals.byId)).toHaveLength(5));
  await act(async () => {});
  expect(screen.queryByText(/pending approval/)).toBeNull();
  await act(async () => navigation.goBack());
  expect(await screen.findByText('You have 3 pending approvals.')).toBeOnTheScreen();
  // Leaving the feed closes even a toast that has just appeared.
  await act(async () => navigation.navigate('ACHPaymentsHome'));
  expect(screen.queryByText(/pending approval/)).toBeNull();
});

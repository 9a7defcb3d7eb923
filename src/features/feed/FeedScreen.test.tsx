import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { waitOneSecond } from 'testing/waitOneSecond';
import { entities } from '@/library';
import { BLOB_EDGE } from './backdrop/blobGeometry';
import { FeedScreen } from './FeedScreen';
import feedEventBus from './refresh/FeedEvents';

const bank = setupPracticeBank();

async function openFeed(member = 'ada', features: Record<string, unknown> = {}) {
  const feed = await openScreen('Feed', FeedScreen, undefined, { member, institution: { features } });
  // Before the bank has answered, nobody is told that they have nothing.
  expect(loaders()).toHaveLength(2);
  expect(screen.queryByText(/You have no/)).toBeNull();
  await waitFor(() => {
    expect(loaders()).toHaveLength(0);
    expect(feed.store.getState().messaging.supportTeams).not.toHaveLength(0);
  });
  return feed;
}

const loaders = () => screen.queryAllByRole('progressbar');
const refreshSilently = () => act(async () => feedEventBus.refreshHighPriority(true));

/** Everything that the first refresh asks for, by its path alone. */
async function listRequests(): Promise<string[]> {
  const requests = await bank.requests();
  return requests
    .map(({ path }) => path.replace(/\?.*/, ''))
    .filter((path) => !['tokens/', 'push_devices'].includes(path));
}

test('a member sees their accounts and what has just happened, and opens both', async () => {
  const { opened } = await openFeed();
  await userEvent.press(await screen.findByRole('button', { name: /^Household Checking.*\$/ }));
  await userEvent.press(await screen.findByRole('button', { name: /^Corner Coffee.*Pending.*-\$4\.35/ }));
  await userEvent.press(screen.getByRole('button', { name: 'View all accounts' }));
  expect(opened).toMatchObject([
    { name: 'Account' },
    { name: 'TransactionDetail', params: { transaction: { amount: -435 } } },
    { name: 'AccountList' },
  ]);
});

test('the greeting stands on the coloured shape, however far an announcement pushes it down', async () => {
  await openFeed();
  const greeting = screen.getByTestId('greeting');
  const [extension] = screen.getByTestId('feed-blob-container').children;
  for (const [y, height] of [
    [100, 0],
    [BLOB_EDGE, 30],
  ]) {
    await fireEvent(greeting, 'layout', { nativeEvent: { layout: { y, height: 30 } } });
    expect(extension).toHaveStyle({ height });
  }
});

test('at most five accounts stand there, none of them from elsewhere', async () => {
  await openFeed('rita');
  await screen.findByRole('header', { name: 'Accounts' });
  const card = await screen.findByTestId('feed-accounts-card');
  await waitFor(() => expect(card).toHaveTextContent(/Bakery/));
  expect(card.queryAll(({ props }) => props.testID === 'account-card-row')).toHaveLength(5);
});

test('a new transaction arrives by itself, without anything that looks like loading', async () => {
  await openFeed();
  await screen.findByText('Corner Coffee');
  await bank.book({ description: 'Bicycle Repair' });
  await refreshSilently();
  expect(loaders()).toHaveLength(0);
  expect(await screen.findByText('Bicycle Repair')).toBeOnTheScreen();
});

test('a busy account that the member has hidden takes no place from the others', async () => {
  for (let count = 0; count < 5; count += 1) {
    await bank.book({ accountId: 'ada-holiday', description: 'Gift' });
  }
  await openFeed();
  await refreshSilently();
  expect(await screen.findByText('River Street Market')).toBeOnTheScreen();
  expect(screen.queryByText('Gift')).toBeNull();
});

test('a member whose only account is hidden gets to the account list', async () => {
  const account = { id: 'only', source: 'institution', name: 'Savings', hidden: true };
  await bank.disturb({ path: 'accounts/', answer: { status: 200, body: { accounts: [account] } } });
  const { opened } = await openFeed();
  expect(await screen.findByText('All your accounts are hidden')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: 'View all accounts' }));
  expect(opened).toMatchObject([{ name: 'AccountList' }]);
});

test('nobody is told that they have nothing when the bank has not answered, and a tap tries again', async () => {
  await bank.disturb({ path: 'accounts/', answer: { status: 500 } });
  await openFeed();
  const notice = await screen.findByRole('button', { name: 'We cannot load your accounts. Please tap to try again.' });
  // Nor does it show what has happened on accounts that nobody knows.
  expect(screen.getByText('We cannot load your recent activity. Please tap to try again.')).toBeOnTheScreen();
  expect(screen.queryByText(/You have no/)).toBeNull();
  await userEvent.press(notice);
  expect(await screen.findByText('Household Checking')).toBeOnTheScreen();
  expect(screen.queryByText(/We cannot load/)).toBeNull();
});

test('a slow bank has not said "none", however often it is asked meanwhile', async () => {
  await bank.disturb({ path: 'accounts/', connection: 'silent' });
  await openScreen('Feed', FeedScreen, undefined, { member: 'ada' });
  await refreshSilently();
  await refreshSilently();
  expect(loaders()).toHaveLength(2);
  expect(screen.queryByText(/You have no/)).toBeNull();
});

test('known accounts stay in sight during an outage, and the notice of it while the bank is tried again', async () => {
  await openFeed();
  await screen.findByText('Household Checking');
  const notice = 'We cannot load some of your accounts. Please tap to try again.';
  await bank.disturb({ path: 'accounts/', answer: { status: 500 } });
  await refreshSilently();
  await screen.findByText(notice);

  await bank.disturb({ path: 'accounts/', connection: 'silent' });
  await refreshSilently();
  await waitFor(async () => expect(await bank.requests('accounts/')).toHaveLength(3));
  expect(screen.getByText(notice)).toBeOnTheScreen();
  expect(screen.getByText('Household Checking')).toBeOnTheScreen();

  // Whoever asks for a refresh now sees that it runs.
  await act(async () => feedEventBus.refreshHighPriority());
  expect(loaders()).toHaveLength(2);
  await waitFor(() => expect(loaders()).toHaveLength(1));
  expect(screen.getByTestId('feed-accounts-row-loader')).toBeOnTheScreen();
  expect(await bank.requests('accounts/')).toHaveLength(3);
});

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

test.each<[string, string, Record<string, unknown>, string[]]>([
  ['a member', 'ada', {}, []],
  ['a business', 'carl', {}, ['responded_approval_requests', 'approval_requests/']],
  ['a member with everything', 'ada', { mobile_card_controls: true }, ['cards/']],
  ['a feature that is not quite on', 'ada', { mobile_card_controls: 'soon' }, []],
  [
    'the payees of wires and payments',
    'ada',
    { mobile_fedwire_templates: true, mobile_ach_dual_approvals: true },
    ['fedwire_templates/', 'wire_recipients/', 'recipients/'],
  ],
])('the first refresh fetches what is needed later: %s', async (_name, username, features, more) => {
  await openFeed(username, features);
  await waitFor(async () => expect((await listRequests()).sort()).toEqual([...EVERYBODY, ...more].sort()));
});

const APPROVES = { ach_dual_approvals: true, mobile_ach_dual_approvals: true };

test.each<[string, username: string, Record<string, unknown>, notices: string[]]>([
  ['wires and ACH payments', 'carl', APPROVES, ['You have 3 pending approvals.']],
  [
    'ACH payments that are approved in online banking',
    'carl',
    { dual_approval: true },
    ['You have 3 pending approvals.'],
  ],
  ['nothing, where no payment needs a second person', 'carl', { mobile_ach_dual_approvals: true }, []],
  ['nothing that they may only look at', 'vera', APPROVES, []],
])(
  'a member is reminded of the payments that colleagues have submitted: %s',
  async (_name, username, features, notices) => {
    const { store } = await openFeed(username, features);
    await waitFor(() => expect(Object.keys(store.getState().dualApprovals.byId)).toHaveLength(5));
    await act(async () => {});
    expect(screen.queryAllByText(/pending approval/).map(({ props }) => props.children)).toEqual(notices);
  },
);

test('the reminder waits for the bank, and comes again only when there is more to approve', async () => {
  const describe = (...ids: string[]) => ({
    approval_requests: ids.map((uuid) => {
      const state = uuid === 'expired' ? 'approval_expired' : 'awaiting_approval';
      return { uuid, requester: { id: 'member-bruno' }, wire: { id: uuid, state } };
    }),
  });
  const tell = (...ids: string[]) =>
    bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: describe(...ids) } });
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
  await waitFor(async () => expect(await bank.requests('approval_requests/')).toHaveLength(1));
  expect(screen.queryByText(/pending approval/)).toBeNull();
  await bank.goOn();
  expect(await screen.findByText('You have 1 pending approval.')).toBeOnTheScreen();
  await waitOneSecond();
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  await tell('timber');
  await refresh();
  await waitFor(async () => expect(await bank.requests('approval_requests/')).toHaveLength(2));
  expect(screen.queryByText(/pending approval/)).toBeNull();
  await tell('timber', 'mill');
  await refresh();
  expect(await screen.findByText('You have 2 pending approvals.')).toBeOnTheScreen();
});

test('whoever has gone on is reminded when they are back, and never on the next screen', async () => {
  const { store } = await openScreen('Feed', FeedScreen, undefined, {
    member: 'carl',
    institution: { features: APPROVES },
    screens: { ACHPaymentsHome: () => null },
  });
  await act(async () => navigation.navigate('ACHPaymentsHome'));
  await waitFor(() => expect(Object.keys(store.getState().dualApprovals.byId)).toHaveLength(5));
  await act(async () => {});
  expect(screen.queryByText(/pending approval/)).toBeNull();
  await act(async () => navigation.goBack());
  expect(await screen.findByText('You have 3 pending approvals.')).toBeOnTheScreen();
  // At once, while it is still new.
  await act(async () => navigation.navigate('ACHPaymentsHome'));
  expect(screen.queryByText(/pending approval/)).toBeNull();
});

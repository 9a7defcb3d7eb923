/*
 * Tests the services carousel against a practice bank: which tiles an institution's settings
 * produce, what pressing them does, and when the button for jumping back appears. Each test opens
 * the carousel alone on the feed screen, with an institution that has just the settings under
 * test.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { InstitutionRecord } from '@/library';
import { analytics } from '@/platform/analytics';
import { Services } from './Services';

const bank = setupPracticeBank();
// Restores the real `logEvent`, which one of the tests replaces.
afterEach(() => jest.restoreAllMocks());

const openServices = (institution: InstitutionRecord) =>
  openScreen('Feed', () => <Services />, undefined, { member: 'ada', institution });

/**
 * Without `display_in_feed` the carousel leaves this app out, so tests that want its tile add the
 * flag.
 */
const GARDEN = { uuid: '1', client_id: 'garden', name: 'Garden Ledger', image: 'no-such-glyph' };
/**
 * Account opening needs both the feature and the URL. The spread is shallow: a later `features`
 * replaces this one completely, so the tests that set their own repeat `dacop: true`.
 */
const DACOP = { features: { dacop: true }, digital_account_opening_url: 'https://open.example/start' };

// Each row has a name, an institution and the expected tile texts. A tile's title and description
// are compared as one string, hence "Refer a friendTen dollars for both". The garden app has no
// description, so its name stands alone.
test.each<[string, InstitutionRecord, string[]]>([
  ['is hidden if no service is enabled for the feed', { apps: [GARDEN] }, []],
  ['omits account opening if its URL is missing', { features: { dacop: true } }, []],
  [
    'calls customers of a bank "friends"',
    { type: 'bank', features: { refer_a_member: true }, referral_offer_text: 'Ten dollars for both' },
    ['Refer a friendTen dollars for both'],
  ],
  [
    'shows all enabled services of a credit union in order',
    {
      ...DACOP,
      type: 'credit_union',
      features: { dacop: true, refer_a_member: true, billshark: true },
      apps: [{ ...GARDEN, display_in_feed: true }],
    },
    [
      'Refer a memberGet rewards for referring approved applicants',
      'Lower your billsUse Billshark to lower your bills and save money',
      'Open a new accountOpen a new account with us!',
      'Garden Ledger',
    ],
  ],
])('the services carousel %s', async (_name, institution, expected) => {
  await openServices(institution);
  const tiles = screen.queryAllByTestId('feed-service-carousel-card');
  // Catches surplus tiles, which the loop would not notice. For the rows that expect no tiles it
  // is the only check, as the loop then has nothing to run through.
  expect(tiles).toHaveLength(expected.length);
  for (const [index, text] of expected.entries()) {
    expect(tiles[index]).toHaveTextContent(text);
  }
});

test('pressing a service tile opens the service and logs its name', async () => {
  const log = jest.spyOn(analytics, 'logEvent').mockImplementation();
  const { store, opened } = await openServices({
    ...DACOP,
    features: { dacop: true, refer_a_member: true },
    apps: [{ ...GARDEN, display_in_feed: true }],
  });
  await userEvent.press(screen.getByText('Refer a friend'));
  await userEvent.press(screen.getByText('Garden Ledger'));
  // An embedded app opens no screen of its own here. Pressing its tile puts the app into the
  // store, which is why `opened` below lists two screens for three presses.
  expect(store.getState().institution.authenticatingApp).toMatchObject(GARDEN);
  await userEvent.press(screen.getByText('Open a new account'));
  await waitFor(() => expect(opened).toMatchObject([{ name: 'ReferAMember' }, { name: 'DacopWebview' }]));
  expect(await bank.requests('account_opening/session/internal_user/')).toHaveLength(1);
  // The first tile reads "Refer a friend" but is logged as "Refer A Member", because a service
  // with a route is logged by its route. The other two have no route and are logged by title.
  expect(log.mock.calls.map(([, details]) => details)).toEqual([
    { description: 'Refer A Member' },
    { description: 'Garden Ledger' },
    { description: 'Open a new account' },
  ]);
});

test('"Back to the first service" appears near the end of the services carousel', async () => {
  // Two services, because the button stays hidden when there is just one.
  await openServices({ features: { refer_a_member: true, trends: true } });
  const scrollTo = (x: number) =>
    fireEvent.scroll(screen.getByTestId('feed-services-scroll-view'), {
      nativeEvent: { contentOffset: { x }, contentSize: { width: 500 }, layoutMeasurement: { width: 390 } },
    });
  // The distance left is 500 - 50 - 390 = 60, which is not yet below the limit of 60. One point
  // further it is 59, and the button appears.
  await scrollTo(50);
  expect(screen.queryByTestId('feed-service-carousel-jump-back')).toBeNull();
  await scrollTo(51);
  expect(screen.getByRole('button', { name: 'Back to the first service' })).toBeOnTheScreen();
});

/*
 * Tests the promotion card and the marketing banner together, with targeted promotions on or off.
 * The bank's answers are set before the screen opens, and an answer can be held back until
 * bank.goOn, which allows a test to act while a destination is still being fetched. Results are
 * read from the browser calls, the error message, the opened screens and the number of requests.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { analytics } from '@/platform/analytics';
import feedEventBus from '../refresh/FeedEvents';
import { MarketingBannerImage } from './MarketingBannerImage';
import { PromotionalCard } from './PromotionalCard';

const bank = setupPracticeBank();
const FAILURE = 'Failed to open the offer. We apologize for the inconvenience.';

const openURL = jest.spyOn(Linking, 'openURL');
beforeEach(() => openURL.mockReset().mockResolvedValue(undefined));
afterEach(() => jest.restoreAllMocks());

const openPromotions = (isPlanned: boolean) =>
  openScreen(
    'Feed',
    () => (
      <>
        <PromotionalCard />
        <MarketingBannerImage />
      </>
    ),
    undefined,
    {
      member: 'ada',
      institution: { features: { mobile_marketing_banners: isPlanned } },
      screens: { AccountList: () => null },
    },
  );

/**
 * Matches any part of the path, so "promotions" also counts requests for a destination.
 */
const countRequests = async (part: string) => (await bank.requests()).filter(({ path }) => path.includes(part)).length;

/**
 * The same identifier as the card's target address in useMarketingCardContainer.
 */
const SLOT = 'promotions/fbf81988-ebc3-4721-99c7-34824cdb0d71/';
/**
 * Belongs to the mocked values in fillSlot: 0.5 is "0.i" in base 36, and 1,704,067,200,000
 * milliseconds are 1,704,067,200 seconds.
 */
const VISIT = '?token=i&ts=1704067200';

/** Sets the response for the promotion card. Its URL contains a random token and the time, which are mocked. */
async function fillSlot(target: object, destination = 'https://mapleriver.example/solar') {
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  jest.spyOn(Date, 'now').mockReturnValue(1_704_067_200_000);
  await bank.disturb({ path: SLOT + VISIT, answer: { status: 200, body: target } });
  // An empty target shows no card, so there is nothing to press and no destination to prepare.
  if (Object.keys(target).length > 0) {
    const path = `${SLOT}destination/${VISIT}`;
    await bank.disturb({ path, isHeld: true, answer: { status: 200, body: { destination } } });
  }
}

// The columns are the link type, the destination and the expected effect. An undefined destination
// falls back to the default of fillSlot, the page about solar loans.
test.each<[string, string | undefined, string | undefined, object]>([
  ['opens a web page in the browser', undefined, undefined, { browser: ['https://mapleriver.example/solar'] }],
  ['shows an error if the URL isn’t encrypted', undefined, 'http://mapleriver.example', { notice: FAILURE }],
  ['shows an error if the URL opens another app', 'external', 'other-app://open', { notice: FAILURE }],
  ['does nothing if the URL is empty', 'settings_alerts', '', {}],
  ['opens the screen for alerts', 'settings_alerts', undefined, { screen: 'AlertsMenu' }],
  ['opens the screen for a new account', 'dacop', undefined, { screen: 'DacopWebview' }],
])('pressing a promotion card %s', async (_name, linkEnum, destination, expected) => {
  await fillSlot({ title: 'Solar loans', linkEnum }, destination);
  const { opened } = await openPromotions(true);
  const card = await screen.findByRole('link', { name: /Solar loans\s+Learn more\.$/ });
  // Pressed twice while the answer is held back. Together, the two presses may send only one
  // request and have only one effect.
  await userEvent.press(card);
  await userEvent.press(card);
  await bank.goOn();
  // Contains a key only for what really happened, so toEqual also fails on an unexpected extra
  // effect. A screen that opened twice would show up as "AlertsMenu,AlertsMenu".
  const readEffect = () => ({
    ...(openURL.mock.calls.length > 0 && { browser: openURL.mock.calls.flat() }),
    ...(screen.queryByText(FAILURE) && { notice: FAILURE }),
    ...(opened.length > 0 && { screen: opened.map((each) => 'name' in each && each.name).join() }),
  });
  await waitFor(async () => expect(await countRequests('destination')).toBe(1));
  await waitFor(() => expect(readEffect()).toEqual(expected));
});

// The two link types cover both ways out of the press handler: "external" would go to the browser
// and "settings_alerts" to a screen.
test.each(['external', 'settings_alerts'])('a pressed "%s" card opens nothing on another screen', async (linkEnum) => {
  const log = jest.spyOn(analytics, 'logEvent').mockImplementation();
  await fillSlot({ title: 'Solar loans', linkEnum });
  const { opened } = await openPromotions(true);
  await userEvent.press(await screen.findByRole('link', { name: /Solar loans/ }));
  // Leaves the feed before the held answer arrives. The press is still logged, because logging
  // comes before the check for focus, and waiting for the log shows that the handler got that far.
  await act(async () => navigation.navigate('AccountList'));
  await bank.goOn();
  await waitFor(() => expect(log).toHaveBeenCalledWith('tap_offer', { description: 'Solar loans' }));
  expect(openURL).not.toHaveBeenCalled();
  expect(opened).toEqual([]);
});

test('no promotion card appears if the response is empty', async () => {
  await fillSlot({});
  await openPromotions(true);
  // The single request is the card's own. The banner adds none, because tests don't load images.
  await waitFor(async () => expect(await countRequests('promotions')).toBe(1));
  expect(screen.queryByRole('link')).toBeNull();
});

test('the marketing banner can be pressed once its image has loaded, and disappears if loading fails', async () => {
  await openPromotions(true);
  // The banner is still collapsed at first, so the queries must include hidden elements.
  const hidden = { includeHiddenElements: true };
  const image = screen.getByTestId('feed-marketing-image', hidden);
  const banner = { ...hidden, name: 'Promotional image' };
  expect(screen.getByRole('imagebutton', banner)).toBeDisabled();
  // Tests don't load images, so this one sends the image request itself.
  const { uri, headers } = image.props.source[0] ?? image.props.source;
  // Shows that the bank accepts the address and the signed headers that the image was given.
  expect(await fetch(uri, { headers })).toMatchObject({ status: 200 });
  await fireEvent(image, 'load');
  await userEvent.press(screen.getByRole('imagebutton', banner));
  await waitFor(() => expect(openURL).toHaveBeenCalledWith('https://mapleriver.example/home-loans'));
  // An error removes the banner even after it has loaded.
  await fireEvent(image, 'error');
  expect(screen.queryByRole('imagebutton', banner)).toBeNull();
});

test('without targeted promotions, the feed shows the institution’s general offer', async () => {
  const { opened } = await openPromotions(false);
  expect(screen.queryByRole('link')).toBeNull();
  // The general offers are fetched on this event and not on mount, which is why no link exists
  // before it.
  await act(async () => feedEventBus.refreshLowPriority());
  await userEvent.press(await screen.findByRole('link', { name: /^Offer\s+Bring a neighbor\s/ }));
  expect(opened).toMatchObject([
    {
      name: 'Webview',
      params: { uriParams: { uri: 'https://mapleriver.example/neighbors' }, title: 'Bring a neighbor' },
    },
  ]);
  // With targeting off, neither the card nor the banner may ask for a targeted promotion.
  expect(await countRequests('promotions')).toBe(0);
});

test('the offer doesn’t change during refreshes, and shows an error when pressed if it has no URL', async () => {
  const offers = ['One', 'Two', 'Three', 'Four'].map((title) => ({ title, location: 'welcome' }));
  // Nine answers cover the first refresh and the eight in the loop, where count runs from 2 to 9.
  await bank.disturb({ path: 'offers/', times: 9, answer: { status: 200, body: { offers } } });
  await openPromotions(false);
  const refresh = () => act(async () => feedEventBus.refreshLowPriority(true));
  await refresh();
  const { accessibilityLabel } = (await screen.findByRole('link')).props;
  // Repeated because one refresh could pick the same offer by chance. With four equally likely
  // offers, eight new picks would all match in only about 1 of 65,000 runs.
  for (let count = 2; count < 10; count += 1) {
    await refresh();
    await waitFor(async () => expect(await countRequests('offers')).toBe(count));
    expect(screen.getByRole('link').props.accessibilityLabel).toBe(accessibilityLabel);
  }
  // These offers have no URL, so the press ends in the error message.
  await userEvent.press(screen.getByRole('link'));
  expect(await screen.findByText(FAILURE)).toBeOnTheScreen();
});

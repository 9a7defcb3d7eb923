/*
 * Tests the web page for opening a new account and the service that leads to it. The two tables
 * call the props of the web view directly: one with messages from the page, the other with
 * navigations that the page attempts. The last two tests press the service's button against the
 * practice bank, once with a failing request and once with a reply that comes too late.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { Button } from '@/ui/buttons/Button';
import { DacopWebview } from './DacopWebview';
import { useDacopService } from './useDacopService';

const bank = setupPracticeBank();

// `jest.spyOn` returns the existing spy if a method is already spied on, so without this the URLs
// opened in earlier rows would still be listed in later ones.
afterEach(() => jest.clearAllMocks());

/**
 * Messages and navigations are compared with the origin of this URL. Path and query don't matter,
 * so `HERE` counts as the same site.
 */
const URL = 'https://open.example/start?direct=true&token=T';

async function openPage() {
  const { opened } = await openScreen('DacopWebview', DacopWebview, { url: URL });
  return { opened, page: screen.getByTestId('account-opening').props };
}

const GO = { task: 'MOBILE_NAVIGATE', route: 'Statements' };
const HERE = 'https://open.example/done';

// Each row has the message, the URL of the page that sends it and the screens that should open. An
// empty list means that the message is ignored.
test.each<[string, data: unknown, url: string, opened: object[]]>([
  ['with a route opens that screen', GO, HERE, [{ name: 'Statements' }]],
  [
    'with the route "Feed" opens the home tab',
    { ...GO, route: 'Feed' },
    HERE,
    [{ name: 'BottomTabNavigator', params: { screen: 'FeedTab' } }],
  ],
  ['with the route of a web page is ignored', { ...GO, route: 'DacopWebview' }, HERE, []],
  ['from another site is ignored', GO, 'https://other.example/', []],
  ['from a page without an origin is ignored', GO, 'about:blank', []],
  ['without a route is ignored', { task: 'MOBILE_NAVIGATE' }, HERE, []],
  ['with an object as its route is ignored', { ...GO, route: { name: 'Statements' } }, HERE, []],
  ['with an unknown task is ignored', { ...GO, task: 'PAY' }, HERE, []],
  ['with the value null is ignored', null, HERE, []],
])('a message from the page for a new account %s', async (_name, data, url, expected) => {
  const { opened, page } = await openPage();
  await act(async () => {
    // Text that isn't JSON goes first in every row, to show that it opens nothing and doesn't stop
    // the next message from being handled.
    page.onMessage({ nativeEvent: { data: 'no JSON', url } });
    page.onMessage({ nativeEvent: { data: JSON.stringify(data), url } });
  });
  expect(opened).toMatchObject(expected);
  expect(opened).toHaveLength(expected.length);
});

// `isLoaded` is the answer given to the web view, and `outside` lists the URLs passed to the
// system. False with an empty list means that the URL is opened nowhere. A port is part of the
// origin, so 8443 on the same host is another site.
test.each<[string, load: { url: string; isTopFrame?: boolean }, isLoaded: boolean, outside: string[]]>([
  ['to the same site stays in the web view', { url: HERE }, true, []],
  ['to another site opens in the browser', { url: 'https://rates.example/' }, false, ['https://rates.example/']],
  [
    'to another port opens in the browser',
    { url: 'https://open.example:8443/' },
    false,
    ['https://open.example:8443/'],
  ],
  ['inside an iframe stays in the web view', { url: 'https://video.example/', isTopFrame: false }, true, []],
  ['to a phone number opens the phone app', { url: 'tel:+18025550114' }, false, ['tel:+18025550114']],
  ['to the URL scheme of another app is blocked', { url: 'wallet://pay?to=me' }, false, []],
  ['to a local file is blocked', { url: 'file:///etc/passwd' }, false, []],
])('on the page for a new account, a navigation %s', async (_name, load, isLoaded, outside) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { page } = await openPage();
  expect(page.onShouldStartLoadWithRequest(load)).toBe(isLoaded);
  // Each call is an array of arguments, so `flat` gives a plain list of the opened URLs.
  expect(open.mock.calls.flat()).toEqual(outside);
});

/**
 * Shows the hook's result as a plain button, so that the service can be pressed without rendering
 * the whole feed.
 */
function Service() {
  const { title, disabled, onNavigate } = useDacopService();
  return <Button label={title} disabled={disabled} onPress={onNavigate} />;
}

test('a failed request for the page to open a new account shows an error, and a retry opens the page', async () => {
  const { opened } = await openScreen('Feed', Service, undefined, {
    member: 'ada',
    institution: { digital_account_opening_url: 'https://open.example/start' },
  });
  const press = async () => userEvent.press(await screen.findByRole('button', { name: 'Open a new account' }));
  // Affects the first request only: the second press below gets a token.
  await bank.disturb({ path: 'account_opening/session/internal_user/', answer: { status: 500, body: {} } });
  await press();
  expect(await screen.findByText('An error occurred opening your application')).toBeOnTheScreen();
  expect(opened).toEqual([]);
  await press();
  const url = expect.stringMatching(/^https:\/\/open\.example\/start\?direct=true&token=[\w-]+$/);
  await waitFor(() => expect(opened).toMatchObject([{ name: 'DacopWebview', params: { url } }]));
});

test('the page for a new account doesn’t open after the member has left the screen', async () => {
  const { opened } = await openScreen('Feed', Service, undefined, {
    member: 'ada',
    institution: { digital_account_opening_url: 'https://open.example/start' },
    below: ['Statements'],
  });
  // Holds the reply back until `goOn`, so that it arrives when `Statements` is already showing.
  await bank.disturb({ path: 'account_opening/session/internal_user/', isHeld: true });
  await userEvent.press(await screen.findByRole('button', { name: 'Open a new account' }));
  await act(async () => navigation.navigate('Statements'));
  await bank.goOn();
  // Nothing signals that a navigation didn't happen, so the test gives a late one 800 ms to
  // appear.
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  // Proves that the press did send a request; otherwise the empty list below would say nothing
  // about late replies.
  expect(await bank.requests('account_opening/session/internal_user/')).toHaveLength(1);
  expect(opened).toEqual([]);
});

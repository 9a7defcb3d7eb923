import { resolveLink } from './resolveLink';

const WEB = 'https://links.mapleriver.example';
const APP = 'org.mapleriver.quelm:/';

const ada = { id: 'member-ada' };
const savedProfiles = { ada: 'member-ada', ben: 'member-ben' };
const signedIn = { isSignedIn: true, user: ada, savedProfiles, tabs: ['Feed', 'AlertsMenu'] };
const signedOut = { ...signedIn, isSignedIn: false };

const opens = (name: string, params: object = {}) => ({ screen: { name, params } });
const opensTab = (screen: string) => opens('BottomTabNavigator', { screen });
const waits = (path: string, switchTo?: string) => ({
  switchTo,
  waitingLink: `${APP}/${path}`,
  screen: { name: 'Login' },
});
const NOTHING = {};

test.each([
  ['a tab', signedIn, `${WEB}/mobile/dashboard`, opensTab('FeedTab')],
  ['a tab by its own name', signedIn, `${APP}/app?screen=AlertsMenuTab`, opensTab('AlertsMenuTab')],
  [
    'a screen that could be a tab and is none here',
    { ...signedIn, tabs: ['MoreModal'] },
    `${APP}/dashboard`,
    opens('Feed'),
  ],
  ['a tab before anybody knows the tabs', { ...signedIn, tabs: [] }, `${APP}/dashboard`, opensTab('FeedTab')],
  ['the same with a header to go back by', { ...signedIn, tabs: [] }, `${APP}/settings/alerts`, opens('AlertsMenu')],
  ['a screen with a parameter', signedIn, `${APP}/card/7/replace`, opens('CardReplace', { id: '7' })],
  ['a fixed path with a query', signedIn, `${APP}/profile?from=letter`, opens('ProfileEdit')],
  ['a signed-out screen', signedOut, `${APP}/legal`, opens('UnauthenticatedLegal')],
  ['a signed-out screen while signed in', signedIn, `${APP}/legal`, NOTHING],
  ['a signed-in screen while signed out', signedOut, `${WEB}/mobile/card/7`, waits('card/7')],
  ['a tab by its own name while signed out', signedOut, `${APP}/app?screen=FeedTab`, waits('app?screen=FeedTab')],
  ['a link for the present member', signedIn, `${APP}/card/7?user=ada`, opens('CardDetails', { id: '7' })],
  ['a link for another saved member', signedIn, `${APP}/messages/12?user=ben`, waits('messages/12', 'member-ben')],
  ['a link for somebody unknown here', signedIn, `${APP}/card/7?user=toString`, opens('CardDetails', { id: '7' })],
  ['a path with a slash at its end', signedIn, `${WEB}/mobile/dashboard/?from=letter`, opensTab('FeedTab')],
  ['"mobile/" twice', signedIn, `${WEB}/mobile/mobile/dashboard`, NOTHING],
  ['an unlisted path', signedIn, `${WEB}/mobile/help`, NOTHING],
  ['a screen without a path', signedIn, `${APP}/TransferReview`, NOTHING],
  ['a tab that does not exist', signedIn, `${APP}/app?screen=CardsTab`, NOTHING],
  ['a parameter that is no id', signedIn, `${APP}/messages/..%2Fme`, NOTHING],
  ['a look-alike website', signedIn, `${WEB}.evil.example/dashboard`, NOTHING],
])('%s', (_name, reader, link, expected) => {
  expect(resolveLink(link, reader)).toEqual(expected);
});

test('a link of endless slashes holds nobody up', () => {
  const start = performance.now();
  expect(resolveLink(`${APP}${'/'.repeat(100_000)}x`, signedIn)).toEqual(NOTHING);
  expect(performance.now() - start).toBeLessThan(1000);
});

/*
 * Checks `resolveLink` as a plain function of a link and a reader, without a store or a navigator.
 * The table varies the sign-in state, the tabs and the form of the link, and small helpers build
 * the expected results: a screen, a tab, or a link that waits behind the sign-in screen. A
 * separate test limits the time for a very long link.
 */
import { resolveLink } from './resolveLink';

const WEB = 'https://links.mapleriver.example';
const APP = 'org.mapleriver.quelm:/';

const ada = { id: 'member-ada' };
const savedProfiles = { ada: 'member-ada', ben: 'member-ben' };
/**
 * Tabs are listed by route name. The screen inside the tab navigator has the suffix "Tab", so
 * "Feed" opens "FeedTab".
 */
const signedIn = { isSignedIn: true, user: ada, savedProfiles, tabs: ['Feed', 'AlertsMenu'] };
const signedOut = { ...signedIn, isSignedIn: false };

/**
 * A matched path without an ID yields an empty object, not undefined, hence the default for
 * `params`.
 */
const opens = (name: string, params: object = {}) => ({ screen: { name, params } });
const opensTab = (screen: string) => opens('BottomTabNavigator', { screen });
/**
 * The waiting link has the custom scheme even if the link came from the website, and it loses the
 * `user` parameter: "messages/12?user=ben" waits as "messages/12".
 */
const waits = (path: string, switchTo?: string) => ({
  switchTo,
  waitingLink: `${APP}/${path}`,
  screen: { name: 'Login' },
});
/**
 * `toEqual` ignores properties that are undefined, but a result with a screen or a waiting link
 * would fail.
 */
const NOTHING = {};

// The username "toString" exists on every plain object by inheritance, so it would pass for a
// saved profile if the lookup didn't check for own properties. The path isn't decoded, so
// "..%2Fme" fails on its dots and percent sign.
test.each([
  ['to a tab screen opens the tab', signedIn, `${WEB}/mobile/dashboard`, opensTab('FeedTab')],
  ['with the name of a tab opens the tab', signedIn, `${APP}/app?screen=AlertsMenuTab`, opensTab('AlertsMenuTab')],
  [
    'to a tab screen that is no tab of this member opens the screen itself',
    { ...signedIn, tabs: ['MoreModal'] },
    `${APP}/dashboard`,
    opens('Feed'),
  ],
  [
    'to a tab screen without a header opens the tab while the tabs are loading',
    { ...signedIn, tabs: [] },
    `${APP}/dashboard`,
    opensTab('FeedTab'),
  ],
  [
    'to a tab screen with a header opens the screen itself while the tabs are loading',
    { ...signedIn, tabs: [] },
    `${APP}/settings/alerts`,
    opens('AlertsMenu'),
  ],
  [
    'with an ID in its path opens the screen with this ID',
    signedIn,
    `${APP}/card/7/replace`,
    opens('CardReplace', { id: '7' }),
  ],
  ['with an unrelated query parameter opens the screen', signedIn, `${APP}/profile?from=letter`, opens('ProfileEdit')],
  ['to a signed-out screen opens it while signed out', signedOut, `${APP}/legal`, opens('UnauthenticatedLegal')],
  ['to a signed-out screen does nothing while signed in', signedIn, `${APP}/legal`, NOTHING],
  ['to a signed-in screen waits for the sign-in', signedOut, `${WEB}/mobile/card/7`, waits('card/7')],
  ['with the name of a tab waits for the sign-in', signedOut, `${APP}/app?screen=FeedTab`, waits('app?screen=FeedTab')],
  ['for the signed-in member opens the screen', signedIn, `${APP}/card/7?user=ada`, opens('CardDetails', { id: '7' })],
  [
    'for another saved member switches the profile and waits for the sign-in',
    signedIn,
    `${APP}/messages/12?user=ben`,
    waits('messages/12', 'member-ben'),
  ],
  [
    'for an unknown username opens the screen for the signed-in member',
    signedIn,
    `${APP}/card/7?user=toString`,
    opens('CardDetails', { id: '7' }),
  ],
  ['with a trailing slash opens the screen', signedIn, `${WEB}/mobile/dashboard/?from=letter`, opensTab('FeedTab')],
  ['with "mobile/" twice does nothing', signedIn, `${WEB}/mobile/mobile/dashboard`, NOTHING],
  ['with an unknown path does nothing', signedIn, `${WEB}/mobile/help`, NOTHING],
  ['to a screen without a path does nothing', signedIn, `${APP}/TransferReview`, NOTHING],
  ['with the name of an unknown tab does nothing', signedIn, `${APP}/app?screen=CardsTab`, NOTHING],
  ['with invalid characters in an ID does nothing', signedIn, `${APP}/messages/..%2Fme`, NOTHING],
  ['to a look-alike domain does nothing', signedIn, `${WEB}.evil.example/dashboard`, NOTHING],
])('a link %s', (_name, reader, link, expected) => {
  expect(resolveLink(link, reader)).toEqual(expected);
});

// The "x" at the end makes the search for trailing slashes fail. If that search started again at
// each slash, it would take about 100,000² / 2, or 5 billion, steps.
test('a link with 100,000 slashes is resolved within a second', () => {
  const start = performance.now();
  expect(resolveLink(`${APP}${'/'.repeat(100_000)}x`, signedIn)).toEqual(NOTHING);
  expect(performance.now() - start).toBeLessThan(1000);
});

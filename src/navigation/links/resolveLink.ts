import { linkPrefixes } from '@/platform/links';
import { Routes } from '../routes';

export interface LinkContext {
  isSignedIn: boolean;
  /** The signed-in member, or the remembered member on the sign-in screen. */
  user: { id: string } | null;
  /** User IDs of the profiles saved on this device, by username. */
  savedProfiles: Readonly<Record<string, string>>;
  /** Names of the member's tabs. Empty until the institution's record is loaded. */
  tabs: readonly string[];
}

export interface OpenedScreen {
  name: string;
  params?: object;
}

interface ResolvedLink {
  /** ID of another member with a saved profile, if the link is for them. The application switches to this profile. */
  switchTo?: string;
  /** A link that opens after the next sign-in. */
  waitingLink?: string;
  screen?: OpenedScreen;
}

interface Target extends OpenedScreen {
  path: string;
  requireAuthentication: boolean;
}

/** Path prefix by which the institution's website distinguishes deep links from its own pages. */
const WEBSITE_FOLDER = /^mobile\//;

/** Returns the path and query of a deep link, or undefined for any other URL. */
function parsePath(link: string): string | undefined {
  const prefix = linkPrefixes.find((each) => link.startsWith(each));
  return prefix && link.slice(prefix.length).replace(WEBSITE_FOLDER, '');
}

/** IDs become part of request URLs, so only these characters are allowed. */
const ID = /^[\w-]+$/;

function matchPath(pattern: string, path: string): Record<string, string> | undefined {
  const segments = path.split('/');
  const expected = pattern.split('/');
  const fits = (segment: string | undefined, index: number) =>
    segment !== undefined && (expected[index]?.startsWith(':') ? ID.test(segment) : segment === expected[index]);
  if (segments.length !== expected.length || !segments.every(fits)) {
    return undefined;
  }
  return Object.fromEntries(
    expected.flatMap((name, index) => (name.startsWith(':') ? [[name.slice(1), segments[index] ?? '']] : [])),
  );
}

function findTarget(path: string, query: URLSearchParams, tabs: readonly string[]): Target | undefined {
  const tab = query.get('screen');
  if (path === 'app' && tab && Routes.some(({ name, showNavigation }) => showNavigation && tab === `${name}Tab`)) {
    const params = { screen: tab };
    return { name: 'BottomTabNavigator', params, path: `app?screen=${tab}`, requireAuthentication: true };
  }
  for (const { name, route, requireAuthentication, showNavigation, options } of Routes) {
    const params = route && matchPath(route, path);
    if (params) {
      // A screen without a header has no "Back" button, so it opens as a tab, even before the tabs are loaded.
      const isAwaitedTab = showNavigation && options?.headerShown === false && tabs.length === 0;
      return isAwaitedTab || tabs.includes(name)
        ? { name: 'BottomTabNavigator', params: { screen: `${name}Tab` }, path, requireAuthentication }
        : { name, params, path, requireAuthentication };
    }
  }
  return undefined;
}

/**
 * Returns the screen in `routes.ts` that a deep link opens, immediately or after the sign-in. The query parameter
 * `user` names the intended member. Anyone can create a link, so unknown usernames are ignored.
 */
export function resolveLink(link: string, { isSignedIn, user, savedProfiles, tabs }: LinkContext): ResolvedLink {
  const [address = '', queryText] = parsePath(link)?.split('?') ?? [];
  // Without the lookbehind, a link with 100,000 slashes would block the application for seconds.
  const path = address.replace(/(?<!\/)\/+$/, '');
  const query = new URLSearchParams(queryText);
  const target = findTarget(path, query, tabs);
  if (!target) {
    return {};
  }
  const username = query.get('user') ?? '';
  const namedId = Object.hasOwn(savedProfiles, username) ? savedProfiles[username] : undefined;
  const isForOther = namedId !== undefined && namedId !== user?.id;
  const switchTo = isForOther ? namedId : undefined;
  if (target.requireAuthentication && (!isSignedIn || isForOther)) {
    // Uses the custom URL scheme, because such links always open this application, and never a browser.
    return { switchTo, waitingLink: `${linkPrefixes[0]}${target.path}`, screen: { name: 'Login' } };
  }
  if (!target.requireAuthentication && isSignedIn && !isForOther) {
    // The screen is only available before the sign-in, and must not open when this member signs out.
    return {};
  }
  return { switchTo, screen: { name: target.name, params: target.params } };
}

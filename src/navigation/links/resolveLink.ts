import { linkPrefixes } from '@/platform/links';
import { Routes } from '../routes';

/** Who holds the phone at the moment a link arrives. */
export interface LinkContext {
  isSignedIn: boolean;
  /** The present member, or the one who can come back. */
  user: { id: string } | null;
  /** The ids of the members whom the device remembers, by username. */
  savedProfiles: Readonly<Record<string, string>>;
  /** The tabs that this member has. There are none until the institution has named them. */
  tabs: readonly string[];
}

export interface OpenedScreen {
  name: string;
  params?: object;
}

interface ResolvedLink {
  /** The link is for another member whom the device remembers, and who takes this one's place. */
  switchTo?: string;
  /** To be opened after the next sign-in. */
  waitingLink?: string;
  screen?: OpenedScreen;
}

interface Target extends OpenedScreen {
  path: string;
  requireAuthentication: boolean;
}

/** Links on the institution's website begin with it, so that the site can tell them from its own pages. */
const WEBSITE_FOLDER = /^mobile\//;

/** What a link says after whose it is. Nothing when it isn't ours. */
function parsePath(link: string): string | undefined {
  const prefix = linkPrefixes.find((each) => link.startsWith(each));
  return prefix && link.slice(prefix.length).replace(WEBSITE_FOLDER, '');
}

/** Ids end up in the addresses of requests, so anything else in their place makes the link unknown. */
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
      // Without a header it would stand above the tabs with no way back to them.
      const isAwaitedTab = showNavigation && options?.headerShown === false && tabs.length === 0;
      return isAwaitedTab || tabs.includes(name)
        ? { name: 'BottomTabNavigator', params: { screen: `${name}Tab` }, path, requireAuthentication }
        : { name, params, path, requireAuthentication };
    }
  }
  return undefined;
}

/**
 * Decides what a link does: it opens a screen that the route table lists, at once or after the sign-in, and nothing else.
 * It may name the member it is for as `user`. Anybody can write a link, so an unknown name changes nothing.
 */
export function resolveLink(link: string, { isSignedIn, user, savedProfiles, tabs }: LinkContext): ResolvedLink {
  const [address = '', queryText] = parsePath(link)?.split('?') ?? [];
  // Looks only where slashes begin: at each of a hundred thousand, it would take seconds.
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
    // In the form that the system hands back to this application, and never to a browser.
    return { switchTo, waitingLink: `${linkPrefixes[0]}${target.path}`, screen: { name: 'Login' } };
  }
  if (!target.requireAuthentication && isSignedIn && !isForOther) {
    // The screen exists only before the sign-in, and must not open when this member leaves.
    return {};
  }
  return { switchTo, screen: { name: target.name, params: target.params } };
}

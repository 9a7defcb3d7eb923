import { Linking } from 'react-native';
import { resolvePracticeUrl } from './practiceSites';

// A browser has no links into an application. Here they are the addresses of its own page.

export const linkPrefixes = [`${window.location.origin}/`];

const listeners = new Set<(url: string) => void>();

export async function openLink(url: string): Promise<void> {
  if (linkPrefixes.some((prefix) => url.startsWith(prefix))) {
    // Loading the page anew would sign the member out.
    for (const listener of listeners) {
      listener(url);
    }
    return;
  }
  await Linking.openURL(resolvePracticeUrl(url));
}

/** Takes the link out of the address bar, because it may name a member. */
export async function getInitialLink(): Promise<string | null> {
  const { href, pathname } = window.location;
  if (pathname === '/') {
    return null;
  }
  window.history.replaceState(null, '', '/');
  return href;
}

export function subscribeToLinks(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

import { Linking } from 'react-native';
import { toPracticeBankUrl } from './practiceSites';

// In browser builds, deep links are URLs of the application's own page.

export const linkPrefixes = [`${window.location.origin}/`];

const listeners = new Set<(url: string) => void>();

export async function openLink(url: string): Promise<void> {
  if (linkPrefixes.some((prefix) => url.startsWith(prefix))) {
    // Opening the URL would reload the page, which signs the member out.
    for (const listener of listeners) {
      listener(url);
    }
    return;
  }
  await Linking.openURL(toPracticeBankUrl(url));
}

/** Removes the link from the address bar, because it may contain a username. */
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

import { Linking, Platform } from 'react-native';
import { buildConfiguration } from './buildConfiguration';

const { BUNDLE_ID, PLAY_STORE_ID, UNIVERSAL_LINKS } = buildConfiguration;

const scheme = Platform.OS === 'ios' ? BUNDLE_ID : PLAY_STORE_ID;

/** Prefixes of deep links: the custom URL scheme, which always opens this application, and the website. */
export const linkPrefixes = [scheme && `${scheme}://`, UNIVERSAL_LINKS && `https://${UNIVERSAL_LINKS}/`].flatMap(
  (prefix) => prefix || [],
);

/** Opens a URL with the system's default application for it. Rejects if there is none. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

export async function getInitialLink(): Promise<string | null> {
  return (await Linking.getInitialURL()) ?? null;
}

export function subscribeToLinks(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

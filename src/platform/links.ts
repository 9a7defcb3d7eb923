import { Linking, Platform } from 'react-native';
import { buildConfiguration } from './buildConfiguration';

const { BUNDLE_ID, PLAY_STORE_ID, UNIVERSAL_LINKS } = buildConfiguration;

const scheme = Platform.OS === 'ios' ? BUNDLE_ID : PLAY_STORE_ID;

/** What links into this application begin with. With the first, the system always hands a link back to it. */
export const linkPrefixes = [scheme && `${scheme}://`, UNIVERSAL_LINKS && `https://${UNIVERSAL_LINKS}/`].flatMap(
  (prefix) => prefix || [],
);

/** Hands an address to the system, which opens whatever it belongs to. Rejects when nothing can open it. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The link by which the application was started, if there was one. */
export async function getInitialLink(): Promise<string | null> {
  return (await Linking.getInitialURL()) ?? null;
}

/** Links that arrive while the application runs. Returns the function that ends the subscription. */
export function subscribeToLinks(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

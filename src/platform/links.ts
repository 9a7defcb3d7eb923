import { Linking } from 'react-native';

/** Hands an address to the system, which opens whatever it belongs to. Rejects when nothing can open it. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

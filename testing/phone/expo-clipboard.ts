/*
 * Keeps the copied text in the phone memory, together with the optional expiry date for iOS.
 */
import type { SetStringOptions } from 'expo-clipboard';
import { getPhoneMemory } from '../phoneMemory';

export async function setStringAsync(text: string, { ios }: SetStringOptions = {}) {
  getPhoneMemory().clipboard = { text, expiresAt: ios?.expiresAt };
  return true;
}

export async function getStringAsync() {
  const { text, expiresAt } = getPhoneMemory().clipboard;
  // Expiry is evaluated on reading, and a text is already gone at the exact millisecond of
  // `expiresAt`.
  return expiresAt && expiresAt.getTime() <= Date.now() ? '' : text;
}

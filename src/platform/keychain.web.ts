import { openEntries, settle } from './browserDatabase';
import type { Keychain, KeychainEntry } from './keychain.types';

const DEFAULT_SERVICE = 'default';
const SEALING_KEY = 'sealing-key';

interface SealedEntry {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

/** The browser keeps this key but never shows it, so nobody can read an entry from a copy of the storage. */
async function getSealingKey(): Promise<CryptoKey> {
  const stored: CryptoKey | undefined = await settle((await openEntries()).get(SEALING_KEY));
  if (stored) {
    return stored;
  }
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  await settle((await openEntries()).put(key, SEALING_KEY));
  return key;
}

export const keychain: Keychain = {
  read: async ({ service = DEFAULT_SERVICE }) => {
    const entry: SealedEntry | undefined = await settle((await openEntries()).get(`entry:${service}`));
    if (!entry) {
      return false;
    }
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await getSealingKey(), entry.sealed);
    return JSON.parse(new TextDecoder().decode(text)) as KeychainEntry;
  },
  write: async (username, password, { service = DEFAULT_SERVICE }) => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(JSON.stringify({ service, username, password } satisfies KeychainEntry));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getSealingKey(), text);
    await settle((await openEntries()).put({ iv, sealed } satisfies SealedEntry, `entry:${service}`));
    return true;
  },
};

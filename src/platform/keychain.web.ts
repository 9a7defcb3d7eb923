/*
 * Keeps keychain entries in the browser's object store, encrypted with AES-GCM. Entries and their
 * common key share that store, and the key is created when it is first needed.
 */
import { openObjectStore, toPromise } from './browserDatabase';
import type { Keychain, KeychainEntry } from './keychain.types';

const DEFAULT_SERVICE = 'default';
const ENCRYPTION_KEY_NAME = 'sealing-key';

interface EncryptedEntry {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

/** Returns a key that can't be exported, so entries in a copy of the browser's storage stay unreadable. */
async function getEncryptionKey(): Promise<CryptoKey> {
  const stored: CryptoKey | undefined = await toPromise((await openObjectStore()).get(ENCRYPTION_KEY_NAME));
  if (stored) {
    return stored;
  }
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  // The key object itself is stored, since its bytes can't be exported. Without this step, entries
  // would be unreadable after a reload.
  await toPromise((await openObjectStore()).put(key, ENCRYPTION_KEY_NAME));
  return key;
}

export const keychain: Keychain = {
  read: async ({ service = DEFAULT_SERVICE }) => {
    // The `entry:` prefix keeps a service name from colliding with the name of the key.
    const entry: EncryptedEntry | undefined = await toPromise((await openObjectStore()).get(`entry:${service}`));
    if (!entry) {
      return false;
    }
    // Rejects if the key doesn't match or the data was changed, so false only means that there is
    // no entry.
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await getEncryptionKey(), entry.sealed);
    return JSON.parse(new TextDecoder().decode(text)) as KeychainEntry;
  },
  write: async (username, password, { service = DEFAULT_SERVICE }) => {
    // AES-GCM must not reuse an IV with the same key, so each write draws a new one and stores it
    // for decryption.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(JSON.stringify({ service, username, password } satisfies KeychainEntry));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getEncryptionKey(), text);
    await toPromise((await openObjectStore()).put({ iv, sealed } satisfies EncryptedEntry, `entry:${service}`));
    return true;
  },
};

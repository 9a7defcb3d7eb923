/*
 * Keeps encrypted stores in `localStorage`. Each entry is named with the store's ID and a slash,
 * and sealed with AES-GCM under the SHA-256 digest of the key text. Opening a store first tries
 * the key on the `key-check` entry.
 */
import { gcm } from '@noble/ciphers/aes.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { base64ToBytes, bytesToBase64 } from './base64';
import type { EncryptedStore, EncryptedStores } from './encryptedStore.types';
import { randomBytes } from './secureRandom';

const IV_LENGTH = 12;
/** An entry with a known text. If decrypting it fails, the store was encrypted with another key. */
const KEY_CHECK = 'key-check';

function encrypt(text: string, key: Uint8Array): string {
  // GCM needs a new IV for each encryption with the same key. It is saved before the dot, where
  // `decrypt` finds it.
  const iv = randomBytes(IV_LENGTH);
  return `${bytesToBase64(iv)}.${bytesToBase64(gcm(key, iv).encrypt(utf8ToBytes(text)))}`;
}

function decrypt(sealed: string, key: Uint8Array): string {
  const [iv = '', data = ''] = sealed.split('.');
  return new TextDecoder().decode(gcm(key, base64ToBytes(iv)).decrypt(base64ToBytes(data)));
}

function listNames(prefix: string): string[] {
  // Returns full names, including the prefix, as a separate array, so callers can remove entries
  // while looping.
  return Object.keys(localStorage).filter((name) => name.startsWith(prefix));
}

function openWithPrefix(prefix: string, keyText: string): EncryptedStore {
  let key = sha256(utf8ToBytes(keyText));
  const set = (name: string, text: string) => localStorage.setItem(prefix + name, encrypt(text, key));
  set(KEY_CHECK, KEY_CHECK);
  return {
    set,
    get: (name) => {
      const sealed = localStorage.getItem(prefix + name);
      return sealed === null ? undefined : decrypt(sealed, key);
    },
    remove: (name) => localStorage.removeItem(prefix + name),
    changeKey: (newKeyText) => {
      // Decrypts every entry, including `key-check`, before the key is replaced. A failure here
      // leaves the store unchanged.
      const texts = listNames(prefix).map((name) => [name, decrypt(localStorage.getItem(name) ?? '', key)] as const);
      key = sha256(utf8ToBytes(newKeyText));
      for (const [name, text] of texts) {
        localStorage.setItem(name, encrypt(text, key));
      }
    },
  };
}

/**
 * GCM authenticates the data, so a wrong key throws instead of returning garbled text.
 */
function canDecrypt(sealed: string, keyText: string): boolean {
  try {
    return Boolean(decrypt(sealed, sha256(utf8ToBytes(keyText))));
  } catch {
    return false;
  }
}

export const encryptedStores: EncryptedStores = {
  open(id, key) {
    const check = localStorage.getItem(`${id}/${KEY_CHECK}`);
    // Without a `key-check` entry the store counts as new, and any key is accepted.
    return check === null || canDecrypt(check, key) ? openWithPrefix(`${id}/`, key) : undefined;
  },
  create(id, key) {
    for (const name of listNames(`${id}/`)) {
      localStorage.removeItem(name);
    }
    return openWithPrefix(`${id}/`, key);
  },
};

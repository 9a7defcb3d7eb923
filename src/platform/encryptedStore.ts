import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { sha256Base64 } from './digests';
import type { EncryptedStore, EncryptedStores } from './encryptedStore.types';

/**
 * The current file of a store and the digest of its key, saved unencrypted. The key must be checked before opening the
 * file, because MMKV treats a file with a wrong key as empty, and overwrites it.
 */
interface StoreLocation {
  file: string;
  keyDigest: string;
}

function digestKey(id: string, key: string): string {
  return sha256Base64(`${id}:${key}`);
}

function openLocationStorage(id: string): MMKV {
  return createMMKV({ id: `${id}.place` });
}

function readLocation(id: string): StoreLocation | undefined {
  const text = openLocationStorage(id).getString('place');
  return text === undefined ? undefined : JSON.parse(text);
}

function createLocation(id: string, file: string, key: string): StoreLocation {
  const place = { file, keyDigest: digestKey(id, key) };
  openLocationStorage(id).set('place', JSON.stringify(place));
  return place;
}

/** Each store alternates between two files. Returns the unused one, to which `changeKey` writes the new copy. */
function getAlternateFile(id: string, file: string): string {
  return file === id ? `${id}.second` : id;
}

function openFile(id: string, file: string, key: string): EncryptedStore {
  let current = { file, store: createMMKV({ id: file, encryptionKey: key }) };
  return {
    get: (name) => current.store.getString(name),
    set: (name, text) => current.store.set(name, text),
    remove: (name) => {
      current.store.remove(name);
    },
    changeKey: (newKey) => {
      const nextFile = getAlternateFile(id, current.file);
      const next = createMMKV({ id: nextFile, encryptionKey: newKey });
      // If this file was opened before, MMKV still uses its old key.
      next.encrypt(newKey);
      next.importAllFrom(current.store);
      if (next.length < current.store.length) {
        // Deletes the incomplete copy, which would take up space and end up in the next copy.
        next.clearAll();
        throw new Error('The phone has no storage space for a copy of the store.');
      }
      // This single write activates the copy, so no data is lost if the process ends before or after it.
      createLocation(id, nextFile, newKey);
      current.store.clearAll();
      current = { file: nextFile, store: next };
    },
  };
}

export const encryptedStores: EncryptedStores = {
  open(id, key) {
    const place = readLocation(id) ?? createLocation(id, id, key);
    if (place.keyDigest !== digestKey(id, key)) {
      return undefined;
    }
    // An interrupted `changeKey` may have left a copy in the other file. MMKV can only delete a file before opening it.
    deleteMMKV(getAlternateFile(id, place.file));
    return openFile(id, place.file, key);
  },
  create(id, key) {
    deleteMMKV(id);
    deleteMMKV(getAlternateFile(id, id));
    createLocation(id, id, key);
    return openFile(id, id, key);
  },
};

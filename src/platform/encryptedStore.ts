import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { sha256Base64 } from './digests';
import type { EncryptedStore, EncryptedStores } from './encryptedStore.types';

/**
 * Where a store lies. The library opens a file under a wrong key without complaint, shows it as empty and overwrites it at
 * the next change, so a small open file remembers the digest of the right key.
 */
interface StoreLocation {
  file: string;
  keyDigest: string;
}

function digestKey(id: string, key: string): string {
  return sha256Base64(`${id}:${key}`);
}

function openStoreLocationRecord(id: string): MMKV {
  return createMMKV({ id: `${id}.place` });
}

function readLocation(id: string): StoreLocation | undefined {
  const text = openStoreLocationRecord(id).getString('place');
  return text === undefined ? undefined : JSON.parse(text);
}

function createLocation(id: string, file: string, key: string): StoreLocation {
  const place = { file, keyDigest: digestKey(id, key) };
  openStoreLocationRecord(id).set('place', JSON.stringify(place));
  return place;
}

/** A store lies in one of two files. The other one is free for the copy under its next key. */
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
      // A file that was open before keeps its old key until it is told.
      next.encrypt(newKey);
      next.importAllFrom(current.store);
      if (next.length < current.store.length) {
        // What did fit would take the room that is left, and get into the next copy.
        next.clearAll();
        throw new Error('The phone has no room for a copy of the store.');
      }
      // With this one write the copy takes over, so a process that ends before or after it loses nothing.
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
    // A copy that never took over may lie here, and a file can be deleted only before it has been opened.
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

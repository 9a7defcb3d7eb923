import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { sha256Base64 } from './digests';
import type { EncryptedStore, EncryptedStores } from './encryptedStore.types';

/**
 * The library opens a store under a wrong key without complaint, shows it as empty and overwrites it at the next
 * change. So a small open store beside it remembers the digest of the key it was last written under.
 */
function openKeyDigests(id: string): MMKV {
  return createMMKV({ id: `${id}.key-digest` });
}

function digestOf(id: string, key: string): string {
  return sha256Base64(`${id}:${key}`);
}

function openUnder(id: string, key: string): EncryptedStore {
  const store = createMMKV({ id, encryptionKey: key });
  openKeyDigests(id).set('digest', digestOf(id, key));
  return {
    get: (name) => store.getString(name),
    set: (name, text) => store.set(name, text),
    remove: (name) => {
      store.remove(name);
    },
    changeKey: (newKey) => {
      store.encrypt(newKey);
      openKeyDigests(id).set('digest', digestOf(id, newKey));
    },
  };
}

export const encryptedStores: EncryptedStores = {
  open(id, key) {
    const digest = openKeyDigests(id).getString('digest');
    return digest && digest !== digestOf(id, key) ? undefined : openUnder(id, key);
  },
  create(id, key) {
    deleteMMKV(id);
    return openUnder(id, key);
  },
};

import { encryptedStores } from '@/platform/encryptedStore';
import type { EncryptedStore } from '@/platform/encryptedStore.types';

const STORE_ID = 'global-app-storage';

/** The store as the state container wants it: asynchronous. */
export interface StateStorage {
  setItem(key: string, text: string): Promise<true>;
  getItem(key: string): Promise<string | undefined>;
  removeItem(key: string): Promise<void>;
}

let openStore: EncryptedStore | undefined;

export function createStateStorage(store: EncryptedStore): StateStorage {
  return {
    setItem: async (key, text) => {
      store.set(key, text);
      return true;
    },
    getItem: async (key) => store.get(key),
    removeItem: async (key) => store.remove(key),
  };
}

/** The one encrypted store of the process. */
export const encryptedStorage = {
  /** Opens the store unless it is open. Returns false when it was written under another key. */
  initStorage(key: string): boolean {
    openStore ??= encryptedStores.open(STORE_ID, key);
    return Boolean(openStore);
  },
  /** Starts with an empty store. What may lie in its place can't be read by any key that is left. */
  createStorage(key: string): void {
    openStore ??= encryptedStores.create(STORE_ID, key);
  },
  /** Re-encrypts in one step, so that nothing ever lies on the device in plain text. */
  migrateStorage(oldKey: string, newKey: string): boolean {
    const isOpen = encryptedStorage.initStorage(oldKey);
    openStore?.changeKey(newKey);
    return isOpen;
  },
  getStorage(): StateStorage | undefined {
    return openStore && createStateStorage(openStore);
  },
};

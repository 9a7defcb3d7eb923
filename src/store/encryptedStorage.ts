import { crashReporting } from '@/platform/crashReporting';
import { encryptedStores } from '@/platform/encryptedStore';
import type { EncryptedStore } from '@/platform/encryptedStore.types';

const STORE_ID = 'global-app-storage';

let openStore: EncryptedStore | undefined;

/** The single encrypted store of the process. */
export const encryptedStorage = {
  /** Opens the store if it isn't open yet. Returns false if the store was encrypted with another key. */
  initStorage(key: string): boolean {
    openStore ??= encryptedStores.open(STORE_ID, key);
    return Boolean(openStore);
  },
  /** Creates an empty store and deletes an existing one, whose key is lost. */
  createStorage(key: string): void {
    openStore ??= encryptedStores.create(STORE_ID, key);
  },
  /**
   * Re-encrypts the store without ever writing it unencrypted. If that fails, the store keeps its old key, and the next
   * start tries again.
   */
  migrateStorage(oldKey: string, newKey: string): boolean {
    const isOpen = encryptedStorage.initStorage(oldKey);
    try {
      openStore?.changeKey(newKey);
    } catch (error) {
      crashReporting.reportError(error);
    }
    return isOpen;
  },
  getStorage(): EncryptedStore | undefined {
    return openStore;
  },
};

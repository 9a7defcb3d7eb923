import { crashReporting } from '@/platform/crashReporting';
import { encryptedStores } from '@/platform/encryptedStore';
import type { EncryptedStore } from '@/platform/encryptedStore.types';

const STORE_ID = 'global-app-storage';

let openStore: EncryptedStore | undefined;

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
  /**
   * Re-encrypts in one step, so that nothing ever lies on the device in plain text. A store that can't move goes on under
   * its old key, and the next start tries again.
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

import { crashReporting } from '@/platform/crashReporting';
import type { EncryptedStore } from '@/platform/encryptedStore.types';
import { encryptedStorage } from './encryptedStorage';
import { type OpenedStore, setupStore } from './setupStore';
import {
  getCredentials,
  installCredentialsForMigration,
  KEYCHAIN_USERNAME,
  MIGRATIONS,
  NEXT_KEY,
  needsMigration,
  setCredentials,
} from './storeKey';

/** Finishes an interrupted re-encryption: the store's key is in another keychain entry than the current one. */
async function finishInterruptedMigration(currentKey: string): Promise<boolean> {
  for (const { options } of [NEXT_KEY, ...MIGRATIONS.slice(1)]) {
    const other = await getCredentials(options);
    if (other && encryptedStorage.migrateStorage(other.password, currentKey)) {
      return true;
    }
  }
  return false;
}

/** Replaces a store that can't be decrypted, because its key is missing from the keychain. */
function createEmptyStorage(key: string): void {
  crashReporting.reportMessage('The stored state has no key');
  encryptedStorage.createStorage(key);
}

async function openStorageWithSavedKey(): Promise<void> {
  const { status, credentials, migrateTo } = await needsMigration();
  if (status === 'freshInstall') {
    encryptedStorage.createStorage(await installCredentialsForMigration(migrateTo));
    return;
  }
  const isOpen = encryptedStorage.initStorage(credentials.password);
  if (status === 'upToDate') {
    if (!isOpen && !(await finishInterruptedMigration(credentials.password))) {
      createEmptyStorage(credentials.password);
    }
    return;
  }
  const key = await installCredentialsForMigration(migrateTo);
  if (isOpen) {
    encryptedStorage.migrateStorage(credentials.password, key);
  } else {
    createEmptyStorage(key);
  }
}

/** Opens the encrypted store. Replaces its key if it is in an older keychain entry. */
export async function checkMigrations(): Promise<EncryptedStore> {
  await openStorageWithSavedKey();
  const storage = encryptedStorage.getStorage();
  if (!storage) {
    throw new Error('Storage was not initialized');
  }
  return storage;
}

/**
 * Replaces the encryption key after all members were removed, because the store's file may still contain their deleted
 * data. The current keychain entry keeps the old key until the store has the new one, because a full device rejects the
 * re-encryption, and the store still contains the payment journal.
 */
async function replaceEncryptionKey(): Promise<void> {
  try {
    const key = await installCredentialsForMigration(NEXT_KEY);
    encryptedStorage.getStorage()?.changeKey(key);
    await setCredentials(KEYCHAIN_USERNAME, key, MIGRATIONS[0].options);
  } catch (error) {
    crashReporting.reportError(error);
  }
}

async function openStore(): Promise<OpenedStore | false> {
  try {
    return setupStore(await checkMigrations(), replaceEncryptionKey);
  } catch (error) {
    crashReporting.reportError(error);
    return false;
  }
}

let opening: Promise<OpenedStore | false> | undefined;

/**
 * Returns the single store of the process, even after Android has restarted the activity. Resolves with false after an
 * error, which has been reported.
 */
export function createStore(): Promise<OpenedStore | false> {
  opening ??= openStore();
  return opening;
}

/** Retries after a failure, because keychain errors can be temporary. Concurrent calls share one store. */
export function recreateStore(): Promise<OpenedStore | false> {
  opening = createStore().then((opened) => opened || openStore());
  return opening;
}

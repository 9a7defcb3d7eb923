import { crashReporting } from '@/platform/crashReporting';
import type { EncryptedStore } from '@/platform/encryptedStore.types';
import { encryptedStorage } from './encryptedStorage';
import { type OpenedStore, setupStore } from './setupStore';
import { getCredentials, installCredentialsForMigration, MIGRATIONS, needsMigration } from './storeKey';

/**
 * The application may have ended between storing a new key and re-encrypting the store, which then still opens under
 * the key of an older entry.
 */
async function finishInterruptedMigration(currentKey: string): Promise<boolean> {
  for (const { options } of MIGRATIONS.slice(1)) {
    const older = await getCredentials(options);
    if (older && encryptedStorage.migrateStorage(older.password, currentKey)) {
      return true;
    }
  }
  return false;
}

/** The keychain could be read and holds no key for the store that lies there, so nothing can ever read it again. */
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

/** Opens the encrypted store under the keychain's key, moving an older key to the current entry on the way. */
export async function checkMigrations(): Promise<EncryptedStore> {
  await openStorageWithSavedKey();
  const storage = encryptedStorage.getStorage();
  if (!storage) {
    throw new Error('Storage was not initialized');
  }
  return storage;
}

/**
 * A file of the store only grows, so what was removed from it stays readable under its key. A process that ends before the
 * store has moved to the new one starts afresh, as a forgotten device should.
 */
async function replaceEncryptionKey(): Promise<void> {
  try {
    const key = await installCredentialsForMigration(MIGRATIONS[0]);
    encryptedStorage.getStorage()?.changeKey(key);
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
 * Resolves with the one store of the process, however often the application is drawn anew: Android does that when the
 * member changes the text size. Resolves with false when anything failed; the failure has been reported.
 */
export function createStore(): Promise<OpenedStore | false> {
  opening ??= openStore();
  return opening;
}

/** After a failure: a keychain may refuse for a moment only. Two stores at once would write over each other. */
export function recreateStore(): Promise<OpenedStore | false> {
  opening = createStore().then((opened) => opened || openStore());
  return opening;
}

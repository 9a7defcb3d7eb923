import { crashReporting } from '@/platform/crashReporting';
import { encryptedStorage, type StateStorage } from './encryptedStorage';
import { type OpenedStore, setupStore } from './setupStore';
import { getCredentials, installCredentialsForMigration, MIGRATIONS, needsMigration } from './storeKey';

/**
 * The application may have ended between storing a new key and re-encrypting the store, which then still opens under
 * the key of an older entry.
 */
async function finishInterruptedMigration(currentKey: string): Promise<void> {
  for (const { options } of MIGRATIONS.slice(1)) {
    const older = await getCredentials(options);
    if (older && encryptedStorage.migrateStorage(older.password, currentKey)) {
      return;
    }
  }
}

async function openUnderStoredKey(): Promise<void> {
  const { status, credentials, migrateTo } = await needsMigration();
  if (status === 'freshInstall') {
    encryptedStorage.createStorage(await installCredentialsForMigration(migrateTo));
  } else if (status === 'upToDate') {
    if (!encryptedStorage.initStorage(credentials.password)) {
      await finishInterruptedMigration(credentials.password);
    }
  } else if (encryptedStorage.initStorage(credentials.password)) {
    encryptedStorage.migrateStorage(credentials.password, await installCredentialsForMigration(migrateTo));
  }
}

/** Opens the encrypted store under the keychain's key, moving an older key to the current entry on the way. */
export async function checkMigrations(): Promise<StateStorage> {
  await openUnderStoredKey();
  const storage = encryptedStorage.getStorage();
  if (!storage) {
    throw new Error('Storage was not initialized');
  }
  return storage;
}

/** Runs once, before any screen exists. Resolves with false when anything failed; the failure has been reported. */
export async function createStore(): Promise<OpenedStore | false> {
  try {
    return setupStore(await checkMigrations());
  } catch (error) {
    crashReporting.reportError(error);
    return false;
  }
}

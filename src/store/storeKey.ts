import { crashReporting } from '@/platform/crashReporting';
import { keychain } from '@/platform/keychain';
import type { KeychainEntry, KeychainOptions } from '@/platform/keychain.types';
import { randomBytes } from '@/platform/secureRandom';

export const KEYCHAIN_USERNAME = 'quelm';

/** The printable characters from "!" to "~". */
export const MASK = String.fromCharCode(...Array.from({ length: 94 }, (_, index) => 33 + index));

const KEY_LENGTH = 16;

interface Migration {
  id: string;
  options: KeychainOptions;
}

/** The keychain entries that may hold the store's key, newest first. Never change a released service name. */
export const MIGRATIONS: readonly [Migration, ...Migration[]] = [
  { id: 'solves conflicting data bug', options: { service: 'com.velto.quelm.global-app-storage' } },
  { id: 'conflicting keychain data bug', options: {} },
];

/** The keychain entry for a new key, until the store is encrypted with it. */
export const NEXT_KEY: Migration = {
  id: 'next key',
  options: { service: 'com.velto.quelm.global-app-storage.next' },
};

export const MIGRATION_STATUS = {
  upToDate: 'upToDate',
  needsMigration: 'needsMigration',
  freshInstall: 'freshInstall',
} as const;

type KeySearch =
  | { status: 'upToDate'; credentials: KeychainEntry; migrateTo?: undefined }
  | { status: 'needsMigration'; credentials: KeychainEntry; migrateTo: Migration }
  | { status: 'freshInstall'; credentials?: undefined; migrateTo: Migration };

export function generateEncryptionKey(): string {
  return Array.from(randomBytes(KEY_LENGTH), (byte) => MASK.charAt(byte % MASK.length)).join('');
}

/**
 * Resolves with false if there is no keychain entry. Rejects if the keychain can't be read, so that the caller
 * doesn't replace an existing key.
 */
export function getCredentials(options: KeychainOptions): Promise<KeychainEntry | false> {
  return keychain.read(options);
}

export async function setCredentials(username: string, password: string, options: KeychainOptions): Promise<boolean> {
  try {
    return await keychain.write(username, password, options);
  } catch (error) {
    crashReporting.reportError(error);
    return false;
  }
}

/** Returns the newest keychain entry that holds a key. */
export async function needsMigration(): Promise<KeySearch> {
  const [current] = MIGRATIONS;
  for (const { options } of MIGRATIONS) {
    const credentials = await getCredentials(options);
    if (credentials) {
      return credentials.service === current.options.service
        ? { status: MIGRATION_STATUS.upToDate, credentials }
        : { status: MIGRATION_STATUS.needsMigration, credentials, migrateTo: current };
    }
  }
  return { status: MIGRATION_STATUS.freshInstall, migrateTo: current };
}

/** Creates an encryption key, saves it in the keychain and returns it. */
export async function installCredentialsForMigration({ id, options }: Migration): Promise<string> {
  const key = generateEncryptionKey();
  if (!(await setCredentials(KEYCHAIN_USERNAME, key, options))) {
    throw new Error(`Failed to store new credentials for migration id: ${id}`);
  }
  return key;
}

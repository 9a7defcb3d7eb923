/*
 * Keeps one username and password per service in the phone memory, so entries outlast a simulated
 * restart. `keychainFault` makes either reading or writing throw, while the other still works.
 */
import { getPhoneMemory } from '../phoneMemory';

const DEFAULT_SERVICE = 'org.mapleriver.quelm';

export const ACCESSIBLE = { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 'AccessibleAfterFirstUnlockThisDeviceOnly' };

interface Options {
  service?: string;
  accessible?: string;
}

export async function getGenericPassword({ service = DEFAULT_SERVICE }: Options) {
  const { keychain, keychainFault } = getPhoneMemory();
  if (keychainFault === 'read') {
    throw new Error('The keychain is locked.');
  }
  const entry = keychain.get(service);
  // A missing entry gives false, so callers must check the result before they use the password.
  return entry ? { service, storage: 'keychain', ...entry } : false;
}

export async function setGenericPassword(username: string, password: string, options: Options) {
  const { service = DEFAULT_SERVICE, accessible } = options;
  const { keychain, keychainFault } = getPhoneMemory();
  if (keychainFault === 'write') {
    throw new Error('The keychain is full.');
  }
  // Replaces the whole entry, so `accessible` becomes undefined if it is left out.
  keychain.set(service, { username, password, accessible });
  return { service, storage: 'keychain' };
}

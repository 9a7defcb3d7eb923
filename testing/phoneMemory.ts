import type { KeyObject } from 'node:crypto';

interface StoredFile {
  key: string | undefined;
  entries: Map<string, string>;
}

interface PushMessages {
  permission: 'granted' | 'denied' | 'undetermined';
  /** The member's response to the permission prompt. */
  answer: 'granted' | 'denied';
  token: string;
  tokenListeners: Set<(token: string) => void>;
}

/** Biometric sensor, with the key pair that it protects. */
interface Sensor {
  /** Result of `isSensorAvailable()`. */
  state: { available: boolean; biometryType?: 'FaceID' | 'TouchID' | 'Biometrics'; error?: string };
  /** Result of every biometric prompt. */
  outcome: 'recognised' | 'cancelled' | 'locked out' | 'unanswered';
  privateKey?: KeyObject;
  /** True if a face or fingerprint was added after the key pair had been created. */
  isKeyInvalidated?: boolean;
}

interface PhoneMemory {
  /** Arguments of all calls to the analytics service. */
  analytics: unknown[][];
  /** iOS deletes the text at `expiresAt`. */
  clipboard: { text: string; expiresAt?: Date };
  keychain: Map<string, { username: string; password: string; accessible?: string }>;
  /** Makes the keychain throw an error on reading or writing. */
  keychainFault?: 'read' | 'write';
  files: Map<string, StoredFile>;
  /** Simulates a full device, on which encrypted files can't be written. */
  isFull?: boolean;
  /** URIs of folders with files of the app or its packages. */
  folders: Set<string>;
  /** Called by tests to simulate that the phone goes offline or online. */
  networkListeners: Set<(state: { isConnected: boolean }) => void>;
  pushMessages: PushMessages;
  /** Number of requests for a rating. Undefined if the device doesn't support them. */
  reviewCount?: number;
  sensor: Sensor;
  /** URLs of web pages that have stored data, such as cookies. */
  visits: Set<string>;
}

const shared = globalThis as { phoneMemory?: PhoneMemory };

/** Returns the data that persists when the app restarts. Tests simulate a restart with `jest.resetModules()`. */
export function getPhoneMemory(): PhoneMemory {
  shared.phoneMemory ??= {
    analytics: [],
    clipboard: { text: '' },
    keychain: new Map(),
    files: new Map(),
    folders: new Set(),
    networkListeners: new Set(),
    pushMessages: { permission: 'undetermined', answer: 'granted', token: 'token-1', tokenListeners: new Set() },
    sensor: { state: { available: false }, outcome: 'recognised' },
    visits: new Set(),
  };
  return shared.phoneMemory;
}

/** Returns all unencrypted data on the phone. `isUnlocked` includes the encrypted files. */
export function getStoredTexts({ isUnlocked = false } = {}): string {
  const { clipboard, files, folders, visits } = getPhoneMemory();
  const readable = [...files.values()].filter(({ key }) => isUnlocked || key === undefined);
  return JSON.stringify([clipboard.text, ...folders, ...visits, ...readable.flatMap(({ entries }) => [...entries])]);
}

export function resetPhoneMemory(): void {
  shared.phoneMemory = undefined;
}

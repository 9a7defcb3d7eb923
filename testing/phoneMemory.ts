import type { KeyObject } from 'node:crypto';

interface StoredFile {
  key: string | undefined;
  entries: Map<string, string>;
}

interface PushMessages {
  permission: 'granted' | 'denied' | 'undetermined';
  /** What the member says when they are asked. */
  answer: 'granted' | 'denied';
  token: string;
  tokenListeners: Set<(token: string) => void>;
}

/** The sensor for faces and fingers, with the key pair that it guards. */
interface Sensor {
  /** What the phone says of it. */
  state: { available: boolean; biometryType?: 'FaceID' | 'TouchID' | 'Biometrics'; error?: string };
  /** What becomes of every attempt. */
  outcome: 'recognised' | 'cancelled' | 'locked out' | 'unanswered';
  privateKey?: KeyObject;
  /** A face or a finger was added to the phone since the pair was made. */
  isKeyInvalidated?: boolean;
}

interface PhoneMemory {
  /** What the analytics service was told. */
  analytics: unknown[][];
  /** With the time at which an iPhone forgets it. */
  clipboard: { text: string; expiresAt?: Date };
  keychain: Map<string, { username: string; password: string; accessible?: string }>;
  /** Set to make the keychain refuse to read or to write. */
  keychainFault?: 'read' | 'write';
  files: Map<string, StoredFile>;
  /** Set to make encrypted files take nothing more. */
  isFull?: boolean;
  /** The addresses of folders with files that the application or its packages have written. */
  folders: Set<string>;
  /** Told by a test when the phone goes offline or comes back. */
  networkListeners: Set<(state: { isConnected: boolean }) => void>;
  pushMessages: PushMessages;
  /** How often the phone has asked for a rating, and nothing where it can't. */
  reviewCount?: number;
  sensor: Sensor;
  /** The addresses of web pages that have left cookies and the like. */
  visits: Set<string>;
}

const shared = globalThis as { phoneMemory?: PhoneMemory };

/** What the phone keeps while the application restarts, which a test does with `jest.resetModules()`. */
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

/** All that lies on the phone in the open, and with `isUnlocked` also what only the application can read. */
export function getStoredTexts({ isUnlocked = false } = {}): string {
  const { clipboard, files, folders, visits } = getPhoneMemory();
  const readable = [...files.values()].filter(({ key }) => isUnlocked || key === undefined);
  return JSON.stringify([clipboard.text, ...folders, ...visits, ...readable.flatMap(({ entries }) => [...entries])]);
}

export function resetPhoneMemory(): void {
  shared.phoneMemory = undefined;
}

interface StoredFile {
  key: string | undefined;
  entries: Map<string, string>;
}

interface PhoneMemory {
  keychain: Map<string, { username: string; password: string }>;
  /** Set to make the keychain refuse to read or to write. */
  keychainFault?: 'read' | 'write';
  files: Map<string, StoredFile>;
  /** Told by a test when the phone goes offline or comes back. */
  networkListeners: Set<(state: { isConnected: boolean }) => void>;
}

const shared = globalThis as { phoneMemory?: PhoneMemory };

/** What the phone keeps while the application restarts, which a test does with `jest.resetModules()`. */
export function getPhoneMemory(): PhoneMemory {
  shared.phoneMemory ??= { keychain: new Map(), files: new Map(), networkListeners: new Set() };
  return shared.phoneMemory;
}

export function forgetPhoneMemory(): void {
  shared.phoneMemory = undefined;
}

export interface KeychainEntry {
  service: string;
  username: string;
  password: string;
}

export interface KeychainOptions {
  /** The entry's name; the application's default entry when absent. */
  service?: string;
}

export interface Keychain {
  /** Resolves with false when there is no entry, and rejects when the keychain can't be read. */
  read(options: KeychainOptions): Promise<KeychainEntry | false>;
  /** Resolves with whether the entry was stored, and may reject. */
  write(username: string, password: string, options: KeychainOptions): Promise<boolean>;
}

export interface KeychainEntry {
  service: string;
  username: string;
  password: string;
}

export interface KeychainOptions {
  /** Name of the entry. Undefined for the default entry. */
  service?: string;
}

export interface Keychain {
  /** Resolves with false if the entry doesn't exist. Rejects if the keychain can't be read. */
  read(options: KeychainOptions): Promise<KeychainEntry | false>;
  /** Resolves with true if the entry was stored. Otherwise resolves with false or rejects. */
  write(username: string, password: string, options: KeychainOptions): Promise<boolean>;
}

/** A synchronous key-value store for strings, encrypted on the device. */
export interface EncryptedStore {
  get(name: string): string | undefined;
  set(name: string, text: string): void;
  remove(name: string): void;
  /** Re-encrypts the store with a new key. Throws without changing the store if the phone has too little space. */
  changeKey(newKey: string): void;
}

export interface EncryptedStores {
  /** Opens an existing or new store. Returns undefined if the store is encrypted with another key. */
  open(id: string, key: string): EncryptedStore | undefined;
  /** Creates an empty store, and deletes the existing one with the same ID. */
  create(id: string, key: string): EncryptedStore;
}

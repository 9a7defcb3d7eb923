/** Texts under text keys, encrypted on the device. Every operation has ended when it returns. */
export interface EncryptedStore {
  get(name: string): string | undefined;
  set(name: string, text: string): void;
  remove(name: string): void;
  /** From here on the store opens under the new key only. Throws, and leaves it as it is, where that has no room. */
  changeKey(newKey: string): void;
}

export interface EncryptedStores {
  /** Gives nothing, and leaves the store as it is, when it was written under another key. */
  open(id: string, key: string): EncryptedStore | undefined;
  /** Makes an empty store. What an earlier one of this id held is gone. */
  create(id: string, key: string): EncryptedStore;
}

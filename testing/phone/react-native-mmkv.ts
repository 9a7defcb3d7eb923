import { getPhoneMemory } from '../phoneMemory';

/** Like the real library, opens a file as empty if the key is wrong, and overwrites the file at the next change. */
export function createMMKV({ id, encryptionKey }: { id: string; encryptionKey?: string }) {
  const { files } = getPhoneMemory();
  const stored = files.get(id);
  let file =
    stored?.key === encryptionKey && stored ? stored : { key: encryptionKey, entries: new Map<string, string>() };
  const change = (entries: Map<string, string>, key = file.key) => {
    file = { key, entries };
    files.set(id, file);
  };
  return {
    get length() {
      return file.entries.size;
    },
    getAll: () => file.entries,
    getString: (name: string) => file.entries.get(name),
    set(name: string, text: string) {
      if (file.key && getPhoneMemory().isFull) {
        throw new Error('The phone is full.');
      }
      change(new Map(file.entries).set(name, text));
    },
    remove: (name: string) => change(new Map([...file.entries].filter(([known]) => known !== name))),
    clearAll: () => change(new Map()),
    encrypt: (key: string) => change(file.entries, key),
    importAllFrom(other: { getAll(): Map<string, string> }) {
      // On a full device, the real library imports only a part of the entries, without an error.
      const taken = [...other.getAll()].slice(0, getPhoneMemory().isFull ? 1 : undefined);
      change(new Map([...file.entries, ...taken]));
    },
  };
}

export function deleteMMKV(id: string): boolean {
  return getPhoneMemory().files.delete(id);
}

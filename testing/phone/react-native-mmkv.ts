import { getPhoneMemory } from './memory';

/** Like the real one, it opens a file under a wrong key, shows it as empty and overwrites it at the next change. */
export function createMMKV({ id, encryptionKey }: { id: string; encryptionKey?: string }) {
  const { files } = getPhoneMemory();
  const stored = files.get(id);
  let file =
    stored?.key === encryptionKey && stored ? stored : { key: encryptionKey, entries: new Map<string, string>() };
  const write = () => files.set(id, file);
  return {
    getString: (name: string) => file.entries.get(name),
    set: (name: string, text: string) => {
      file.entries.set(name, text);
      write();
    },
    remove: (name: string) => {
      file.entries.delete(name);
      write();
    },
    encrypt: (key: string) => {
      file = { ...file, key };
      write();
    },
  };
}

export function deleteMMKV(id: string): boolean {
  return getPhoneMemory().files.delete(id);
}

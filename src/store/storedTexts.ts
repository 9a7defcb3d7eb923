import type { EncryptedStore } from '@/platform/encryptedStore.types';

/**
 * Says which copy of each text counts. Earlier versions kept the texts themselves in it, and those move out with the first
 * save.
 */
const INDEX = 'persist:root';

const COPIES = [0, 1] as const;
type Copy = (typeof COPIES)[number];

export type TextStorage = Pick<EncryptedStore, 'get' | 'set' | 'remove'>;

function getStorageKey(name: string, copy: Copy): string {
  return `persist:${name}:${copy}`;
}

function isStoredCopy(value: unknown): value is Copy {
  return value === 0 || value === 1;
}

/**
 * Named texts, each in an entry of its own, of which a save writes only those that changed. They change together: a
 * process that ends in the middle of a save leaves them all as they were.
 */
export function createTextStore(storage: TextStorage) {
  let texts: Record<string, string> = {};
  let copies: Record<string, Copy> = {};

  function removeOtherCopies(names: string[]): void {
    for (const name of names) {
      for (const copy of COPIES.filter((other) => other !== copies[name])) {
        storage.remove(getStorageKey(name, copy));
      }
    }
  }

  return {
    /** Reads the named texts, and clears away others and what a process left that ended in the middle of a save. */
    load(names: string[]): Record<string, string> {
      const index: Record<string, unknown> = JSON.parse(storage.get(INDEX) ?? '{}');
      const held = names.map((name) => [name, index[name]] as const);
      texts = Object.fromEntries(
        held.flatMap(([name, place]) => {
          const text = isStoredCopy(place) ? storage.get(getStorageKey(name, place)) : place;
          return typeof text === 'string' ? [[name, text]] : [];
        }),
      );
      copies = Object.fromEntries(held.flatMap(([name, place]) => (isStoredCopy(place) ? [[name, place]] : [])));
      removeOtherCopies([...names, ...Object.keys(index)]);
      return texts;
    },

    /** Removes the named texts, for which a device needs no room. The next save writes them anew. */
    remove(names: readonly string[]): void {
      for (const name of names) {
        delete texts[name];
        for (const copy of COPIES) {
          storage.remove(getStorageKey(name, copy));
        }
      }
    },

    /** Removes what an earlier version kept, if nothing has moved out of it yet. */
    removeUnmoved(): void {
      if (Object.keys(copies).length === 0) {
        storage.remove(INDEX);
      }
    },

    save(update: Record<string, string>): void {
      const nextTexts = { ...texts, ...update };
      const changed = Object.entries(nextTexts).filter(([name, text]) => !(name in copies) || text !== texts[name]);
      if (changed.length === 0) {
        return;
      }
      const nextCopies = { ...copies };
      for (const [name, text] of changed) {
        const copy = copies[name] === 0 ? 1 : 0;
        storage.set(getStorageKey(name, copy), text);
        nextCopies[name] = copy;
      }
      // With this one write all the new copies take over. What was removed may still lie there, and counts no more.
      const index = Object.keys(nextTexts).map((name) => [name, nextCopies[name]]);
      storage.set(INDEX, JSON.stringify(Object.fromEntries(index)));
      texts = nextTexts;
      copies = nextCopies;
      removeOtherCopies(changed.map(([name]) => name));
    },
  };
}

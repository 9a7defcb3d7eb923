import type { EncryptedStore } from '@/platform/encryptedStore.types';

/**
 * Entry with the number of the current copy of each text. Earlier versions of the application stored the texts
 * themselves in this entry.
 */
const INDEX = 'persist:root';

const COPIES = [0, 1] as const;
type Copy = (typeof COPIES)[number];

export type TextStorage = Pick<EncryptedStore, 'get' | 'set' | 'remove'>;

function getStorageKey(name: string, copy: Copy): string {
  return `persist:${name}:${copy}`;
}

function isCopyIndex(value: unknown): value is Copy {
  return value === 0 || value === 1;
}

/**
 * Stores each text in a separate entry. A save writes only the changed texts and is atomic: if the process ends during
 * a save, all texts keep their previous values.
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
    /** Returns the named texts. Deletes all other texts and the remains of an interrupted save. */
    load(names: string[]): Record<string, string> {
      const index: Record<string, unknown> = JSON.parse(storage.get(INDEX) ?? '{}');
      const held = names.map((name) => [name, index[name]] as const);
      texts = Object.fromEntries(
        held.flatMap(([name, place]) => {
          const text = isCopyIndex(place) ? storage.get(getStorageKey(name, place)) : place;
          return typeof text === 'string' ? [[name, text]] : [];
        }),
      );
      copies = Object.fromEntries(held.flatMap(([name, place]) => (isCopyIndex(place) ? [[name, place]] : [])));
      removeOtherCopies([...names, ...Object.keys(index)]);
      return texts;
    },

    /** Deletes the named texts, even if the storage is full. */
    remove(names: readonly string[]): void {
      for (const name of names) {
        delete texts[name];
        for (const copy of COPIES) {
          storage.remove(getStorageKey(name, copy));
        }
      }
    },

    /** Deletes the texts that an earlier version stored in `INDEX`, unless a save has already moved them. */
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
      // This single write switches all changed texts to their new copies. Removed texts are no longer in the index.
      const index = Object.keys(nextTexts).map((name) => [name, nextCopies[name]]);
      storage.set(INDEX, JSON.stringify(Object.fromEntries(index)));
      texts = nextTexts;
      copies = nextCopies;
      removeOtherCopies(changed.map(([name]) => name));
    },
  };
}

import type { Store } from '@reduxjs/toolkit';
import { reducersPersistedAfterLogout } from '@/api/constants';
import { subscribeToApplicationState } from '@/platform/applicationState';
import { crashReporting } from '@/platform/crashReporting';
import { fromStoredText, type SliceName, toStoredText, WRITTEN_SLICES } from './persistence';
import type { RootState } from './reducers';
import { createTextStore, type TextStorage } from './storedTexts';

/** Changes within this time are written together, because every write has to be encrypted. */
const WRITE_DELAY_MS = 1000;

const KEPT_SLICES: readonly string[] = reducersPersistedAfterLogout;

/** Slices with data that can't be fetched again. They are kept if the storage is full. */
const OWN_SLICES: readonly SliceName[] = [
  'appRating',
  'biometrics',
  'introduction',
  'localSettings',
  'paymentJournal',
  'session',
  'userProfiles',
];

/** Reports an error instead of throwing it, because the application works without persisted state. */
function reportErrors<Result>(action: () => Result): Result | undefined {
  try {
    return action();
  } catch (error) {
    crashReporting.reportError(error);
    return undefined;
  }
}

/** Persists the store, with a separate entry for each slice. */
export function openPersistor(storage: TextStorage) {
  const storedTexts = createTextStore(storage);
  /** The slices as last written to the device. A slice that is missing here is written with the next change. */
  let written: Partial<RootState> = {};
  let getState = () => written;
  let waiting: ReturnType<typeof setTimeout> | undefined;

  /** Writes those of the given slices that have changed. Returns false if the device rejects the write. */
  function write(slices: readonly SliceName[]): boolean {
    const isWritten = reportErrors(() => {
      const state = getState();
      const changed = slices.filter((slice) => state[slice] !== written[slice]);
      storedTexts.save(Object.fromEntries(changed.map((slice) => [slice, toStoredText(slice, state[slice])])));
      written = { ...written, ...Object.fromEntries(slices.map((slice) => [slice, state[slice]])) };
      return true;
    });
    return isWritten ?? false;
  }

  function remove(slices: readonly SliceName[]): void {
    reportErrors(() => storedTexts.remove(slices));
    written = Object.fromEntries(Object.entries(written).filter(([slice]) => !slices.some((name) => name === slice)));
  }

  /**
   * Writes all changed slices. If the storage is full, deletes the slices that can be fetched again, and only writes
   * `OWN_SLICES`. Returns false if this second write fails.
   */
  function flush(): boolean {
    clearTimeout(waiting);
    waiting = undefined;
    if (write(WRITTEN_SLICES)) {
      return true;
    }
    // The stored versions of these slices are outdated, and may belong to the previous member.
    remove(WRITTEN_SLICES.filter((slice) => !OWN_SLICES.includes(slice) && !KEPT_SLICES.includes(slice)));
    return write(OWN_SLICES);
  }

  return {
    flush,

    /**
     * Persists the removal of all members. If the storage is full, deletes everything except the payment journal, which
     * prevents duplicate payments.
     */
    forget(): void {
      if (flush()) {
        return;
      }
      remove(WRITTEN_SLICES.filter((slice) => slice !== 'paymentJournal'));
      reportErrors(storedTexts.removeUnmoved);
      flush();
    },

    load(): Partial<RootState> {
      const texts = reportErrors(() => storedTexts.load(WRITTEN_SLICES)) ?? {};
      const slices = WRITTEN_SLICES.map(
        (slice) => [slice, reportErrors(() => fromStoredText(slice, texts[slice]))] as const,
      );
      const readable: Partial<RootState> = Object.fromEntries(slices.filter(([, state]) => state !== undefined));
      // Without a user in the session, the owner of the other data is unknown, so only the slices that survive a
      // sign-out are kept.
      written = readable.session?.user
        ? readable
        : Object.fromEntries(Object.entries(readable).filter(([slice]) => KEPT_SLICES.includes(slice)));
      return written;
    },

    follow(store: Store<RootState>): void {
      getState = store.getState;
      store.subscribe(() => {
        waiting ??= setTimeout(flush, WRITE_DELAY_MS);
      });
      // The operating system can terminate a background application without notice.
      subscribeToApplicationState((state) => state !== 'active' && flush());
    },
  };
}

export type Persistor = ReturnType<typeof openPersistor>;

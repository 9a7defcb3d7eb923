import type { Store } from '@reduxjs/toolkit';
import { reducersPersistedAfterLogout } from '@/api/constants';
import { subscribeToApplicationState } from '@/platform/applicationState';
import { crashReporting } from '@/platform/crashReporting';
import { fromStoredText, type SliceName, toStoredText, WRITTEN_SLICES } from './persistence';
import type { RootState } from './reducers';
import { createTextStore, type TextStorage } from './storedTexts';

/** Changes gather for this long and are written together, because each write is encrypted. */
const WRITE_DELAY_MS = 1000;

const KEPT_SLICES: readonly string[] = reducersPersistedAfterLogout;

/** What only the device knows. All of it is short. */
const OWN_SLICES: readonly SliceName[] = [
  'appRating',
  'biometrics',
  'introduction',
  'localSettings',
  'paymentJournal',
  'session',
  'userProfiles',
];

/** The application goes on without what it can't read or write, and we must hear of it. */
function reportErrors<Result>(action: () => Result): Result | undefined {
  try {
    return action();
  } catch (error) {
    crashReporting.reportError(error);
    return undefined;
  }
}

/** Keeps the store's slices on the device, each as a text of its own. */
export function openPersistor(storage: TextStorage) {
  const storedTexts = createTextStore(storage);
  /** The slices as the device holds them. One that is missing here is written with the next change. */
  let written: Partial<RootState> = {};
  let getState = () => written;
  let waiting: ReturnType<typeof setTimeout> | undefined;

  /** Writes what has changed of these since the last time, and tells whether it is on the device now. */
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
   * Writes what has changed since the last time. A device with little room left keeps only what the bank can't tell again;
   * whether it has taken that is the result.
   */
  function flush(): boolean {
    clearTimeout(waiting);
    waiting = undefined;
    if (write(WRITTEN_SLICES)) {
      return true;
    }
    // Together with what was read for the member before, who may be another one.
    remove(WRITTEN_SLICES.filter((slice) => !OWN_SLICES.includes(slice) && !KEPT_SLICES.includes(slice)));
    return write(OWN_SLICES);
  }

  return {
    flush,

    /**
     * Writes that the device has forgotten its members. One that takes no writes would remember them all, so there everything
     * is removed but the payments that nobody may book twice.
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
      // Without the member of the session nobody could tell whose the rest is, so it ends as with a sign-out.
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
      // The system may end an application that isn't in front without a word.
      subscribeToApplicationState((state) => state !== 'active' && flush());
    },
  };
}

export type Persistor = ReturnType<typeof openPersistor>;

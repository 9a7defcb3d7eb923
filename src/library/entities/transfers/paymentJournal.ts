import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { readBankTime } from '../../requests/bankTime';

/** "unsent" never reached the bank's books. After "unknown" the money may have moved. */
type JournalOutcome = 'done' | 'refused' | 'unsent' | 'unknown';

/** A payment as it left, and what is known of it. */
export interface JournalEntry {
  idempotencyKey: string;
  /** The digest of its member, amount and receiver, or of what there is only once. Payments that may be the same share it. */
  likeness?: string;
  /** The digests by which an older version knew it. */
  names?: string[];
  /** The digest of all that it says, besides the warnings that were accepted. */
  wording?: string;
  acceptedWarnings?: object[];
  /** Where it went, and its body. Missing where nobody could mean another payment, and once the device forgets its members. */
  request?: { url: string; payload: object };
  /** By the bank's clock, just before it left for the first time. */
  writtenAt?: number;
  /** The bank has said that it knows the key, so that only the first words can be the right ones. */
  isKnown?: boolean;
  outcome: JournalOutcome;
  /** What the member is to be told, without the bank's own words. */
  message: string;
  /** The digest of the member who is still to be told of it. */
  owner?: string;
}

/** Each under its key. They outlive the application and the session. */
type PaymentJournal = Record<string, JournalEntry>;

const DAY_MS = 24 * 60 * 60 * 1000;

/** By then the bank itself has forgotten the key. */
const KEPT_MS = 30 * DAY_MS;

/** Nothing was sent in the future. What seems so was written when nobody knew the time, and is long past. */
function isLongPast({ writtenAt = 0 }: JournalEntry, now = readBankTime()): boolean {
  return Math.abs(now - writtenAt) >= KEPT_MS;
}

/** Of one that was done its member hasn't heard yet. */
const mayBeBooked = ({ outcome }: JournalEntry) => outcome === 'unknown' || outcome === 'done';

const initialState: PaymentJournal = {};

const slice = createSlice({
  name: 'paymentJournal',
  initialState,
  reducers: {
    write: {
      prepare: (entry: JournalEntry) => ({ payload: { entry, now: readBankTime() } }),
      reducer(state, { payload: { entry, now } }: PayloadAction<{ entry: JournalEntry; now: number }>) {
        for (const [key, earlier] of Object.entries(state)) {
          // Whoever asks for the same once more has seen what the bank said to it.
          const isTriedAgain = earlier.wording === entry.wording && !mayBeBooked(earlier);
          if (isTriedAgain || isLongPast(earlier, now)) {
            delete state[key];
          }
        }
        state[entry.idempotencyKey] = entry;
      },
    },
    /** Nothing left under this key. What was known before holds again. */
    takeBack(state, { payload: { key, earlier } }: PayloadAction<{ key: string; earlier?: JournalEntry }>) {
      if (earlier) {
        state[key] = earlier;
      } else {
        delete state[key];
      }
    },
    /** The member knows. Only what may have been booked without anybody's knowledge is kept. */
    tell(state, { payload: key }: PayloadAction<string>) {
      if (state[key]?.outcome === 'unknown') {
        delete state[key].owner;
      } else {
        delete state[key];
      }
    },
    /** The member means none of these. Whoever says so on a later day has seen in their history what became of them. */
    letGo: {
      prepare: (keys: readonly string[]) => ({ payload: { keys, now: readBankTime() } }),
      reducer(state, { payload: { keys, now } }: PayloadAction<{ keys: readonly string[]; now: number }>) {
        for (const key of keys) {
          if (Math.abs(now - (state[key]?.writtenAt ?? now)) >= DAY_MS) {
            delete state[key];
          }
        }
      },
    },
    /** The device forgets its members, but not what they could pay twice because they don't know that it was booked. */
    forget(state) {
      for (const [key, entry] of Object.entries(state)) {
        if (mayBeBooked(entry)) {
          delete entry.request;
        } else {
          delete state[key];
        }
      }
    },
  },
});

export const { actions } = slice;
export const reducers = { paymentJournal: slice.reducer };

export interface StateWithPaymentJournal {
  paymentJournal: PaymentJournal;
}

/** What a payment may repeat that goes by one of these names, the latest first. */
export function selectDoubts({ paymentJournal }: StateWithPaymentJournal, names: readonly string[]): JournalEntry[] {
  const isMeant = ({ likeness = '', names: olderNames = [] }: JournalEntry) =>
    [likeness, ...olderNames].some((name) => names.includes(name));
  return Object.values(paymentJournal)
    .filter((entry) => mayBeBooked(entry) && !isLongPast(entry) && isMeant(entry))
    .reverse();
}

/** What a member doesn't know yet of their payments. */
export function selectUntold({ paymentJournal }: StateWithPaymentJournal, owner: string): JournalEntry[] {
  return Object.values(paymentJournal).filter((entry) => entry.owner === owner);
}

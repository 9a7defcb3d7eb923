import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { sha256Base64 } from '@/platform/digests';
import { getServerTime } from '../../requests/bankTime';

/** "unsent" never reached the bank's books. After "unknown" the money may have moved. */
type JournalOutcome = 'done' | 'refused' | 'unsent' | 'unknown';

/** A payment as it first left, and what is known of it. */
export interface JournalEntry {
  idempotencyKey: string;
  /** The digest of its member, amount and receiver, or of what there is only once. Payments that may be the same share it. */
  likeness: string;
  /** The digest of all that it says, besides the warnings that were accepted. */
  wording: string;
  acceptedWarnings?: unknown;
  /** The digest of where it went, and of what its member saw beside its words. Banks may keep their keys by address. */
  setting: string;
  /** Where it went, and its body. Missing where nobody could mean another payment, and once the device forgets its member. */
  request?: { url: string; payload: object };
  /** By the bank's clock, just before it left for the first time. */
  writtenAt: number;
  /** It may have been dealt with already, such as when the bank says that it knows the key with other words. */
  isKnown?: boolean;
  outcome: JournalOutcome;
  /** What the member is to be told, without the bank's own words. */
  message: string;
  /** The digest of its member, until the device forgets them. */
  owner?: string;
  isUntold?: boolean;
}

/** Each under its key. They outlive the application and the session. */
type PaymentJournal = Record<string, JournalEntry>;

const HOUR_MS = 60 * 60 * 1000;

/** By then nobody repeats it any more. */
const ENTRY_LIFETIME_MS = 30 * 24 * HOUR_MS;

/** Banks remember a key for a day, and what leaves just before its end may arrive after it. */
const IDEMPOTENCY_KEY_LIFETIME_MS = 23 * HOUR_MS;

/** Nothing was sent in the future. What seems so was written when nobody knew the time, and is long past. */
const isYounger = ({ writtenAt }: JournalEntry, ageMs: number, now = getServerTime()) =>
  Math.abs(now - writtenAt) < ageMs;

/** Whether the bank may have forgotten its key. */
export function isIdempotencyKeyExpired(entry: JournalEntry): boolean {
  return !isYounger(entry, IDEMPOTENCY_KEY_LIFETIME_MS);
}

/** Stands for somebody, or for what they asked for, and tells nothing of either. */
export function hashParts(parts: unknown[], replacer?: (name: string, value: unknown) => unknown): string {
  return sha256Base64(JSON.stringify(parts, replacer));
}

export const hashUserId = (userId?: string) => hashParts([userId]);

/** Of one that was done its member hasn't heard yet. */
const mayBeExecuted = ({ outcome }: JournalEntry) => outcome === 'unknown' || outcome === 'done';

type Answer = Pick<JournalEntry, 'idempotencyKey' | 'outcome' | 'message' | 'isKnown'>;

const initialState: PaymentJournal = {};

const slice = createSlice({
  name: 'paymentJournal',
  initialState,
  reducers: {
    write: {
      prepare: (entry: JournalEntry) => ({ payload: { entry, now: getServerTime() } }),
      reducer(state, { payload: { entry, now } }: PayloadAction<{ entry: JournalEntry; now: number }>) {
        for (const [key, earlier] of Object.entries(state)) {
          // Whoever asks for the same once more has seen what the bank said to it.
          const isTriedAgain = earlier.wording === entry.wording && !mayBeExecuted(earlier);
          if (isTriedAgain || !isYounger(earlier, ENTRY_LIFETIME_MS, now)) {
            delete state[key];
          }
        }
        state[entry.idempotencyKey] = entry;
      },
    },
    /** A late answer to what was sent again since, and whose end the member knows, finds nothing here. */
    answer(state, { payload }: PayloadAction<Answer>) {
      const entry = state[payload.idempotencyKey];
      if (entry) {
        Object.assign(entry, payload, entry.owner && { isUntold: true });
      }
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
        delete state[key].isUntold;
      } else {
        delete state[key];
      }
    },
    /** These can't be told from one that the member has just dealt with, so nobody can promise any more to book them once. */
    distrust(state, { payload: entries }: PayloadAction<readonly JournalEntry[]>) {
      for (const { idempotencyKey } of entries) {
        Object.assign(state[idempotencyKey] ?? {}, { isKnown: true });
      }
    },
    /** The member has made sure what became of these. */
    letGo(state, { payload: entries }: PayloadAction<readonly JournalEntry[]>) {
      for (const { idempotencyKey } of entries) {
        delete state[idempotencyKey];
      }
    },
    /**
     * The device forgets one of its members, or all of them, but not what they could pay twice because they don't know that it
     * was booked.
     */
    forget: {
      prepare: (userId?: string) => ({ payload: userId && hashUserId(userId) }),
      reducer(state, { payload: owner }: PayloadAction<string | undefined>) {
        for (const [key, entry] of Object.entries(state)) {
          if (owner && entry.owner !== owner) {
            continue;
          }
          if (mayBeExecuted(entry)) {
            const { acceptedWarnings, request, owner: _owner, isUntold, ...anonymous } = entry;
            state[key] = anonymous;
          } else {
            delete state[key];
          }
        }
      },
    },
  },
});

export const { actions } = slice;
export const reducers = { paymentJournal: slice.reducer };

export interface StateWithPaymentJournal {
  paymentJournal: PaymentJournal;
}

/** What a payment may repeat, the latest first. */
export function selectPossibleDuplicates(
  { paymentJournal }: StateWithPaymentJournal,
  likeness: string,
): JournalEntry[] {
  return Object.values(paymentJournal)
    .filter((entry) => entry.likeness === likeness && mayBeExecuted(entry) && isYounger(entry, ENTRY_LIFETIME_MS))
    .reverse();
}

/** What a member doesn't know yet of their payments. */
export function selectUnreportedPayments({ paymentJournal }: StateWithPaymentJournal, owner: string): JournalEntry[] {
  return Object.values(paymentJournal).filter((entry) => entry.isUntold && entry.owner === owner);
}

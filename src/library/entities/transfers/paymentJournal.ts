import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { sha256Base64 } from '@/platform/digests';
import { getServerTime } from '../../requests/bankTime';

/** "unsent": the payment never reached the bank's ledger. "unknown": the money may have been transferred. */
type JournalOutcome = 'done' | 'refused' | 'unsent' | 'unknown';

/** A payment in the journal, where each payment is recorded before it is sent, so that a retry can't book it twice. */
export interface JournalEntry {
  idempotencyKey: string;
  /**
   * Hash of member, amount and recipient, or of a unique feature such as the photos of a check. Payments with the same
   * `likeness` are possible duplicates.
   */
  likeness: string;
  /** Hash of the member and the complete request, except for accepted warnings. */
  wording: string;
  acceptedWarnings?: unknown;
  /**
   * Hash of the URL and of displayed details that aren't in the payload. A retry requires the same hash, because a bank
   * may store idempotency keys per URL.
   */
  setting: string;
  /** Undefined for unique payments, such as a check deposit, and after the member has been removed from the device. */
  request?: { url: string; payload: object };
  /** Time of the first attempt in milliseconds, by the bank's clock. */
  writtenAt: number;
  /**
   * True if the bank may have processed the payment, for example because it received the idempotency key with another
   * payload.
   */
  isKnown?: boolean;
  outcome: JournalOutcome;
  /** Text for the member, without the bank's own error message. */
  message: string;
  /** Hash of the member's id. Undefined after the member has been removed from the device. */
  owner?: string;
  isUntold?: boolean;
}

/** Payments by idempotency key. They are persisted and survive the end of a session. */
type PaymentJournal = Record<string, JournalEntry>;

const HOUR_MS = 60 * 60 * 1000;

/** After this time, a similar payment no longer counts as a possible duplicate. */
const ENTRY_LIFETIME_MS = 30 * 24 * HOUR_MS;

/** Banks store idempotency keys for 24 hours. The margin allows for slow requests. */
const IDEMPOTENCY_KEY_LIFETIME_MS = 23 * HOUR_MS;

/** A `writtenAt` far in the future was recorded with a wrong clock, so the payment counts as old. */
const isYounger = ({ writtenAt }: JournalEntry, ageMs: number, now = getServerTime()) =>
  Math.abs(now - writtenAt) < ageMs;

export function isIdempotencyKeyExpired(entry: JournalEntry): boolean {
  return !isYounger(entry, IDEMPOTENCY_KEY_LIFETIME_MS);
}

/** Returns a hash that identifies a member or payment without revealing personal data. */
export function hashParts(parts: unknown[], replacer?: (name: string, value: unknown) => unknown): string {
  return sha256Base64(JSON.stringify(parts, replacer));
}

export const hashUserId = (userId?: string) => hashParts([userId]);

/**
 * True if the payment may have been booked without the member knowing. A "done" entry is deleted once the member has
 * seen the result.
 */
const mayHaveBeenExecuted = ({ outcome }: JournalEntry) => outcome === 'unknown' || outcome === 'done';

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
          // A retry replaces earlier attempts that were rejected or never sent.
          const isTriedAgain = earlier.wording === entry.wording && !mayHaveBeenExecuted(earlier);
          if (isTriedAgain || !isYounger(earlier, ENTRY_LIFETIME_MS, now)) {
            delete state[key];
          }
        }
        state[entry.idempotencyKey] = entry;
      },
    },
    /** Records the outcome of a payment. After a late response, the entry may be gone because a retry was faster. */
    answer(state, { payload }: PayloadAction<Answer>) {
      const entry = state[payload.idempotencyKey];
      if (entry) {
        Object.assign(entry, payload, entry.owner && { isUntold: true });
      }
    },
    /** Undoes `write`: restores the entry of an earlier attempt, or removes the entry if there is none. */
    takeBack(state, { payload: { key, earlier } }: PayloadAction<{ key: string; earlier?: JournalEntry }>) {
      if (earlier) {
        state[key] = earlier;
      } else {
        delete state[key];
      }
    },
    /** Removes a payment after the member has seen its outcome, unless the outcome is unknown. */
    tell(state, { payload: key }: PayloadAction<string>) {
      if (state[key]?.outcome === 'unknown') {
        delete state[key].isUntold;
      } else {
        delete state[key];
      }
    },
    /**
     * Marks payments as unsafe to retry, because one of them may be the scheduled payment that the member has just
     * edited or deleted.
     */
    distrust(state, { payload: entries }: PayloadAction<readonly JournalEntry[]>) {
      for (const { idempotencyKey } of entries) {
        Object.assign(state[idempotencyKey] ?? {}, { isKnown: true });
      }
    },
    /** Removes payments whose outcome the member has checked. */
    letGo(state, { payload: entries }: PayloadAction<readonly JournalEntry[]>) {
      for (const { idempotencyKey } of entries) {
        delete state[idempotencyKey];
      }
    },
    /**
     * Removes the payments of one member, or of all members, from the device. Those that may have been booked are kept
     * without personal data, to prevent duplicates.
     */
    forget: {
      prepare: (userId?: string) => ({ payload: userId && hashUserId(userId) }),
      reducer(state, { payload: owner }: PayloadAction<string | undefined>) {
        for (const [key, entry] of Object.entries(state)) {
          if (owner && entry.owner !== owner) {
            continue;
          }
          if (mayHaveBeenExecuted(entry)) {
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

/**
 * Returns the payments with this `likeness` (the same member, amount and recipient) that may already have been booked,
 * latest first.
 */
export function selectPossibleDuplicates(
  { paymentJournal }: StateWithPaymentJournal,
  likeness: string,
): JournalEntry[] {
  return Object.values(paymentJournal)
    .filter((entry) => entry.likeness === likeness && mayHaveBeenExecuted(entry) && isYounger(entry, ENTRY_LIFETIME_MS))
    .reverse();
}

/** Returns the payments whose outcome the member hasn't seen yet. */
export function selectPaymentsWithUnseenOutcome(
  { paymentJournal }: StateWithPaymentJournal,
  owner: string,
): JournalEntry[] {
  return Object.values(paymentJournal).filter((entry) => entry.isUntold && entry.owner === owner);
}

import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { readBankTime } from '../../requests/bankTime';

/** "unsent" never reached the bank's books. After "unknown" the money may have moved. */
type JournalOutcome = 'done' | 'refused' | 'unsent' | 'unknown';

/** A payment as it left, and what is known of it. Once its member was told, nothing in it tells whose it was. */
export interface JournalEntry {
  /** The digest of the member who is still to be told of it. Whoever knows the member could recognise it. */
  owner?: string;
  /** The digests of what was reviewed. */
  names: string[];
  idempotencyKey: string;
  /** Only where the same payment may go to another address. One that is always the same may tell whose it was. */
  url?: string;
  /** The fields of its body that follow from what was reviewed. Each address has names of its own for them. */
  fieldNames: string[];
  /** Those fields of its body that don't follow from what was reviewed. */
  ownFields: Record<string, unknown>;
  /** The bank has said that it knows the key, so that only the first words can be the right ones. */
  isKnown?: boolean;
  /** Nobody can mean another payment by the same names, such as those of a photographed check. */
  isUnique?: boolean;
  /** The digest of what the member may correct about such a payment. */
  wording?: string;
  outcome: JournalOutcome;
  /** What the member is to be told, without the bank's own words. */
  message: string;
  /** By the bank's clock. Missing until they were told. */
  toldAt?: number;
  /** By the bank's clock, when something was last known of it. */
  writtenAt?: number;
}

/** Each under its key. They outlive the application and the session. */
type PaymentJournal = Record<string, JournalEntry>;

/** Whoever was told that nobody knows, and asks for the same thing later than this, means another payment. */
const SAME_PAYMENT_MS = 60 * 60 * 1000;

/**
 * By then the bank's history holds whatever has arrived. Whoever is told only now has looked there, and asks for the payment
 * of another week.
 */
const SETTLED_MS = 24 * 60 * 60 * 1000;

/** By then the bank itself has forgotten the key. */
const KEPT_MS = 30 * 24 * 60 * 60 * 1000;

/** Nothing was told in the future. What seems so was written when nobody knew the time, and is long past. */
function isLongPast(toldAt: number, ms: number, now: number): boolean {
  return Math.abs(now - toldAt) >= ms;
}

const initialState: PaymentJournal = {};

const slice = createSlice({
  name: 'paymentJournal',
  initialState,
  reducers: {
    write: {
      prepare: (entry: JournalEntry) => ({ payload: { entry, writtenAt: readBankTime() } }),
      reducer(state, { payload: { entry, writtenAt } }: PayloadAction<{ entry: JournalEntry; writtenAt: number }>) {
        for (const [key, { names, toldAt = writtenAt }] of Object.entries(state)) {
          // Of the same payment only the latest counts: the bank has refused the others, or they are long past.
          if (isLongPast(toldAt, KEPT_MS, writtenAt) || names.some((name) => entry.names.includes(name))) {
            delete state[key];
          }
        }
        state[entry.idempotencyKey] = { ...entry, writtenAt };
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
    /** The member knows. Where the bank has judged the payment, the same is from now on another one. */
    tell: {
      prepare: (key: string) => ({ payload: { key, toldAt: readBankTime() } }),
      reducer(state, { payload: { key, toldAt } }: PayloadAction<{ key: string; toldAt: number }>) {
        const entry = state[key];
        if (entry?.outcome === 'done' || entry?.outcome === 'refused') {
          delete state[key];
        } else if (entry) {
          entry.toldAt = toldAt;
          delete entry.owner;
        }
      },
    },
    /** The device forgets its members, but not what they could pay twice because they don't know that it was booked. */
    forget: {
      prepare: () => ({ payload: readBankTime() }),
      reducer(state, { payload: now }: PayloadAction<number>) {
        for (const [key, entry] of Object.entries(state)) {
          if (entry.outcome === 'unsent' || isOver(entry, now)) {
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

function isOver(entry: JournalEntry, now = readBankTime()): boolean {
  const { outcome, isUnique, toldAt, writtenAt = toldAt } = entry;
  if (outcome === 'refused') {
    return true;
  }
  const isTold = !isUnique && toldAt !== undefined && writtenAt !== undefined;
  return isTold && (isLongPast(toldAt, SAME_PAYMENT_MS, now) || isLongPast(writtenAt, SETTLED_MS, now));
}

/** The payment that is meant when the same is asked for again. One that the bank has refused is over. */
export function selectSamePayment(
  { paymentJournal }: StateWithPaymentJournal,
  names: readonly string[],
): JournalEntry | undefined {
  return Object.values(paymentJournal).find(
    (entry) => !isOver(entry) && entry.names.some((name) => names.includes(name)),
  );
}

/** What a member doesn't know yet of their payments. */
export function selectUntold({ paymentJournal }: StateWithPaymentJournal, owner: string): JournalEntry[] {
  return Object.values(paymentJournal).filter((entry) => entry.owner === owner && !entry.toldAt);
}

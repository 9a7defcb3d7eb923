/*
 * Stores the recipients by id, together with recent local changes that a fetched list may not
 * reflect yet. Each `prepare` function reduces its input to known fields and stamps it with the
 * time, and the reducers work from that. Saves go through `setOne` or `updateOne`, which record
 * the change, and `setMany` then applies the recorded changes on top of each fetched list.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';
import { addRecentChange, applyRecentChanges, type RecentChanges, type TimedAction } from '../recentChanges';
import { mapById, storeRecords } from '../recordsById';
import { type AddressRecord, readAddress } from '../user/user';

export interface ACHDestination {
  account_number?: string;
  routing_number?: string;
  account_type?: 'checking' | 'savings';
  account_purpose?: 'personal' | 'business';
  institution_name?: string | null;
}

export interface FedwireDestination {
  id?: string;
  account_number?: string;
  routing_number?: string;
  address?: AddressRecord;
  institution_name?: string | null;
}

/**
 * Nearly everything is optional because replies can be partial. Only the id is needed to find the
 * record to merge into.
 */
export interface RecipientRecord {
  id: string;
  name?: string;
  nickname?: string | null;
  type?: 'person' | 'business';
  ach_destination?: ACHDestination | null;
  fedwire_destination?: FedwireDestination | null;
}

const readRecipient = createRecordReader<RecipientRecord>({
  id: 'id',
  'name?': 'text',
  'nickname?': 'text',
  'type?': 'text',
  'ach_destination?': createRecordReader<ACHDestination>({
    'account_number?': 'text',
    'routing_number?': 'text',
    'account_type?': 'text',
    'account_purpose?': 'text',
    'institution_name?': 'text',
  }),
  'fedwire_destination?': createRecordReader<FedwireDestination>({
    'id?': 'id',
    'account_number?': 'text',
    'routing_number?': 'text',
    'address?': readAddress,
    'institution_name?': 'text',
  }),
});

/**
 * Record readers describe objects, so the list is wrapped in one to be read and unwrapped again in
 * `setMany`.
 */
const readRecipients = createRecordReader<{ recipients: RecipientRecord[] }>({ recipients: [readRecipient] });

/**
 * `recentChanges` has to be kept in step with `byId`: a reducer that saves or deletes a recipient
 * must update both.
 */
interface RecipientsState {
  byId: Record<string, RecipientRecord>;
  recentChanges: RecentChanges<RecipientRecord>;
}

const initialState: RecipientsState = { byId: {}, recentChanges: {} };

/**
 * The clock is read here because reducers must be pure. The time travels in `meta`, so replaying
 * an action gives the same state.
 */
const prepareOne = (recipient: RecipientRecord) => ({ payload: readRecipient(recipient), meta: Date.now() });

const slice = createSlice({
  name: 'recipients',
  initialState,
  reducers: {
    /** Replaces all stored recipients, except for changes that the server doesn't return yet. */
    setMany: {
      prepare: (recipients: RecipientRecord[]) => ({
        payload: readRecipients({ recipients }).recipients,
        meta: Date.now(),
      }),
      reducer(state, { payload, meta: now }: TimedAction<RecipientRecord[]>) {
        // If a save has just changed an account number from 30770155 to 5512009 and the list still
        // has 30770155, the result has 5512009. The previous map is passed along so that equal
        // parts can be reused instead of replaced.
        state.byId = reuseEqualParts(state.byId, applyRecentChanges(state.recentChanges, mapById(payload), now));
      },
    },
    /** Stores a new recipient. */
    setOne: {
      prepare: prepareOne,
      reducer(state, { payload, meta: now }: TimedAction<RecipientRecord>) {
        storeRecords(state.byId, [payload]);
        // There is no earlier version of a new recipient, hence `undefined`.
        addRecentChange(state.recentChanges, payload, undefined, now);
      },
    },
    /** Updates the given fields of a stored recipient. */
    updateOne: {
      prepare: prepareOne,
      reducer(state, { payload, meta: now }: TimedAction<RecipientRecord>) {
        const stored = state.byId[payload.id];
        // An id that isn't stored is ignored, for example if the recipient was deleted during the
        // save. Otherwise a fragment with just an id and an account would appear in the list.
        if (stored) {
          // The merge is shallow: fields missing from the payload survive, but a destination in
          // the payload replaces the stored one completely.
          const saved = { ...stored, ...payload };
          // Both versions are recorded, because a list with the previous value is merely outdated,
          // while a third value is a newer change by somebody else.
          addRecentChange(state.recentChanges, saved, stored, now);
          state.byId[payload.id] = saved;
        }
      },
    },
    deleteOne(state, { payload: id }: PayloadAction<string>) {
      delete state.byId[id];
      // Otherwise a recent change could bring the deleted recipient back with the next list.
      delete state.recentChanges[id];
    },
  },
});

export const { actions, reducer } = slice;
export const reducers = { recipients: reducer };

export function isAchRecipient(recipient?: RecipientRecord | null): boolean {
  return Boolean(recipient?.ach_destination);
}

/**
 * A recipient with both kinds of account counts as ACH, so this and `isAchRecipient` are never
 * both true.
 */
export function isWireRecipient(recipient?: RecipientRecord | null): boolean {
  return Boolean(recipient?.fedwire_destination && !recipient.ach_destination);
}

/**
 * False for a missing recipient, so it can't be replaced by negating the other two checks.
 */
export function hasNoPaymentDetails(recipient?: RecipientRecord | null): boolean {
  return Boolean(recipient && !recipient.ach_destination && !recipient.fedwire_destination);
}

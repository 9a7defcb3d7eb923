import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';
import { MAX_SERVER_LAG_MS } from '../../requests/outdatedResponses';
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

const readRecipients = createRecordReader<{ recipients: RecipientRecord[] }>({ recipients: [readRecipient] });

interface RecipientsState {
  byId: Record<string, RecipientRecord>;
  /** For each recipient that was created on this device, the time in milliseconds. */
  createdAt: Record<string, number>;
}

const initialState: RecipientsState = { byId: {}, createdAt: {} };

type TimedAction<Payload> = PayloadAction<Payload, string, number>;

const slice = createSlice({
  name: 'recipients',
  initialState,
  reducers: {
    /** Replaces all stored recipients, except new ones that the server may not list yet. */
    setMany: {
      prepare: (recipients: RecipientRecord[]) => ({
        payload: readRecipients({ recipients }).recipients,
        meta: Date.now(),
      }),
      reducer(state, { payload, meta: now }: TimedAction<RecipientRecord[]>) {
        const byId = mapById(payload);
        for (const [id, createdAt] of Object.entries(state.createdAt)) {
          const created = state.byId[id];
          if (created && now - createdAt < MAX_SERVER_LAG_MS) {
            byId[id] ??= created;
          }
        }
        state.byId = reuseEqualParts(state.byId, byId);
      },
    },
    /** Stores a new recipient. */
    setOne: {
      prepare: (recipient: RecipientRecord) => ({ payload: readRecipient(recipient), meta: Date.now() }),
      reducer(state, { payload, meta: now }: TimedAction<RecipientRecord>) {
        storeRecords(state.byId, [payload]);
        state.createdAt[payload.id] = now;
      },
    },
    /** Updates the given fields of a stored recipient. */
    updateOne: {
      prepare: (recipient: RecipientRecord) => ({ payload: readRecipient(recipient) }),
      reducer(state, { payload }: PayloadAction<RecipientRecord>) {
        Object.assign(state.byId[payload.id] ?? {}, payload);
      },
    },
    deleteOne(state, { payload: id }: PayloadAction<string>) {
      delete state.byId[id];
    },
  },
});

export const { actions, reducer } = slice;
export const reducers = { recipients: reducer };

export function isAchRecipient(recipient?: RecipientRecord | null): boolean {
  return Boolean(recipient?.ach_destination);
}

export function isWireRecipient(recipient?: RecipientRecord | null): boolean {
  return Boolean(recipient?.fedwire_destination && !recipient.ach_destination);
}

export function hasNoPaymentDetails(recipient?: RecipientRecord | null): boolean {
  return Boolean(recipient && !recipient.ach_destination && !recipient.fedwire_destination);
}

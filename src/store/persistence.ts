import {
  type AccountRecord,
  createRecordReader,
  type InstitutionRecord,
  readAccount,
  readInstitution,
  readUser,
  type UserRecord,
} from '@/library';
import { type RootState, reducers } from './reducers';
import type { SavedProfile } from './slices/userProfiles';

type JsonRecord = Record<string, unknown>;

/** Never written: what the server tells anew, and what only this run of the application means. */
const EXCLUDED_SLICES = [
  'appLoading',
  'appVersion',
  'billPay',
  'billsharkBill',
  'billsharkBills',
  'billsharkPayment',
  'billsharkUser',
  'cardControls',
  'cards',
  'endToEndTest',
  'featureStatus',
  'fedwireTemplates',
  'insurancePolicy',
  'insuranceQuote',
  'limits',
  'm2m',
  'memberships',
  'messages',
  'navigation',
  'payments',
  'pendingTransactions',
  'recipients',
  'scheduledTransfers',
  'statements',
  'stopPayments',
  'stripeToken',
  'threads',
  'toasts',
  'transactions',
  'transfer',
  'transfers',
  'user',
  'wires',
];

/** Members of written slices that stay out, each a path. The access token and its secret must never be among the written. */
const LEFT_OUT: Record<string, string[]> = {
  accountHolds: ['byId'],
  accounts: ['didPaginate'],
  deposits: ['byId', 'lastUpdated', 'total'],
  institution: ['authenticatingApp'],
  session: ['lastAuthenticatedActivityAt', 'startedAt', 'status', 'tokens.access'],
};

/** Written, but every start begins anew: the terms and instructions of depositing a check are shown again. */
const NEVER_RESTORED = ['deposits'];

const readProfileTokens = createRecordReader<NonNullable<SavedProfile['tokens']>>({
  refresh: createRecordReader<{ type: string; value: string }>({ type: 'text', value: 'text' }),
});
const readProfile = createRecordReader<Partial<SavedProfile>>({
  'activatedBiometric?': 'flag',
  'user?': readUser,
  'tokens?': readProfileTokens,
});
const readProfiles = createRecordReader<{ byId: Record<string, Partial<SavedProfile>> }>({
  byId: { '*': readProfile },
});

/** A faulty record that an earlier version stored would otherwise stop every start. */
const READERS: Record<string, (stored: unknown) => unknown> = {
  accounts: createRecordReader<{ byId?: Record<string, AccountRecord> }>({ 'byId?': { '*': readAccount } }),
  institution: createRecordReader<{ data?: InstitutionRecord }>({ 'data?': readInstitution }),
  session: createRecordReader<{ user?: UserRecord }>({ 'user?': readUser }),
  userProfiles: (stored) => readProfiles({ byId: stored }).byId,
};

/** A request that was cut off by the end of the application isn't running after the next start. */
const IN_FLIGHT_FLAGS = ['isCreating', 'isFetching', 'isRefreshing', 'isUpdating'];

const INITIAL_STATE = reducers(undefined, { type: 'initial state' });

export type SliceName = keyof RootState;
export const WRITTEN_SLICES = (Object.keys(INITIAL_STATE) as SliceName[]).filter(
  (slice) => !EXCLUDED_SLICES.includes(slice),
);

function isRecord(value: unknown): value is JsonRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function leaveOut(record: unknown, [name = '', ...rest]: string[]): unknown {
  if (!isRecord(record) || !(name in record)) {
    return record;
  }
  const { [name]: member, ...others } = record;
  return rest.length > 0 ? { ...others, [name]: leaveOut(member, rest) } : others;
}

function selectWritten(slice: string, state: unknown): unknown {
  return [...IN_FLIGHT_FLAGS, ...(LEFT_OUT[slice] ?? [])].map((path) => path.split('.')).reduce(leaveOut, state);
}

/**
 * A member that was left out, or that came with a newer version, keeps its initial value. So does one that an older
 * version stored in another form.
 */
function layOver(initial: unknown, stored: unknown): unknown {
  if (isRecord(initial)) {
    return isRecord(stored)
      ? {
          ...initial,
          ...Object.fromEntries(Object.entries(stored).map(([name, value]) => [name, layOver(initial[name], value)])),
        }
      : initial;
  }
  return Array.isArray(initial) && !Array.isArray(stored) ? initial : stored;
}

/** The text that the device keeps of a slice. */
export function toStoredText(slice: SliceName, state: unknown): string {
  return JSON.stringify(selectWritten(slice, state));
}

function readStored(slice: string, text: string): unknown {
  const stored: unknown = JSON.parse(text);
  const read = READERS[slice];
  return read && stored ? read(stored) : stored;
}

/** What a slice starts from. Without a text from an earlier run of the application that is its initial state. */
export function fromStoredText(slice: SliceName, text = 'null'): unknown {
  const initial = INITIAL_STATE[slice];
  return NEVER_RESTORED.includes(slice) ? initial : layOver(initial, selectWritten(slice, readStored(slice, text)));
}

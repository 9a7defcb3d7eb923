/*
 * Converts slices of the store to JSON text and back. On the way out, a slice is cut down to the
 * fields listed in `WRITTEN`. On the way back, the text is parsed, the slice's reader, if it has
 * one, removes invalid records, the same cut is applied again, and the rest is merged into the
 * initial state of the reducers. A field taken out of the table is therefore also ignored in texts
 * that were saved earlier.
 */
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

export type SliceName = keyof RootState;

/** The persisted fields of a slice. Maps with dynamic keys are persisted as a whole. */
type Written<State> = string extends keyof State
  ? true
  : { [Name in keyof State]?: true | { [Inner in keyof State[Name]]?: true } };

/**
 * `as const` keeps the literal `true`; a widened `boolean` would not fit `Written`.
 */
const FETCHED = { data: true, lastUpdated: true } as const;
const COLLECTION = { ids: true, entities: true } as const;

/** The persisted state. Never add the access token, its secret, or temporary state such as loading flags. */
const WRITTEN: { [Slice in SliceName]?: Written<RootState[Slice]> } = {
  accounts: { didFetch: true, byId: true, lastUpdated: true },
  accountSorting: { sorting: true },
  achCompanies: COLLECTION,
  achPayments: { byId: true },
  appRating: { positiveEventCount: true, ratingSubmitted: true, ratingDeclined: true },
  billsharkProviders: FETCHED,
  biometrics: { devicePublicKey: true, enrolledUsers: true },
  cardLimits: COLLECTION,
  cardTravelNotes: { travelNotesById: true },
  deposits: { agreedTerms: true, showInstructions: true },
  dualApprovals: { byId: true },
  funding: { fundingMethods: true },
  holidays: FETCHED,
  institution: FETCHED,
  introduction: { introduction: true, onboardingDismissed: true },
  l10n: { locale: true, resources: true },
  localSettings: { biometrics: true, profileToSwitchTo: true, lastAcceptedRDCTerms: true },
  messaging: { threads: true, messages: true, supportTeams: true, isLoaded: true },
  mfa: { activatingDevice: true, devices: true },
  notifications: { active: true },
  offers: FETCHED,
  onboarding: { title: true, description: true, prompts: true },
  organization: { byId: true },
  orgRoles: { byId: true },
  orgUsers: { byId: true },
  passwordValidators: { data: true },
  paymentJournal: true,
  savvyMoney: COLLECTION,
  schedule: FETCHED,
  scheduledACHPayments: { byId: true },
  session: {
    tokens: { refresh: true },
    authenticatedAt: true,
    user: true,
    activatedBiometric: true,
    skipBiometric: true,
  },
  subscriptions: COLLECTION,
  support: { info: true, schedule: true },
  supportOverview: FETCHED,
  userAlerts: COLLECTION,
  userProfiles: true,
};

export const WRITTEN_SLICES = Object.keys(WRITTEN) as SliceName[];

/** Persisted but never restored, so that each start shows the check deposit terms and instructions again. */
const NEVER_RESTORED = ['deposits'];

const readProfileTokens = createRecordReader<NonNullable<SavedProfile['tokens']>>({
  refresh: createRecordReader<{ type: string; value: string }>({ type: 'text', value: 'text' }),
});
const readProfile = createRecordReader<Partial<SavedProfile>>({
  'activatedBiometric?': 'flag',
  'user?': readUser,
  'tokens?': readProfileTokens,
});
/**
 * The `*` applies `readProfile` to whatever ids are stored, so that one broken profile doesn't
 * cost the others.
 */
const readProfiles = createRecordReader<{ byId: Record<string, Partial<SavedProfile>> }>({
  byId: { '*': readProfile },
});

/** Functions that remove invalid persisted records, which would crash the application at every start. */
const READERS: Record<string, (stored: unknown) => unknown> = {
  accounts: createRecordReader<{ byId?: Record<string, AccountRecord> }>({ 'byId?': { '*': readAccount } }),
  institution: createRecordReader<{ data?: InstitutionRecord }>({ 'data?': readInstitution }),
  session: createRecordReader<{ user?: UserRecord }>({ 'user?': readUser }),
  // Here the member ids are the top-level keys, so the map is wrapped in `byId` for the reader and
  // unwrapped afterwards.
  userProfiles: (stored) => readProfiles({ byId: stored }).byId,
};

/**
 * Given an undefined state, the reducers return their initial values. This happens once, when the
 * module is loaded.
 */
const INITIAL_STATE = reducers(undefined, { type: 'initial state' });

function isRecord(value: unknown): value is JsonRecord {
  // Without the array check, `mergeStored` would turn lists into objects with index keys.
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/**
 * Walks the state and the table together. For the session, `tokens: { refresh: true }` leads into
 * `tokens` and copies `refresh` whole, while `access` has no entry and is dropped.
 */
function selectPersistedPart(state: unknown, written: true | object = {}): unknown {
  if (written === true || !isRecord(state)) {
    return state;
  }
  // Missing names must stay missing. As `undefined`, they would replace initial values such as
  // `skipBiometric: false` in `mergeStored`.
  const members = Object.entries(written).filter(([name]) => name in state);
  return Object.fromEntries(members.map(([name, inner]) => [name, selectPersistedPart(state[name], inner)]));
}

/**
 * Merges the persisted state into the initial state. Fields that are missing or have an outdated format keep their
 * initial value.
 */
function mergeStored(initial: unknown, stored: unknown): unknown {
  if (isRecord(initial)) {
    return isRecord(stored)
      ? {
          ...initial,
          ...Object.fromEntries(
            Object.entries(stored).map(([name, value]) => [name, mergeStored(initial[name], value)]),
          ),
        }
      : initial;
  }
  // Lists are replaced as a whole, and a stored `devices: null` leaves the initial `[]`. Other
  // initial values, including null, give way to the stored value whatever its type. That is also
  // how entries of maps get in, as their initial value is undefined.
  return Array.isArray(initial) && !Array.isArray(stored) ? initial : stored;
}

export function toStoredText(slice: SliceName, state: unknown): string {
  return JSON.stringify(selectPersistedPart(state, WRITTEN[slice]));
}

/**
 * Throws if the text isn't valid JSON, so callers must be ready for damaged entries. A stored null
 * skips the reader and reaches `mergeStored`, where a slice whose initial state is a record keeps
 * it.
 */
function parseStoredText(slice: string, text: string): unknown {
  const stored: unknown = JSON.parse(text);
  const read = READERS[slice];
  return read && stored ? read(stored) : stored;
}

/** Returns the persisted state of a slice, or its initial state if there is none. */
export function fromStoredText(slice: SliceName, text = 'null'): unknown {
  const initial = INITIAL_STATE[slice];
  const stored = selectPersistedPart(parseStoredText(slice, text), WRITTEN[slice]);
  return NEVER_RESTORED.includes(slice) ? initial : mergeStored(initial, stored);
}

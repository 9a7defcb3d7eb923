import { createTransform, type PersistConfig } from 'redux-persist';
import { crashReporting } from '@/platform/crashReporting';
import type { StateStorage } from './encryptedStorage';
import { type RootState, reducers } from './reducers';

type SliceName = keyof RootState;
type JsonRecord = Record<string, unknown>;

/** Never written: what the server tells anew, and what only this run of the application means. */
const EXCLUDED_SLICES: SliceName[] = ['appLoading', 'appVersion', 'featureStatus', 'toasts', 'user'];

/** Members of written slices that stay out, each a path. The access token and its secret must never be among the written. */
const LEFT_OUT: Record<string, string[]> = {
  institution: ['authenticatingApp'],
  session: ['lastAuthenticatedActivityAt', 'startedAt', 'status', 'tokens.access'],
} satisfies Partial<Record<SliceName, string[]>>;

/** A request that was cut off by the end of the application isn't running after the next start. */
const IN_FLIGHT_FLAGS = ['isCreating', 'isFetching', 'isRefreshing', 'isUpdating'];

const INITIAL_STATE: Record<string, unknown> = reducers(undefined, { type: 'initial state' });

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

function putBack(record: unknown, initial: unknown, [name = '', ...rest]: string[]): unknown {
  if (!isRecord(record) || !isRecord(initial) || !(name in initial)) {
    return record;
  }
  return { ...record, [name]: rest.length > 0 ? putBack(record[name], initial[name], rest) : initial[name] };
}

function getLeftOutPaths(slice: string): string[][] {
  return [...IN_FLIGHT_FLAGS, ...(LEFT_OUT[slice] ?? [])].map((path) => path.split('.'));
}

/** What was left out on the way to the device comes back from the slice's initial state. */
const filterMembers = createTransform<unknown, unknown>(
  (state, slice) => getLeftOutPaths(String(slice)).reduce(leaveOut, state),
  (stored, slice) => {
    const initial = INITIAL_STATE[String(slice)];
    return getLeftOutPaths(String(slice)).reduce((state, path) => putBack(state, initial, path), stored);
  },
);

export function getPersistConfig(storage: StateStorage): PersistConfig<RootState> {
  return {
    key: 'root',
    storage,
    blacklist: EXCLUDED_SLICES,
    transforms: [filterMembers],
    // The device's store answers or fails at once, so there is nothing to time.
    timeout: 0,
    writeFailHandler: (error) => crashReporting.reportError(error),
    debug: __DEV__,
  };
}

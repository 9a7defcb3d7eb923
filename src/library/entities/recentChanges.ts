import type { PayloadAction } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { MAX_SERVER_LAG_MS } from '../requests/outdatedResponses';
import { mapById } from './recordsById';

interface RecentChange<Stored> {
  changedAt: number;
  saved: Stored;
  /** Earlier versions, which the server may still return. Contains undefined for a new record. */
  earlier: (Stored | undefined)[];
}

/** The member's changes of the last minute, by the record's id. */
export type RecentChanges<Stored> = Record<string, RecentChange<Stored>>;

/** An action with the time at which it was created, in milliseconds. */
export type TimedAction<Payload> = PayloadAction<Payload, string, number>;

const isRecent = ({ changedAt }: { changedAt: number }, now: number) => now - changedAt < MAX_SERVER_LAG_MS;

const omitUndefined = (record: object = {}): unknown => JSON.parse(JSON.stringify(record));

/** Ignores undefined fields, because the server may omit them in one response and return null in another. */
const isSameVersion = (one?: object, other?: object) => isEqual(omitUndefined(one), omitUndefined(other));

/** Records that the member has saved a record. `previous` is undefined for a new one. */
export function addRecentChange<Stored extends { id: string }>(
  changes: RecentChanges<Stored>,
  saved: Stored,
  previous: Stored | undefined,
  now: number,
): void {
  const known = changes[saved.id];
  const earlier = known && isRecent(known, now) ? known.earlier : [];
  changes[saved.id] = { changedAt: now, saved, earlier: [...earlier, previous] };
}

/**
 * Returns the received records, but the saved ones where the server has returned an earlier version. A different version
 * may be a colleague's change.
 */
export function applyRecentChanges<Stored extends { id: string }>(
  changes: RecentChanges<Stored>,
  received: Record<string, Stored>,
  now: number,
): Record<string, Stored> {
  const missing = Object.values(changes).filter(
    (change) =>
      isRecent(change, now) && change.earlier.some((version) => isSameVersion(version, received[change.saved.id])),
  );
  return { ...received, ...mapById(missing.map(({ saved }) => saved)) };
}

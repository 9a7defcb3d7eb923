import { type Draft, type EntityAdapter, type EntityState, isDraft, original } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../memo/reuseEqualParts';

type RecordsById<Stored> = Record<string, Stored>;

/** Indexes records by id. The first record counts if two have the same id. */
export function mapById<Stored extends { id: string }>(records: readonly Stored[]): RecordsById<Stored> {
  const byId: RecordsById<Stored> = {};
  for (const record of records) {
    byId[record.id] ??= record;
  }
  return byId;
}

/** Adds or replaces records. Unchanged records keep their reference, so they cause no re-render. */
export function storeRecords<Stored extends { id: string }>(
  byId: RecordsById<Stored>,
  records: readonly Stored[],
): void {
  for (const record of records) {
    byId[record.id] = reuseEqualParts(byId[record.id], record);
  }
}

export function removeRecords<Stored>(byId: RecordsById<Stored>, shouldGo: (record: Stored) => boolean): void {
  // Reading the Immer draft would create a proxy for every record.
  const records = isDraft(byId) ? original<RecordsById<Stored>>(byId as Draft<RecordsById<Stored>>) : byId;
  for (const [id, record] of Object.entries(records)) {
    if (shouldGo(record)) {
      delete byId[id];
    }
  }
}

/** Adds or replaces records in the state of an entity adapter. Unchanged records keep their reference. */
export function storeInCollection<Stored>(
  adapter: EntityAdapter<Stored, string>,
  collection: EntityState<Stored, string>,
  records: readonly Stored[],
): void {
  adapter.setMany(
    collection,
    records.map((record) => reuseEqualParts(collection.entities[adapter.selectId(record)], record)),
  );
}

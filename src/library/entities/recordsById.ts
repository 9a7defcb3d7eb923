import { type Draft, type EntityAdapter, type EntityState, isDraft, original } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../memo/reuseEqualParts';

type RecordsById<Stored> = Record<string, Stored>;

/** Of two records with one id the first counts. */
export function mapById<Stored extends { id: string }>(records: readonly Stored[]): RecordsById<Stored> {
  const byId: RecordsById<Stored> = {};
  for (const record of records) {
    byId[record.id] ??= record;
  }
  return byId;
}

/** Stores records beside those that are kept already. What arrives unchanged changes nothing. */
export function storeRecords<Stored extends { id: string }>(
  byId: RecordsById<Stored>,
  records: readonly Stored[],
): void {
  for (const record of records) {
    byId[record.id] = reuseEqualParts(byId[record.id], record);
  }
}

export function removeRecords<Stored>(byId: RecordsById<Stored>, shouldGo: (record: Stored) => boolean): void {
  // A draft would copy every record that is merely looked at.
  const records = isDraft(byId) ? original<RecordsById<Stored>>(byId as Draft<RecordsById<Stored>>) : byId;
  for (const [id, record] of Object.entries(records)) {
    if (shouldGo(record)) {
      delete byId[id];
    }
  }
}

/** `storeRecords` for a collection that knows its order. */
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

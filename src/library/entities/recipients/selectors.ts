/*
 * Reads recipients from the store, either one by id or all of them sorted by name.
 */
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { RecipientRecord, reducers } from './slice';

export interface StateWithRecipients {
  recipients: ReturnType<typeof reducers.recipients>;
}

/**
 * `Object.values` creates a new array, so sorting it doesn't touch the state. Recipients without a
 * name sort as empty text.
 */
export const selectSortedRecipients = createDeepEqualSelector(
  [({ recipients }: StateWithRecipients) => recipients.byId],
  (byId) => Object.values(byId).sort((one, other) => (one.name ?? '').localeCompare(other.name ?? '')),
);

export function selectOneRecipient({ recipients }: StateWithRecipients, id?: string): RecipientRecord | undefined {
  return id ? recipients.byId[id] : undefined;
}

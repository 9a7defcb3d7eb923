import type { Bank } from '../../bank.ts';
import { createAlerts, createSavedSearches } from '../alerts/records.ts';

/** Deletes a member's scheduled transfers and alerts for an account that they can no longer access. */
export function removeAccountReferences(bank: Bank, memberId: string, accountId: string): void {
  bank.transfers.cancelFor(memberId, accountId);
  for (const alert of bank.records(createAlerts).list(memberId)) {
    alert.subscribed_accounts = alert.subscribed_accounts?.filter((id) => id !== accountId);
  }
  const searches = bank.records(createSavedSearches);
  for (const { id, query } of searches.list(memberId)) {
    if (query.split(' ').includes(`account:${accountId}`)) {
      searches.remove(memberId, id);
    }
  }
}

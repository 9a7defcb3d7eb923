/*
 * Defines the records of alerts and saved searches, with sample entries for some members. The
 * routes pass both functions to `bank.records` and read and change the entries through the result.
 * Ids are random, so they differ each time the records are created.
 */
import { randomUUID } from 'node:crypto';
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';

export interface Alert {
  id: string;
  alert_key: string;
  delivery_channels: string[];
  /**
   * Which optional fields are set depends on `alert_key`. For example, `available_balance` takes
   * an `rrule` and a null `threshold_amount`.
   */
  transaction_query?: string | null;
  threshold_amount?: number | null;
  rrule?: string | null;
  subscribed_accounts?: string[];
  reminder_days_offset?: number | null;
}

export function createAlerts(bank: Bank) {
  return createRecords<Alert>(bank, 'alert', {
    'member-ada': [
      { id: randomUUID(), alert_key: 'debit', delivery_channels: ['email'], transaction_query: 'amount>500' },
    ],
  });
}

interface SavedSearch {
  id: string;
  model: string;
  alert_type: string;
  query: string;
}

export function createSavedSearches(bank: Bank) {
  // The last member gets 400 searches, from `amount>1` to `amount>400`, for a long list.
  return createRecords<SavedSearch>(bank, 'saved_search', {
    'member-ada': [
      { id: randomUUID(), model: 'transaction', alert_type: 'email', query: 'account:ada-checking amount>1000' },
      { id: randomUUID(), model: 'transaction', alert_type: 'sms', query: 'balance<250.5 rent' },
    ],
    'member-rita': Array.from({ length: 400 }, (_, index) => ({
      id: randomUUID(),
      model: 'transaction',
      alert_type: 'email',
      query: `account:rita-01 amount>${index + 1}`,
    })),
  });
}

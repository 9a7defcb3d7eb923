/*
 * Keeps stop payment orders in memory by account id, starting with one sample order. An account
 * without orders has an empty list.
 */
import type { StopRecord } from '@/store/slices/stopPayments';

/** Stores the stop payment orders of each account, newest first. */
export function createStops() {
  const stops = new Map<string, StopRecord[]>([
    ['ada-checking', [{ account_id: 'ada-checking', min_check_number: '1050', max_check_number: '1059' }]],
  ]);
  return {
    list: (accountId: string): StopRecord[] => stops.get(accountId) ?? [],
    add(stop: StopRecord & { account_id: string }): StopRecord {
      // Builds a new array, so a list that was returned earlier doesn't change.
      stops.set(stop.account_id, [stop, ...(stops.get(stop.account_id) ?? [])]);
      return stop;
    },
  };
}

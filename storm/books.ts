import type { MadeTransfer } from '../practice-bank/areas/transfers/records';

/** What a member wanted to send under one memo, and the last that they heard of each time. */
export interface Intentions {
  memo: string;
  sent: number;
  failed: number;
  /** They were told to look at their history, and did. */
  unknown: number;
}

export function countBookings(transfers: readonly MadeTransfer[]): Map<string, number> {
  const counts = new Map<string, number>();
  for (const { memo = '' } of transfers) {
    counts.set(memo, (counts.get(memo) ?? 0) + 1);
  }
  return counts;
}

/** Compares what the member was told with what the bank has booked. */
export function settle(all: readonly Intentions[], transfers: readonly MadeTransfer[]) {
  const booked = countBookings(transfers);
  const account = { wanted: 0, sent: 0, bookedOnce: 0, bookedTwice: 0, sentButNeverBooked: 0, failedButBooked: 0 };
  for (const { memo, sent, failed, unknown } of all) {
    const count = booked.get(memo) ?? 0;
    const wanted = sent + failed + unknown;
    account.wanted += wanted;
    account.sent += sent;
    account.bookedOnce += Math.min(count, wanted);
    account.bookedTwice += Math.max(0, count - wanted);
    account.sentButNeverBooked += Math.max(0, sent - count);
    account.failedButBooked += Math.max(0, Math.min(count, wanted) - sent - unknown);
  }
  return account;
}

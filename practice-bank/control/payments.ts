/*
 * Gathers a member's photos and payment amounts from the separate records of several areas. The
 * payments have different shapes, so they are joined as they are and reduced to `amount` at the
 * end.
 */
import type { Cents } from '@/library';
import { createAchPayments } from '../areas/achPayments/records.ts';
import { createApprovals } from '../areas/approvals/records.ts';
import { createBillPay } from '../areas/billPay/records.ts';
import { createStops } from '../areas/checks/records.ts';
import { createDeposits } from '../areas/deposits/records.ts';
import { createPhotographedBills } from '../areas/partners/billshark.ts';
import { createWires } from '../areas/wires/records.ts';
import type { Bank } from '../bank.ts';

export function getReceivedPhotos(bank: Bank, memberId: string): string[] {
  const checks = bank.records(createDeposits).listNewestFirst(memberId);
  return [...checks.map(({ front }) => front), ...bank.records(createPhotographedBills).list(memberId)];
}

/** Returns the amounts of the member's payments, including stop payments and payments that await approval. */
export function listPayments(bank: Bank, memberId: string): Cents[] {
  // Indexes the approvals by payment id for `isOwn`. If a payment had several, the last one listed
  // would count.
  const approvals = new Map(
    bank
      .records(createApprovals)
      .list(memberId)
      .map((approval) => [approval.payment, approval]),
  );
  const { single, scheduled } = bank.records(createAchPayments);
  // A payment without an approval counts as the member's own. Otherwise it counts for the
  // requester in every state, but for the responder only until it is rejected.
  const isOwn = ({ id, state }: { id: string; state?: string | null }) => {
    const { requester, responder } = approvals.get(id) ?? { requester: memberId };
    return requester === memberId || (responder === memberId && state !== 'rejected_approval');
  };
  const accounts = bank.accounts.findAll(memberId);
  const bookings = accounts.flatMap((account) => account.bookings);
  // The last two entries recognize payments by the description of their booking, so a changed text
  // would drop them here. A cashier's check booked as -5000 is listed as 5000. A missing amount
  // becomes 0.
  return [
    ...bank.transfers.made.filter(({ from_account_id }) => bank.accounts.find(memberId, from_account_id)),
    ...bank.transfers.findScheduled(memberId).filter(({ state }) => state === 'active'),
    ...bank.records(createBillPay).payments.list(memberId),
    ...[bank.records(createWires), single, scheduled].flatMap((payments) => payments.list(memberId).filter(isOwn)),
    ...accounts.flatMap(({ record }) => bank.records(createStops).list(record.id)),
    ...bookings.filter(({ description }) => description.startsWith('Payment with ')),
    ...bookings.flatMap(({ description, amount }) => (description === "Cashier's check" ? { amount: -amount } : [])),
  ].map(({ amount }) => amount ?? 0);
}

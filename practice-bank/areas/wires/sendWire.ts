/*
 * Checks a wire, books the money and records the wire. sendWire authorizes the payment, then
 * either books it at once through bookWire or files an approval that points to the stored wire.
 * bookWire authorizes once more, so it does not rely on its caller's check.
 */
import { randomUUID } from 'node:crypto';
import type { Cents, WireRecord } from '@/library';
import type { Bank } from '../../bank.ts';
import { formatTime } from '../../server/clock.ts';
import { authorizePayment } from '../../server/pay.ts';
import { createPaymentError } from '../../server/refusals.ts';
import { createApprovals } from '../approvals/records.ts';
import { findInstitutionName, WIRE_FEE } from '../institution/records.ts';
import { createWires } from './records.ts';

interface RequestedWire extends Omit<WireRecord, 'id'> {
  from_account: string;
  amount: Cents;
  beneficiary_name: string;
  to_account_routing_number: string;
}

export function bookWire(bank: Bank, memberId: string, wire: Omit<WireRecord, 'id'>): void {
  const { from_account: from = '', amount = 0, beneficiary_name } = wire;
  const account = authorizePayment(bank, memberId, { from, amount, isAdmitted: true }, WIRE_FEE);
  bank.accounts.book(account, { amount: -amount, description: `Wire to ${beneficiary_name}` });
  // The fee is an entry of its own: a wire of 45000 cents books -45000 and then -WIRE_FEE.
  bank.accounts.book(account, { amount: -WIRE_FEE, description: 'Wire fee' });
}

/** Books a wire, or requests a colleague's approval first if the business requires one. */
export function sendWire(bank: Bank, memberId: string, asked: RequestedWire): WireRecord {
  const { from_account: from, amount } = asked;
  const { name } = bank.accounts.getOwn(memberId, from).record;
  const institutionName = findInstitutionName(asked.to_account_routing_number);
  if (!institutionName) {
    throw createPaymentError('unknown_bank', 'No bank has this routing number.');
  }
  // Approval needs both values, so the setting has no effect for a member without an organisation.
  const { org_uuid, dual_approval_required } = bank.members.get(memberId)?.user ?? {};
  const needsApproval = Boolean(org_uuid && dual_approval_required);
  // Runs on both paths, so a payment that is refused never reaches a colleague for approval.
  authorizePayment(bank, memberId, { from, amount, limit: 'wire' }, WIRE_FEE);
  if (!needsApproval) {
    bookWire(bank, memberId, asked);
  }
  // Added after the booking, so a booking that throws leaves no wire behind. The fields after the
  // spread win over what was asked.
  const wire = bank.records(createWires).add(from, {
    ...asked,
    id: randomUUID(),
    from_account_display: name,
    to_account_institution_name: institutionName,
    state: needsApproval ? 'awaiting_approval' : 'processing',
    display_state: needsApproval ? 'Pending dual approval' : 'Submitted',
    created_at: formatTime(bank.clock.now()),
  });
  // The approval refers to the wire by its id, and approvals are filed under the organisation, not
  // the account.
  if (org_uuid && needsApproval) {
    bank.records(createApprovals).add(org_uuid, {
      id: randomUUID(),
      kind: 'wire',
      payment: wire.id,
      requester: memberId,
    });
  }
  return wire;
}

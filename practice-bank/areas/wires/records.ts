/*
 * Builds the starting data for wires: some sent wires, a recipient and a template. The two create
 * functions return record stores that differ in their key: wires are filed under the account they
 * leave from, recipients under the organisation. Routes and sendWire reach these stores through
 * bank.records.
 */
import type { WireRecipientRecord, WireRecord } from '@/library';
import type { Bank } from '../../bank.ts';
import { DAY_MS } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { ORGANISATION } from '../members/records.ts';

/**
 * The samples must fill in these fields, even where WireRecord leaves them optional.
 */
type ReportedWireField = 'id' | 'from_account' | 'amount' | 'beneficiary_name' | 'display_state';

/**
 * daysAgo is not part of a wire. createWires turns it into created_at, so the samples have the
 * same age whenever the store is created.
 */
type SentWire = WireRecord & Required<Pick<WireRecord, ReportedWireField>> & { daysAgo: number };

/**
 * Amounts are in cents: 123456 is 1,234.56. The wires that await approval carry the same state and
 * display_state that sendWire gives to such a wire.
 */
const SENT: SentWire[] = [
  {
    id: 'wire-ada-1',
    from_account: 'ada-checking',
    amount: 123456,
    beneficiary_name: 'Otter Creek Boats',
    display_state: 'Submitted',
    daysAgo: 5,
  },
  {
    id: 'wire-ada-2',
    from_account: 'ada-checking',
    amount: 45000,
    beneficiary_name: 'Nils Lindqvist',
    display_state: 'Rejected',
    daysAgo: 11,
  },
  {
    id: 'wire-birch-1',
    from_account: 'birch-operating',
    amount: 1875000,
    beneficiary_name: 'Kingdom Timber',
    beneficiary_address_1: '40 Mill Street',
    to_account_number: '30770014',
    to_account_routing_number: '011600062',
    to_account_institution_name: 'Lakeside Bank',
    memo_1: 'Invoice 2217',
    memo_2: 'paid in full',
    state: 'awaiting_approval',
    display_state: 'Pending dual approval',
    daysAgo: 1,
  },
  {
    id: 'wire-birch-2',
    from_account: 'birch-operating',
    amount: 240000,
    beneficiary_name: 'Addison Saw Works',
    to_account_number: '30770092',
    to_account_routing_number: '011600062',
    state: 'awaiting_approval',
    display_state: 'Pending dual approval',
    daysAgo: 2,
  },
  {
    id: 'wire-birch-3',
    from_account: 'birch-operating',
    amount: 98000,
    beneficiary_name: 'Lake Champlain Freight',
    state: 'processed',
    display_state: 'Submitted',
    daysAgo: 9,
  },
];

export const WIRE_RECIPIENT: WireRecipientRecord = {
  id: 'wire-recipient-timber',
  name: 'Kingdom Timber',
  address: {
    street_address: '40 Mill Street',
    city: 'St. Johnsbury',
    region_code: 'VT',
    postal_code: '05819',
    country_code: 'US',
  },
  routing_number: '011600062',
  account_number: '30770014',
  destination_institution_name: 'Lakeside Bank',
};

/**
 * Fixes no amount or memo, so the sender has to give both with each wire.
 */
export const WIRE_TEMPLATE = {
  id: 'wire-template-timber',
  name: 'Timber, monthly',
  version_id: 'wire-template-timber-1',
  recipient: WIRE_RECIPIENT.id,
  source_account: 'birch-operating',
};

export function createWireRecipients(bank: Bank) {
  return createRecords(bank, 'recipient', { [ORGANISATION.org_uuid]: [WIRE_RECIPIENT] });
}

/** Wires belong to an account, so all of its holders can see them. */
export function createWires(bank: Bank) {
  const wires = createRecords<WireRecord>(bank, 'wire');
  for (const { daysAgo, ...wire } of SENT) {
    // The account id is the key, as in sendWire. With daysAgo 5, created_at lies 5 × DAY_MS before
    // the present moment.
    wires.add(wire.from_account, { ...wire, created_at: new Date(Date.now() - daysAgo * DAY_MS).toISOString() });
  }
  return wires;
}

/*
 * Describes wires and wire recipients as the store holds them, and builds the readers that the
 * slice applies to replies. Each interface and its reader list the same fields, so a new field has
 * to be added to both. A question mark at the end of a reader's key matches an optional property
 * of the interface.
 */
import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';
import { type AddressRecord, readAddress } from '../user/user';

/**
 * Only `id` is required, so code that uses another field needs a fallback, as `sortWires` has for
 * `created_at`.
 */
export interface WireRecord {
  id: string;
  /** Id of the source account. */
  from_account?: string;
  from_account_display?: string;
  amount?: Cents;
  beneficiary_name?: string;
  beneficiary_address_1?: string | null;
  beneficiary_address_2?: string | null;
  /**
   * In a new wire this line combines city, region, postal code and country, cut to 35 characters.
   */
  beneficiary_address_3?: string | null;
  city?: string | null;
  region_code?: string | null;
  postal_code?: string | null;
  country_code?: string | null;
  to_account_number?: string;
  to_account_routing_number?: string;
  to_account_institution_name?: string | null;
  /** The memo is split into up to four lines. */
  memo_1?: string | null;
  memo_2?: string | null;
  memo_3?: string | null;
  memo_4?: string | null;
  wire_reason?: string | null;
  template_name?: string | null;
  state?: string | null;
  dual_approval_state?: string | null;
  display_state?: string | null;
  /**
   * Kept as text, which `sortWires` compares as it stands.
   */
  created_at?: string;
  processed_at?: string | null;
}

export const readWire = createRecordReader<WireRecord>({
  id: 'id',
  'from_account?': 'id',
  'from_account_display?': 'text',
  'amount?': 'amount',
  'beneficiary_name?': 'text',
  'beneficiary_address_1?': 'text',
  'beneficiary_address_2?': 'text',
  'beneficiary_address_3?': 'text',
  'city?': 'text',
  'region_code?': 'text',
  'postal_code?': 'text',
  'country_code?': 'text',
  'to_account_number?': 'text',
  'to_account_routing_number?': 'text',
  'to_account_institution_name?': 'text',
  'memo_1?': 'text',
  'memo_2?': 'text',
  'memo_3?': 'text',
  'memo_4?': 'text',
  'wire_reason?': 'text',
  'template_name?': 'text',
  'state?': 'text',
  'dual_approval_state?': 'text',
  'display_state?': 'text',
  'created_at?': 'text',
  'processed_at?': 'text',
});

export interface WireRecipientRecord {
  id: string;
  name?: string;
  address?: AddressRecord;
  routing_number?: string;
  /** Not masked. */
  account_number?: string;
  created_at?: string;
  destination_institution_name?: string | null;
}

/**
 * The nested address has its own reader, shared with the user entity. It lets a null
 * `country_code` through, which `WireRecipient` later replaces with its default.
 */
export const readWireRecipient = createRecordReader<WireRecipientRecord>({
  id: 'id',
  'name?': 'text',
  'address?': readAddress,
  'routing_number?': 'text',
  'account_number?': 'text',
  'created_at?': 'text',
  'destination_institution_name?': 'text',
});

/** The fields that the member enters. */
export type NewWireRecipient = Omit<WireRecipientRecord, 'id' | 'created_at' | 'destination_institution_name'>;

import type { Cents } from '../../utils/money';
import { LINE_LENGTH, splitMemo } from './formatMemos';

/** A wire as a member fills it in. */
export interface WireFormValues {
  /** The source account's id. */
  accountId: string;
  amount: Cents;
  name: string;
  streetAddress: string;
  streetAddress2?: string;
  city: string;
  /** Two letters, as is the country. */
  state: string;
  zipCode: string;
  country: string;
  accountNumber: string;
  routingNumber: string;
  /** One of the institution's reasons, or an empty text. */
  wireReason: string;
  memo?: string;
}

/** The wire as the bank takes it, which has no fields of its own for where the recipient lives. */
export function buildNewWire({ city, state, zipCode, country, ...wire }: WireFormValues) {
  return {
    from_account: wire.accountId,
    amount: wire.amount,
    beneficiary_name: wire.name,
    beneficiary_address_1: wire.streetAddress,
    beneficiary_address_2: wire.streetAddress2 ?? '',
    beneficiary_address_3: `${city}, ${state} ${zipCode} ${country || 'US'}`.slice(0, LINE_LENGTH),
    to_account_routing_number: wire.routingNumber,
    to_account_number: wire.accountNumber,
    ...splitMemo(wire.memo ?? ''),
    wire_reason: wire.wireReason,
  };
}

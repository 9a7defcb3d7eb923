/*
 * Turns the values of the wire form into the payload of a new wire. The values are renamed to the
 * fields of the `Wire` model, which then composes the payload.
 */
import { Wire } from '../../models/Wire';
import { type Cents, centsToDollars } from '../../utils/money';
import { splitMemo } from './formatMemos';

export interface WireFormValues {
  /** Id of the source account. */
  accountId: string;
  /**
   * For example, 123456 stands for $1,234.56, and `buildNewWire` passes it to `Wire` in dollars.
   */
  amount: Cents;
  name: string;
  streetAddress: string;
  streetAddress2?: string;
  city: string;
  /** Two-letter code, like `country`. */
  state: string;
  zipCode: string;
  country: string;
  accountNumber: string;
  routingNumber: string;
  /** One of the institution's `wire_reason_types`, or an empty string. */
  wireReason: string;
  memo?: string;
}

/**
 * A missing memo gives four empty lines. The memo lines hold 140 characters at most, four times
 * 35.
 */
export function buildNewWire(wire: WireFormValues) {
  return new Wire({
    from_account: wire.accountId,
    amount: centsToDollars(wire.amount),
    beneficiary_name: wire.name,
    beneficiary_address_1: wire.streetAddress,
    beneficiary_address_2: wire.streetAddress2 ?? '',
    city: wire.city,
    region_code: wire.state,
    postal_code: wire.zipCode,
    country_code: wire.country,
    to_account_routing_number: wire.routingNumber,
    to_account_number: wire.accountNumber,
    ...splitMemo(wire.memo ?? ''),
    wire_reason: wire.wireReason,
  }).newWirePayload();
}
